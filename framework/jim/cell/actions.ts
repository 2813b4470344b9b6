import type { JIMMessage } from '#/framework/jim/packets';

type Step = (message: JIMMessage) => unknown;

/** What a message lets its reader do. The chat's screen does it. */
export interface MessageActions {
  /** A tap on anything but a text: it opens what there is to open, or fetches its file first. */
  open: Step;
  /** A tap on the writer's face. */
  person: Step;
  copy: Step;
  forward: Step;
  delete: Step;
  /** Sends once more what has not gone out. */
  resend: Step;
  /** Fetches the file of a received message. */
  download: Step;
}
