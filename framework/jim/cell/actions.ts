import type { JIMMessage } from '#/framework/jim/packets';

/** The chat that a screen shows. `chatType` is one of `JIMChatType`. */
export interface ShownChat {
  chatId: string;
  chatName: string;
  chatType: number;
}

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
  /** What has not gone out. */
  resend: Step;
  /** The file of what was received. */
  download: Step;
}
