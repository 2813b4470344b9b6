import { UsUtils } from '#/framework/core/session';
import type { ChatSocketEvents } from '#/platform/chatSocket';

/** A line to a chat server whose part the test plays. */
class Line {
  readonly sent: any[] = [];
  isClosed = false;

  constructor(private readonly events: ChatSocketEvents) {}

  send = (text: string) => void this.sent.push(JSON.parse(text));
  close = () => void (this.isClosed = true);

  /** Like a real one, a closed line says nothing more. */
  private tell = (step: () => void) => this.isClosed || step();
  open = () => this.tell(() => this.events.open());
  say = (packet: object) => this.tell(() => this.events.packet(JSON.stringify(packet)));
  drop = () => this.tell(() => this.events.close('1006'));

  /** Opens the line, and lets the member or the given account in. The server's time is the phone's, unless given. */
  accept(userId = UsUtils.userInfo?.fuserid, time?: number) {
    this.open();
    this.say({ command: 1, data: { message: JSON.stringify({ token: 'chat', time, user: { userIdNum: 7, userId, nick: '张三' } }) } });
  }
}

export const lines: Line[] = [];
export const line = () => lines.at(-1)!;

/** Stands in for the platform's function of this name. */
export function openChatSocket(_server: string, _port: unknown, events: ChatSocketEvents) {
  lines.push(new Line(events));
  return line();
}
