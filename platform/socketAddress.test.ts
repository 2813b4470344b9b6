/*
 * Checks that port 443 or an https address gives wss, and that a path stays when no port is given.
 */
import { expect, it } from 'vitest';
import { socketAddress } from './socketAddress';

it.each([
  ['im.example', 8080, 'ws://im.example:8080'],
  ['im.example', 443, 'wss://im.example:443'],
  ['https://im.example', 8443, 'wss://im.example:8443'],
  ['https://im.example/chat', undefined, 'wss://im.example/chat'],
])('reaches %s at port %s', (server, port, address) => expect(socketAddress(server, port)).toBe(address));
