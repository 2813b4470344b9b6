/*
 * Starts a complete chat client inside a test, with its own copy of the framework's modules,
 * signed in against the server at the given origin. The platform's files and documents are wrapped
 * so that ending the phone cuts them off. The order is strict: load the real platform, mock it
 * with the wrapped one, import the framework, configure it, then sign in. The returned disk can be
 * given to a later call, which then finds what this phone stored.
 */
import { vi } from 'vitest';
import type { DocumentStore } from '#/platform/documents';
import type { Files } from '#/platform/files';

interface Disk {
  files: Files;
  documents: DocumentStore;
}

/** A phone of one member: it has all modules for itself. Given the `disk` of another it is that one after a new start. */
export async function startPhone(origin: string, account: string, disk?: Disk) {
  // An earlier phone has left its mocks behind; they must go before the real platform modules are
  // imported below.
  vi.doUnmock('#/platform/files');
  vi.doUnmock('#/platform/documents');
  vi.resetModules();
  const kept = disk ?? { ...(await import('#/platform/files')), ...(await import('#/platform/documents')) };
  let isRunning = true;
  const whileRunning = <Service extends object>(service: Service) =>
    new Proxy(service, {
      get: (target, name) => {
        // Functions are called without their object and always answer with a promise; other values
        // pass through as they are.
        const value = target[name as keyof Service];
        if (typeof value !== 'function') return value;
        return async (...given: unknown[]) => {
          // A phone takes a moment to write.
          if (name === 'write') await new Promise((written) => setTimeout(written, 2));
          // Checked after the delay, so a write still waiting when the phone ends is lost. The
          // promise never settles: the caller hangs, as in an app that was killed, and sees no
          // error.
          return isRunning ? value(...given) : new Promise(() => {});
        };
      },
    });
  // Without this second reset, modules loaded along with the platform would be reused and could
  // still hold the unwrapped one.
  vi.resetModules();
  vi.doMock('#/platform/files', () => ({ files: whileRunning(kept.files) }));
  vi.doMock('#/platform/documents', () => ({ documents: whileRunning(kept.documents) }));
  // These imports must stay dynamic and below the mocks: a static import would run before them.
  const { uriconfig } = await import('#/framework/core/config');
  const { request } = await import('#/framework/core/request');
  const { UsUtils } = await import('#/framework/core/session');
  const { md5 } = await import('#/framework/core/values/md5');
  const { JIMService } = await import('#/framework/jim/JIMService');
  const { JIMStore } = await import('#/framework/jim/store/JIMStore');
  const { JIMFileHelper } = await import('#/framework/jim/files/JIMFileHelper');
  const paths = { upload: '/im/file/upload', download: '/im/file/download' };
  const jim = { server: `${origin}/im/socket`, mainUrl: origin, fileMainUrl: origin, ...paths };
  Object.assign(uriconfig, { serverUrl: origin, url: origin, projectName: 'pelv/1000001', jim });

  const signIn = { username: account, password: md5('abc123') };
  UsUtils.lgToken = (await request({ url: `${origin}/login/sso-login`, method: 'POST', data: signIn })).token;
  UsUtils.userInfo = (await request({ url: `${origin}/sys/user/detail`, method: 'POST', data: {} })).dataPack;
  const option = { host: origin, token: UsUtils.lgToken, extra: '{}' };
  // It never rejects on a refused login: it resolves to a true value on success and otherwise to
  // the info.
  const login = () => new Promise((resolve) => JIMService.login(option, (ok, info) => resolve(ok || info)));

  /** All messages of a chat, the oldest first. */
  const read = async (chatId: string): Promise<any[]> => (await JIMStore.fetchChatData(chatId, null, 1, 1000)).reverse();
  /** The app is ended: nothing more reaches the disk or the line. */
  const end = () => {
    // Set before the logout, so that nothing the logout causes is still written to the disk.
    isRunning = false;
    JIMService.logout();
  };

  const id: string = UsUtils.userInfo!.fuserid;
  // Here "paths" is the file helper, not the two server paths above.
  return { id, account, chat: JIMService, store: JIMStore, disk: kept, paths: JIMFileHelper, login, read, end };
}
