import { endSocket } from './endSocket';
import { openSocket } from './sockets';

export interface ChatSocketEvents {
  open(): void;
  /** One packet, as the text that the other side sent. */
  packet(text: string): void;
  error(reason: unknown): void;
  /** The line is down, or did not come about. Not reported after our own `close`. */
  close(reason: string): void;
}

export interface ChatSocket {
  send(packet: string): void;
  close(): void;
}

/** A server named without a scheme is reached like the page itself: securely from a secure page. */
export function chatAddress(server: string, port?: string | number) {
  const secure = Number(port) === 443 || globalThis.location?.protocol === 'https:';
  const address = /^\w+:\/\//.test(server) ? server.replace(/^http/, 'ws') : `${secure ? 'wss' : 'ws'}://${server}`;
  return port ? `${address}:${port}` : address;
}

/** The line to a chat server: one text frame for each packet, both ways. */
export function openChatSocket(
  server: string,
  port: string | number | undefined,
  events: ChatSocketEvents,
): ChatSocket {
  const socket = openSocket(chatAddress(server, port));
  socket.onopen = () => events.open();
  socket.onmessage = ({ data }) => events.packet(typeof data === 'string' ? data : new TextDecoder().decode(data));
  socket.onerror = (reason) => events.error(reason);
  socket.onclose = ({ code, reason }) => events.close(reason || String(code));

  return {
    send: (packet) => socket.send(packet),
    // A closing line says nothing more: its reports would be taken for news of the next one.
    close: () => endSocket(socket),
  };
}
