type Listener<News extends any[]> = (...news: News) => void;
/** What each event tells its listeners, by the event's name. */
type Told = Record<string, any[]>;

/** Calls listeners at once and in the order in which they subscribed. */
export class Emitter<Known extends { [Name in keyof Known]: any[] } = Told> {
  private listeners = new Map<keyof Known, Listener<any[]>[]>();

  on<Name extends keyof Known>(event: Name, listener: Listener<Known[Name]>) {
    this.listeners.set(event, [...(this.listeners.get(event) ?? []), listener as Listener<any[]>]);
    return { remove: () => this.off(event, listener) };
  }

  off<Name extends keyof Known>(event: Name, listener: Listener<Known[Name]>) {
    const rest = (this.listeners.get(event) ?? []).filter((other) => other !== listener);
    this.listeners.set(event, rest);
  }

  emit<Name extends keyof Known>(event: Name, ...news: Known[Name]) {
    // Subscribing and leaving make new lists, so that they do not disturb the event under way.
    for (const listener of this.listeners.get(event) ?? []) listener(...news);
  }

  removeAllListeners(event?: keyof Known) {
    if (event) this.listeners.delete(event);
    else this.listeners.clear();
  }

  listenerCount(event: keyof Known) {
    return this.listeners.get(event)?.length ?? 0;
  }
}

/** The events between distant parts of the app, with what they tell. Each is declared here by the module that names it. */
export interface Events {}
export type EventName = keyof Events;

/** The channel for these events, one for the whole app. */
export const deviceEvents = new Emitter<Events>();
