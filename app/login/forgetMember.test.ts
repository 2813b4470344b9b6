/*
 * Checks that `forgetMember` removes the chat files of the member it forgets and leaves another
 * member's in place.
 */
import { expect, it } from 'vitest';
import { UsUtils } from '#/framework/core/session';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { files } from '#/platform/files';
import { forgetMember } from './forgetMember';

// The second case signs out first, so `forgetMember` has to find the member through
// `UsUtils.former`.
it.each([
  ['', () => {}],
  [', though its sign-in has ended with it', () => UsUtils.signOut()],
])('a closed account leaves no file of its chats, and those of others alone%s', async (_, before) => {
  const write = async (fuserid: string) => {
    UsUtils.userInfo = { fuserid };
    const path = JIMFileHelper.getChatFilePath('u9', 'picture.jpg');
    await files.writeText(path, 'x');
    return path;
  };
  // `write` leaves its member signed in, so `u1` must come last.
  const [other, own] = [await write('u2'), await write('u1')];
  before();
  await forgetMember();
  expect([await files.exists(own), await files.exists(other)]).toEqual([false, true]);
});
