/** Closes a WebSocket, which says nothing from then on. A phone cannot stop one from opening: it closes as soon as it is open. */
export function endSocket(socket: WebSocket) {
  socket.onmessage = socket.onerror = socket.onclose = null;
  socket.onopen = () => socket.close();
  socket.close();
}
