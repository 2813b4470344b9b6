import type { JIMMessage, JIMPacket } from '#/framework/jim/packets';
import { md5, type TestClient } from '#/server/core/testClient';

/** Speaks raw packets, and hears them in the order in which they come. */
export class Device {
  readonly heard: JIMPacket[] = [];
  /** The code of the line's end. */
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

  /** Whatever was on its way has come by then. */
  async settle() {
    this.say({ cmd: 13, hbbyte: 1 });
    await this.next(13);
    return this.heard;
  }

  /** Answers the code of the result. */
  async write(message: Partial<JIMMessage>) {
    const packet = { cmd: 11, chatType: 2, msgType: 0, msgId: crypto.randomUUID(), createTime: Date.now(), ...message };
    this.say(packet);
    return (await this.next(12)).code as number;
  }
}

/** A device whose member is signed in. */
export async function enter(client: TestClient, login?: object) {
  const device = new Device(client, login);
  await device.next(23);
  device.heard.length = 0;
  return device;
}

export const account = (user: string, password = 'abc123') => ({ cmd: 1, user, password: md5(password) });
