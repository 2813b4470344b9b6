import type { JIMMessage } from '#/framework/jim/packets';

type Step = (message: JIMMessage) => unknown;

/** The steps that a message offers to its reader. The chat's screen carries them out. */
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
