import type { Message } from '#/framework/core/hooks';
import { Store } from '#/framework/runtime/overlays/store';

export const ThemeMap = {
  success: { bkColor: '#edf8e9', textColor: '#2E7D1E', lineColor: '#dbf1d4', icon: 'checkcircle' },
  error: { bkColor: '#ffeeee', textColor: '#C9302C', lineColor: '#ffdede', icon: 'closecircle' },
  info: { bkColor: '#f2f2f3', textColor: '#5f6368', lineColor: '#ebebed', icon: 'infocirlce' },
  warn: { bkColor: '#fef5ea', textColor: '#9A5B0A', lineColor: '#fbe9d4', icon: 'exclamationcircle' },
};

type MessageType = keyof typeof ThemeMap;

export interface Entry {
  id: string;
  type: MessageType;
  msg: string;
  detail?: string;
  since: number;
  /** Closed, and still fading away. */
  leaving?: boolean;
}

const lifetime = 3500;
const limit = 5;
/** In milliseconds. A complaint this young has not been read yet: it may say why another page has come. */
const justNow = 500;

const types = new Map<string, MessageType>([
  ['success', 'success'],
  ['info', 'info'],
  ['warn', 'warn'],
  ['warning', 'warn'],
]);

const isComplaint = ({ type }: Pick<Entry, 'type'>) => type === 'error' || type === 'warn';

let count = 0;

/** The notices of the message bar. Each closes by itself, unless the user holds it. */
export class MessageList {
  readonly entries = new Store<readonly Entry[]>([]);
  private timers = new Map<string, ReturnType<typeof setTimeout>>();

  showMessage(message: Message = '', type = 'info') {
    const { msg, detail } = typeof message === 'object' && message ? message : { msg: message };
    const entry = { type: types.get(type) ?? 'error', msg: String(msg ?? ''), detail };
    const open = this.entries.get().filter(({ leaving }) => !leaving);
    // Requests that fail together say so once.
    const same = open.find((other) => other.type === entry.type && other.msg === entry.msg && other.detail === detail);
    if (same) {
      if (this.timers.has(same.id)) this.closeLater(same.id);
      return;
    }
    // Several complaints, one below the other, would cover the fields that they are about.
    if (isComplaint(entry)) this.goOn();
    if (open.length >= limit) this.closeMessage(open[0].id);

    const id = `msgid_${++count}`;
    this.entries.set([...this.entries.get(), { id, since: Date.now(), ...entry }]);
    this.closeLater(id);
  }

  private closeLater(id: string) {
    clearTimeout(this.timers.get(id));
    this.timers.set(id, setTimeout(() => this.closeMessage(id), lifetime));
  }

  /** Keeps a notice that the user is reading until he closes it by hand. */
  holdMessage(id: string) {
    clearTimeout(this.timers.get(id));
    this.timers.delete(id);
  }

  closeMessage(id: string) {
    this.holdMessage(id);
    this.entries.set(this.entries.get().map((entry) => (entry.id === id ? { ...entry, leaving: true } : entry)));
  }

  /** Closes complaints when the member does the next thing or looks at another page, unless he is reading them. */
  goOn() {
    for (const entry of this.entries.get()) {
      if (isComplaint(entry) && this.timers.has(entry.id) && Date.now() - entry.since > justNow) this.closeMessage(entry.id);
    }
  }

  /** Called when a closed entry has faded away. */
  removeMessage(id: string) {
    this.entries.set(this.entries.get().filter((entry) => entry.id !== id));
  }

  clear() {
    for (const id of this.timers.keys()) this.holdMessage(id);
    this.entries.set([]);
  }
}
