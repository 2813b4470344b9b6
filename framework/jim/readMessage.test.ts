/*
 * Runs readMessage over two tables: messages that must come out equal, and malformed ones paired
 * with what they must become. The casting helper lets a row hold just the fields under test.
 * toEqual ignores keys whose value is undefined, so a field that the reader blanks can be absent
 * from the expected record.
 */
import { expect, test } from 'vitest';
import { JIMMsgType, type JIMMessage } from '#/framework/jim/packets';
import { readMessage } from '#/framework/jim/readMessage';

const { TEXT, IMAGE, WEBPAGE, STATUSUPDATE } = JIMMsgType;
const read = (given: object) => readMessage(given as JIMMessage);

// Page and group content is parsed and written again, so its JSON must be compact here: a space
// after a colon would be lost.
test.each([
  { msgType: TEXT, content: '{"title":7}', createTime: 8, chatId: 'u2', extras: { fromName: '李四', fromPhoto: null, ofNewerPhones: { a: 1 } } },
  { msgType: IMAGE, extras: { width: 320.5, height: 0, url: 'k', type: 'image/webp' }, outgoing: false },
  { msgType: WEBPAGE, content: '{"title":"茶","scene":0}' },
  { msgType: WEBPAGE, content: 'no page' },
  { msgType: 101, content: '{"members":[{"userId":"u2","userName":"李四"}]}' },
])('an honest message stays as it is: %o', (message) => expect(read(message)).toEqual(message));

/**
 * String(odd) throws, as toString is no function and the inherited valueOf returns the object
 * itself.
 */
const odd = { toString: 1 };

test.each([
  ['texts for numbers', { extras: { width: '320', height: 'Infinity', fileSize: '' } }, { extras: { width: 320 } }],
  ['numbers for texts', { from: 7, content: 7, extras: { name: 7 } }, { from: '7', content: '7', extras: { name: '7' } }],
  ['records for both', { createTime: odd, content: odd, extras: { duration: odd, url: [odd] } }, { extras: {} }],
  ['no record where one belongs', { extras: 'text' }, {}],
  ['odd pages', { msgType: WEBPAGE, content: { title: odd, description: 7 } }, { msgType: WEBPAGE, content: '{"description":"7"}' }],
  ['odd news', { msgType: 102, content: { members: [null, { userName: odd }] } }, { msgType: 102, content: '{"members":[{}]}' }],
  ['odd updates', { msgType: STATUSUPDATE, extras: { update: { callStatus: odd } } }, { msgType: STATUSUPDATE, extras: { update: {} } }],
])('%s are made sound', (_what, given, sound) => expect(read(given)).toEqual(sound));
