import { endSocket } from './endSocket';
import { socketAddress } from './socketAddress';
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

/** The line to a chat server: one text frame for each packet, both ways. */
export function openChatSocket(
  server: string,
  port: string | number | undefined,
  events: ChatSocketEvents,
): ChatSocket {
  const socket = openSocket(socketAddress(server, port));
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
