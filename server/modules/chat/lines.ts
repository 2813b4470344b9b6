import type { DatabaseSync } from 'node:sqlite';
import type { WebSocket } from '@fastify/websocket';
import { Command, signInEnded, type JIMPacket } from '#/framework/jim/packets';
import type { Call } from '#/server/core/call';
import { digest } from '#/server/core/sessions';

/** Milliseconds in which a line has to answer, and somebody to sign in. */
const patience = 60_000;
/** Bytes that a slow phone may be behind. What it misses waits for its next login. */
const backlog = 5_000_000;

/** The line to one device. */
export class Line {
  member = '';
  token = '';
  /** When the last message came whose sender's clock was wrong. */
  lastTime = 0;
  /** Faults that a test wants: milliseconds until anything goes out, and how often messages arrive. */
  delay = 0;
  times = 1;
  private answers = true;

  constructor(private readonly socket: WebSocket) {
    // An app in the background says nothing for hours, and still wants to hear: its phone answers for it.
    const pulse = setInterval(() => {
      if (!this.token || !this.answers) return this.cut();
      this.answers = false;
      socket.ping();
    }, patience);
    socket.on('pong', () => (this.answers = true));
    socket.on('close', () => clearInterval(pulse));
  }

  get isOpen() {
    return this.socket.readyState === this.socket.OPEN;
  }

  send(packet: JIMPacket) {
    if (this.socket.bufferedAmount > backlog) return this.cut();
    const times = packet.command === Command.message ? this.times : 1;
    this.soon(() => {
      for (let time = 0; time < times; time++) this.socket.send(JSON.stringify(packet));
    });
  }

  /** Says why, and hangs up. */
  dismiss(code: number, message: string) {
    this.send({ command: Command.login, data: { code, message } });
    this.soon(() => this.socket.close());
  }

  endSignIn = () => this.dismiss(signInEnded, '登录已失效，请重新登录');

  cut = () => this.socket.terminate();

  private soon(step: () => void) {
    if (this.delay) setTimeout(step, this.delay);
    else step();
  }
}

/** By the digest of their token: of one sign-in the newer line counts, and others are the member's other devices. */
const everywhere = new WeakMap<DatabaseSync, Map<string, Line>>();

function linesOf({ database }: Call) {
  const lines = everywhere.get(database) ?? new Map<string, Line>();
  everywhere.set(database, lines);
  return lines;
}

export function closeLine(call: Call, line: Line) {
  const key = digest(line.token);
  if (linesOf(call).get(key) === line) linesOf(call).delete(key);
}

export function openLine(call: Call, line: Line, token: string, member: string) {
  closeLine(call, line);
  Object.assign(line, { token, member });
  linesOf(call).set(digest(token), line);
}

/** Reaches the members who are there, on all their devices but one. */
export function tell(call: Call, members: string[], packet: JIMPacket, but?: Line) {
  const them = new Set(members);
  for (const line of linesOf(call).values()) if (line !== but && them.has(line.member)) line.send(packet);
}

/** Signed out, by another password or by time: nobody listens on without a sign-in. */
export function endLines(call: Call) {
  const lines = linesOf(call);
  if (!lines.size) return;
  const keys = JSON.stringify([...lines.keys()]);
  const ended = call.rows(`select value key from json_each(:keys)
    where not exists (select 1 from session where token = value and expires_at > :now)`, { keys });
  for (const { key } of ended) {
    lines.get(key)!.endSignIn();
    lines.delete(key);
  }
}

export const switches = {
  /** Lines that are open now, of one member or of all: `cut` them, `delay` what they bring, or `repeat` messages. */
  chat(call: Call, { member, cut, delay = 0, repeat = 1 }: any) {
    for (const line of linesOf(call).values()) {
      if (member && line.member !== member) continue;
      if (cut) line.cut();
      Object.assign(line, { delay, times: repeat });
    }
  },
};
