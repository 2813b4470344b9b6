import type * as phone from './sockets';

/**
 * A browser sends no headers of its own with a socket's opening request. The sign-in token travels in the
 * list of protocols instead: "bearer", then the token. The address stays free of it, and so do the logs.
 */
export const openSocket: typeof phone.openSocket = (url, { headers } = {}) => {
  const token = headers?.Authorization?.replace(/^Bearer /, '') || headers?.token;
  const socket = new WebSocket(url, token ? ['bearer', token] : []);
  socket.binaryType = 'arraybuffer';
  return socket;
};

