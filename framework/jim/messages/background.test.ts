import { expect, it, vi } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import { UsUtils } from '#/framework/core/session';
import { JIMService } from '#/framework/jim/JIMService';
import { line } from '#/framework/jim/line.fixture';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { standIns } from '#/platform/standIns';

vi.mock('#/platform/chatSocket', () => import('#/framework/jim/line.fixture'));
vi.mock('#/platform/nextTurn', () => vi.importActual('#/platform/nextTurn.ts?phone'));
vi.mock('#/framework/runtime/navigation/navigation', () => ({ isRoute: () => false }));

it('stores and announces what comes in the background, where a phone\'s timers stand still', async () => {
  // As on Android: no timer comes while the app is paused; idle callbacks do.
  for (const timer of ['setTimeout', 'setInterval']) vi.stubGlobal(timer, () => 0);
  vi.stubGlobal('requestIdleCallback', (step: () => void) => setImmediate(step));
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  uriconfig.jim = { server: 'im' };
  UsUtils.userInfo = { fuserid: 'u1' };
  JIMService.login({ host: 'http://app', token: 'mine' });
  line().accept();
  JIMService.appState = 'background';

  const message = { msgId: 'm1', id: 's1', from: 'u2', to: 'u1', chatType: 2, msgType: 0, content: '在吗', createTime: Date.now() };
  line().say({ command: 11, data: message });
  const shown = () => standIns.calls.filter(({ name }) => name === 'notifications.show').map(({ arguments: [notice] }) => notice);
  await expect.poll(shown).toMatchObject([{ id: 'u2', text: '在吗' }]);
  expect(await JIMStore.fetchChatData('u2')).toMatchObject([{ content: '在吗' }]);
  // The receipt tells the server that it need not keep the message.
  expect(line().sent).toContainEqual({ cmd: 22, msgId: 's1', fromUserId: 'u2' });

  // After a moment without a line the server sends both messages. Only the new one is announced.
  const later = { ...message, msgId: 'm2', id: 's2', content: '我到了' };
  line().say({ command: 20, data: { friends: { u2: [message, later] } } });
  await expect.poll(shown).toMatchObject([{ text: '在吗' }, { text: '我到了' }]);
});
