export interface SocketOptions {
  /** Sent with the opening request: the sign-in of the member, as a rule. */
  headers?: Record<string, string>;
}

/** Opens a WebSocket. Text frames arrive as strings, binary ones as ArrayBuffer. */
export function openSocket(url: string, { headers }: SocketOptions = {}): WebSocket {
  // React Native's constructor takes the headers as a third argument that the browser's does not have.
  const PhoneSocket = WebSocket as new (url: string, protocols?: string[], options?: SocketOptions) => WebSocket;
  const socket = new PhoneSocket(url, undefined, { headers });
  socket.binaryType = 'arraybuffer';
  return socket;
}
