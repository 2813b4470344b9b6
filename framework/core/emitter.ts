type Listener = (...args: any[]) => void;

/** Calls listeners at once and in the order in which they subscribed. */
export class Emitter {
  private listeners = new Map<string, Listener[]>();

  on(event: string, listener: Listener) {
    this.listeners.set(event, [...(this.listeners.get(event) ?? []), listener]);
    return { remove: () => this.off(event, listener) };
  }

  off(event: string, listener: Listener) {
    const rest = (this.listeners.get(event) ?? []).filter((other) => other !== listener);
    this.listeners.set(event, rest);
  }

  emit(event: string, ...args: any[]) {
    // Subscribing and leaving make new lists, so whoever does so during this event does not disturb it.
    for (const listener of this.listeners.get(event) ?? []) listener(...args);
  }

  removeAllListeners(event?: string) {
    if (event) this.listeners.delete(event);
    else this.listeners.clear();
  }

  listenerCount(event: string) {
    return this.listeners.get(event)?.length ?? 0;
  }
}

/** The app-wide channel for named events between distant parts. */
export const deviceEvents = new Emitter();
