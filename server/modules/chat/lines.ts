import type { DatabaseSync } from 'node:sqlite';
import type { WebSocket } from '@fastify/websocket';
import { Command, signInEnded, type JIMPacket } from '#/framework/jim/packets';
import type { Call } from '#/server/core/call';
import { digest } from '#/server/core/sessions';

/** Milliseconds that a phone has to answer a ping, and to sign in on a new line. */
const patience = 60_000;
/** Bytes that may wait for a slow phone. With more, its line is cut, and it gets its messages after the next login. */
const backlog = 5_000_000;

/** The line to one device. */
export class Line {
  member = '';
  token = '';
  /** Faults for tests: milliseconds until anything goes out, and how often messages arrive. */
  delay = 0;
  times = 1;
  private answers = true;

  constructor(private readonly socket: WebSocket) {
    // Pings tell whether the line still works: an app in the background is silent for hours, but its phone answers them.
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

  /** Tells the phone why, and closes the line. */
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

/** A sign-in has this many lines: the tabs of a browser share one. Older ones are mostly dead, and would hear nothing. */
const mostLines = 10;

/** The open lines, by the digest of their sign-in's token. Each device has its own sign-in. */
const everywhere = new WeakMap<DatabaseSync, Map<string, Line[]>>();

function linesOf({ database }: Call) {
  const lines = everywhere.get(database) ?? new Map<string, Line[]>();
  everywhere.set(database, lines);
  return lines;
}

const openLines = (call: Call) => [...linesOf(call).values()].flat();

export function closeLine(call: Call, line: Line) {
  const key = digest(line.token);
  const others = linesOf(call).get(key)?.filter((other) => other !== line);
  if (others?.length) linesOf(call).set(key, others);
  else linesOf(call).delete(key);
}

export function openLine(call: Call, line: Line, token: string, member: string) {
  closeLine(call, line);
  Object.assign(line, { token, member });
  const key = digest(token);
  linesOf(call).set(key, [...(linesOf(call).get(key) ?? []), line].slice(-mostLines));
}

/** Sends a packet to all devices of these members that are connected, but for one line. */
export function tell(call: Call, members: string[], packet: JIMPacket, but?: Line) {
  const them = new Set(members);
  for (const line of openLines(call)) if (line !== but && them.has(line.member)) line.send(packet);
}

/** Closes the lines whose sign-in has ended: the member has signed out or changed his password, or its time is over. */
export function endLines(call: Call) {
  const lines = linesOf(call);
  if (!lines.size) return;
  const keys = JSON.stringify([...lines.keys()]);
  const ended = call.rows(`select value key from json_each(:keys)
    where not exists (select 1 from session where token = value and expires_at > :now)`, { keys });
  for (const { key } of ended) {
    lines.get(key)!.forEach((line) => line.endSignIn());
    lines.delete(key);
  }
}

export const switches = {
  /** Disturbs the open lines of one member or of all: `cut` ends them, `delay` slows them down, `repeat` sends messages anew. */
  chat(call: Call, { member, cut, delay = 0, repeat = 1 }: any) {
    for (const line of openLines(call)) {
      if (member && line.member !== member) continue;
      if (cut) line.cut();
      Object.assign(line, { delay, times: repeat });
    }
  },
};
