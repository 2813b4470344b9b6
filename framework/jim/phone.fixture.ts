import { vi } from 'vitest';
import type { files as Files } from '#/platform/files';

/**
 * A phone with the app on it, signed in as one member. Each has all modules for itself. Given the `files` of another it is
 * that phone after a new start.
 */
export async function startPhone(origin: string, account: string, files?: typeof Files) {
  vi.resetModules();
  if (files) vi.doMock('#/platform/files', () => ({ files }));
  else vi.doUnmock('#/platform/files');
  const [{ uriconfig }, { request }, { UsUtils }, { md5 }, { JIMService }, { JIMStore }, { JIMFileHelper }, own] = await Promise.all([
    import('#/framework/core/config'),
    import('#/framework/core/request'),
    import('#/framework/core/session'),
    import('#/framework/core/values/md5'),
    import('#/framework/jim/JIMService'),
    import('#/framework/jim/store/JIMStore'),
    import('#/framework/jim/files/JIMFileHelper'),
    import('#/platform/files'),
  ]);
  const jim = { server: `${origin}/im/socket`, mainUrl: origin, fileMainUrl: origin, upload: '/im/file/upload', download: '/im/file/download' };
  Object.assign(uriconfig, { serverUrl: origin, url: origin, projectName: 'pelv/1000001', jim });

  const signIn = { username: account, password: md5('abc123') };
  UsUtils.lgToken = (await request({ url: `${origin}/login/sso-login`, method: 'POST', data: signIn })).token;
  UsUtils.userInfo = (await request({ url: `${origin}/sys/user/detail`, method: 'POST', data: {} })).dataPack;
  const option = { host: origin, token: UsUtils.lgToken, extra: '{}' };
  const login = () => new Promise((resolve) => JIMService.login(option, (ok, info) => resolve(ok || info)));

  /** All messages of a chat, the oldest first. */
  const read = (chatId: string) =>
    new Promise<any[]>((resolve) => void JIMStore.fetchChatData(chatId, null, 1, 1000, (rows) => resolve(rows.reverse())));

  return { id: UsUtils.userInfo!.fuserid as string, chat: JIMService, files: own.files, paths: JIMFileHelper, login, read };
}
