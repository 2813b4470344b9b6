import type { JIMMessage, JIMPacket } from '#/framework/jim/packets';
import { md5, type TestClient } from '#/server/core/testClient';

/** A phone that speaks raw packets, and keeps those that it hears in their order. */
export class Device {
  readonly heard: JIMPacket[] = [];
  /** The code with which the line was closed. */
  readonly ended: Promise<number>;
  private readonly socket: WebSocket;
  private readonly waiting = new Set<() => void>();

  constructor(client: TestClient, first: object = { cmd: 1, host: client.address, token: client.token, extra: '{}' }) {
    this.socket = new WebSocket(`${client.address.replace('http', 'ws')}/im/socket`);
    this.socket.onopen = () => this.say(first);
    this.socket.onmessage = ({ data }) => {
      this.heard.push(JSON.parse(String(data)));
      this.waiting.forEach((look) => look());
    };
    this.ended = new Promise((end) => (this.socket.onclose = ({ code }) => end(code)));
  }

  say = (packet: object | string) => this.socket.send(typeof packet === 'string' ? packet : JSON.stringify(packet));
  close = () => this.socket.close();

  /** The next packet of a command that nobody has taken yet. */
  next(command: number): Promise<any> {
    return new Promise((found) => {
      const look = () => {
        const place = this.heard.findIndex((packet) => packet.command === command);
        if (place < 0) return this.waiting.add(look);
        this.waiting.delete(look);
        found(this.heard.splice(place, 1)[0]);
      };
      look();
    });
  }

  /** All packets that the test has not taken. Waits first for those that are still on their way. */
  async settle() {
    this.say({ cmd: 13, hbbyte: 1 });
    await this.next(13);
    return this.heard;
  }

  /** Sends a message, and answers the server's result. */
  async send(message: Partial<JIMMessage>): Promise<JIMPacket> {
    this.say({ cmd: 11, chatType: 2, msgType: 0, msgId: crypto.randomUUID(), createTime: Date.now(), ...message });
    return this.next(12);
  }

  /** Sends a message, and answers only the code of the result. */
  write = async (message: Partial<JIMMessage>) => (await this.send(message)).code;
}

/** A device whose member is signed in. */
export async function enter(client: TestClient, login?: object) {
  const device = new Device(client, login);
  await device.next(23);
  device.heard.length = 0;
  return device;
}

export const account = (user: string, password = 'abc123') => ({ cmd: 1, user, password: md5(password) });
