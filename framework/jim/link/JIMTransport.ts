import { recordIn } from '#/framework/core/values/record';
import { Command, type JIMPacket } from '#/framework/jim/packets';
import { openChatSocket, type ChatSocket } from '#/platform/chatSocket';
import { errors } from '#/platform/errors';

/** How long the server may take to let somebody in, in milliseconds. */
const patience = 15_000;

export interface LoginAnswer {
  token: string;
  user: { userIdNum: number; userId: string; nick: string };
  /** The server's time. */
  time?: number;
}

export interface Refusal {
  code?: number;
  message?: string;
}

interface LinkReports {
  /** The line is open; nobody is signed in yet. */
  connect(): void;
  login(answer: LoginAnswer): void;
  loginError(refusal: Refusal): void;
  packet(packet: JIMPacket): void;
  /** The line is down, or an attempt has come to nothing. Not reported after our own `disconnect`. */
  disconnect(reason: string): void;
}

/** The one line to the chat server. An attempt ends in a login or in one `disconnect`, whatever becomes of it. */
export class JIMTransport {
  /** Somebody is signed in over this line: before that the server takes no packets. */
  isReady = false;
  private socket?: ChatSocket;
  private limit?: ReturnType<typeof setTimeout>;

  constructor(private readonly reports: LinkReports) {}

  /** Signs in with the app's own sign-in. */
  login(host: string, token: string, server: string, port?: string | number, extra?: string) {
    this.open(server, port, { host, token, extra });
  }

  /** Signs in with an account of the chat server and the MD5 of its password. */
  connect(user?: string, password?: string, server?: string, port?: string | number) {
    this.open(server!, port, { user, password });
  }

  disconnect() {
    clearTimeout(this.limit);
    this.isReady = false;
    this.socket?.close();
    this.socket = undefined;
  }

  /** Closes a line that has gone dead, even without a network for the next one. An attempt to sign in has its own time limit. */
  giveUp() {
    if (this.isReady) this.fail('The chat server has fallen silent');
  }

  /** Sends a packet. Before the login it is lost: the outbox sends messages again. */
  send(packet: object | string) {
    if (this.isReady) this.socket!.send(typeof packet === 'string' ? packet : JSON.stringify(packet));
  }

  private open(server: string, port: string | number | undefined, proof: object) {
    this.disconnect();
    const socket = openChatSocket(server, port, {
      open: () => {
        socket.send(JSON.stringify({ cmd: Command.login, ...proof }));
        this.reports.connect();
      },
      packet: (text) => this.receive(text),
      error: (reason) => console.debug('The chat line reports', reason),
      close: (reason) => this.fail(reason),
    });
    this.socket = socket;
    this.limit = setTimeout(() => this.fail('The chat server does not answer'), patience);
  }

  private fail(reason: string) {
    this.disconnect();
    this.reports.disconnect(reason);
  }

  /** An odd packet counts for nothing: the app goes on with the next one. */
  private pass(packet: JIMPacket) {
    try {
      this.reports.packet(packet);
    } catch (error) {
      errors.report(error);
    }
  }

  private receive(text: string) {
    const packet = recordIn<JIMPacket>(text);
    if (!packet) return console.warn('subject to json failed');
    if (packet.command !== Command.login) return this.pass(packet);
    const { data } = packet;
    const answer = data?.code === undefined ? recordIn<LoginAnswer>(data?.message) : undefined;
    if (answer?.user) {
      clearTimeout(this.limit);
      this.isReady = true;
      return this.reports.login(answer);
    }
    const { socket } = this;
    this.reports.loginError(data ?? {});
    // The listener may have opened the next line by now, which has not failed.
    if (this.socket === socket) this.fail('The chat server refuses the sign-in');
  }
}
