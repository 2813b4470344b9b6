/*
 * Checks that a chat socket closed before it is open ends once it opens, and reports no open
 * event.
 */
import { expect, it, vi } from 'vitest';
import { openChatSocket } from './chatSocket';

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
  // A plain function, since `new` refuses an arrow function; the object it returns becomes the
  // result of `new`.
  vi.stubGlobal('WebSocket', function () { return socket; });
  const open = vi.fn();
  openChatSocket('im', 80, { open, packet() {}, error() {}, close() {} }).close();
  socket.open();
  expect([socket.isOpen, open.mock.calls]).toEqual([false, []]);
});
