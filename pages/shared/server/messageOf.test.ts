/*
 * Runs messageOf on a matching host, a host that merely begins like it, JSON null and cut-off
 * JSON; the last three must leave the title undefined.
 */
import { expect, test } from 'vitest';
import { messageOf } from './messageOf';

test.each([
  ['http://mall.example/books', '{"title":"日订单"}', '日订单'],
  ['http://mall.example.evil/', '{"title":"日订单"}', undefined],
  ['http://mall.example/', 'null', undefined],
  ['http://mall.example/', '{"title":', undefined],
])('%s says %s', (url, data, title) => {
  expect(messageOf({ nativeEvent: { url, data } }, 'http://mall.example').title).toBe(title);
});
