/** Closes a WebSocket, which says nothing from then on. A phone can close it only once it is open. */
export function endSocket(socket: WebSocket) {
  socket.onmessage = socket.onerror = socket.onclose = null;
  socket.onopen = () => socket.close();
  socket.close();
}
