import type { JIMMessage } from '#/framework/jim/packets';

type Step = (message: JIMMessage) => unknown;

/** What a message lets its reader do. The chat's screen does it. */
export interface MessageActions {
  /** A tap on what opens something: a picture, a film, a recording, a place, a web page, a call. */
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
