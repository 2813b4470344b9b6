import { expect, it, vi } from 'vitest';
import { chatAddress, openChatSocket } from './chatSocket';

it.each([
  ['im.example', 8080, 'ws://im.example:8080'],
  ['im.example', 443, 'wss://im.example:443'],
  ['https://im.example/chat', undefined, 'wss://im.example/chat'],
])('reaches %s at port %s', (server, port, address) => expect(chatAddress(server, port)).toBe(address));

it('closes a line that was given up while it opened', () => {
  /** As on Android: closing does nothing before the line is open. */
  class PhoneSocket {
    isOpen = false;
    onopen?: () => void;
    close = () => void (this.isOpen = false);
    open() {
      this.isOpen = true;
      this.onopen?.();
    }
  }
  const socket = new PhoneSocket();
  vi.stubGlobal('WebSocket', function () { return socket; });
  const open = vi.fn();
  openChatSocket('im', 80, { open, packet() {}, error() {}, close() {} }).close();
  socket.open();
  expect([socket.isOpen, open.mock.calls]).toEqual([false, []]);
});
