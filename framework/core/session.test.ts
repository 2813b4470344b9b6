/*
 * Checks the sign-in held in memory, the fields read from it, and what the two stores carry over
 * to the next start. The tests share one `UsUtils`, so it and both stores are emptied before each.
 * Code such as `forgetSignIn` does not wait for its queued writes, so stored values are read
 * through `kept`.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import {
  acceptToken,
  forgetSignIn,
  keptSignIn,
  loginInfo,
  OrgFunc,
  restoreSignIn,
  UsUtils,
} from '#/framework/core/session';
import { credentials } from '#/platform/credentials';
import { storage } from '#/platform/storage';

const anna = { fuserid: 'anna', fusername: '安娜', fmbphone: '13800000001', forgid: 'o1', fdeptid: '', fdeptname: '' };

/** What the next start would find, once all is written. */
async function kept() {
  // The value is ignored: `auto` only queues behind the writes asked for earlier.
  await keptSignIn.auto();
  return [await storage.get('user_info'), await credentials.get('login_token')];
}

async function nextStart(stored: Record<string, string>, token = '') {
  for (const [key, value] of Object.entries(stored)) await storage.set(key, value);
  await credentials.set('login_token', token);
  await restoreSignIn();
}

beforeEach(async () => {
  UsUtils.clean();
  // Must follow `clean`, which copies the phone number of a member still signed in to `lastPhone`.
  UsUtils.lastPhone = '';
  await storage.clear();
  await credentials.clear();
});

describe('UsUtils', () => {
  it('lets named values hide the record until the sign-in ends', () => {
    UsUtils.userInfo = anna;
    UsUtils.setValue('fusername', '');
    expect(OrgFunc.userName()).toBe('');
    UsUtils.clean();
    UsUtils.userInfo = anna;
    expect(OrgFunc.userName()).toBe('安娜');
    // `clean` is a method on the prototype, not an own property, so the lookup goes to the record,
    // which has no such field.
    expect(UsUtils.getValue('clean')).toBeUndefined();
  });
});

describe('OrgFunc', () => {
  it('falls back where a field is empty, and knows nobody without a record', () => {
    UsUtils.userInfo = anna;
    // The empty `fdeptid` gives way to `forgid`, 'o1'; `bzDeptName` has no second field to turn to
    // and stays empty.
    expect([OrgFunc.deptId(), OrgFunc.bzDeptId(), OrgFunc.bzDeptName(), OrgFunc.superName()]).toEqual([
      'o1',
      'o1',
      '',
      '安娜',
    ]);
    UsUtils.clean();
    expect([OrgFunc.userId(), OrgFunc.agentUsers(), OrgFunc.getBzByRole('r'), OrgFunc.hasLogin()]).toEqual([
      undefined,
      '',
      [],
      undefined,
    ]);
  });
});

describe('the next start', () => {
  it('signs in again whoever wanted that', async () => {
    await nextStart({ auto_login: 'true', user_info: JSON.stringify(anna) }, 'T');
    expect([UsUtils.lgToken, OrgFunc.userId()]).toEqual(['T', 'anna']);
  });

  // The stored text must be exactly "true", so "TRUE" and "1" empty both stores as well.
  it.each(['false', 'TRUE', '1', ''])('forgets the sign-in when auto_login is "%s"', async (auto_login) => {
    await nextStart({ auto_login, user_info: JSON.stringify(anna) }, 'T');
    expect([UsUtils.lgToken, UsUtils.userInfo]).toEqual([undefined, undefined]);
    expect(await kept()).toEqual(['', '']);
  });

  it.each(['{"fuserid":', '"text"', 'null'])('takes the record %s for none', async (user_info) => {
    await nextStart({ auto_login: 'true', user_info }, 'T');
    expect([UsUtils.lgToken, UsUtils.userInfo]).toEqual(['T', undefined]);
  });

  it('takes nobody for signed in when the token cannot be read', async () => {
    // Fails just the one read in `restoreSignIn`; without a token, the intact record is not taken
    // either.
    vi.spyOn(credentials, 'get').mockRejectedValueOnce(new Error('locked'));
    await nextStart({ auto_login: 'true', user_info: JSON.stringify(anna) }, 'T');
    expect([UsUtils.lgToken, UsUtils.userInfo]).toEqual([undefined, undefined]);
  });
});

describe('between members', () => {
  const signIn = async (user: typeof anna, token: string) => {
    // The token goes first: `acceptToken` signs out whoever is there and would wipe a record set
    // before it.
    await acceptToken(token);
    UsUtils.userInfo = user;
    await keptSignIn.store();
  };

  it('leaves nothing of a member after the logout but the phone number', async () => {
    await keptSignIn.setAuto(true);
    await signIn(anna, 'T');
    expect(await kept()).toEqual([JSON.stringify(anna), 'T']);
    forgetSignIn();
    expect([OrgFunc.userId(), OrgFunc.fmbphone(), OrgFunc.hasLogin()]).toEqual([undefined, undefined, undefined]);
    // The record is gone by now, so the number comes from `lastPhone`, which `signOut` has filled.
    expect(await loginInfo.read()).toEqual({ user: '13800000001', password: '', autoLogin: false });
    expect(await kept()).toEqual(['', '']);
  });

  it('never keeps one member while another is signed in', async () => {
    await keptSignIn.setAuto(true);
    await signIn(anna, 'T');
    await acceptToken('U');
    expect(OrgFunc.userId()).toBeUndefined();
    expect(await kept()).toEqual(['', '']);
  });

  // The stored 'U' differs from anna's 'T', so it counts as newer. It goes only if the stored id
  // is anna's too: the first case ends with '', the second keeps 'U'.
  it.each([['the same', '', anna.fuserid], ['another', 'U', 'bea']])('a logout leaves what another tab has kept of %s member: "%s"', async (_, token, fuserid) => {
    await keptSignIn.setAuto(true);
    await signIn(anna, 'T');
    await storage.set('user_info', JSON.stringify({ fuserid }));
    await credentials.set('login_token', 'U');
    forgetSignIn();
    expect((await kept())[1]).toBe(token);
  });

  it('keeps the one who turns it on, not the one before', async () => {
    await keptSignIn.setAuto(true);
    await signIn(anna, 'T');
    await keptSignIn.setAuto(false);
    const bea = { ...anna, fuserid: 'bea' };
    // With `auto_login` off nothing is written here, so the stores hold anna and 'T' until
    // `setAuto(true)` stores bea.
    await signIn(bea, 'U');
    await keptSignIn.setAuto(true);
    expect(await kept()).toEqual([JSON.stringify(bea), 'U']);
  });
});
