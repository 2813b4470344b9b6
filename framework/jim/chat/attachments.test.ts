/*
 * Checks that a picked film is sent only if its chat was not emptied between the pick and the
 * hand-over.
 */
import { expect, it, vi } from 'vitest';
import type { PickResult } from '#/framework/function/media/ImageVideoPicker';
import { attachments } from '#/framework/jim/chat/attachments';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMStore } from '#/framework/jim/store/JIMStore';

/**
 * Vitest lifts the mocks above the imports, so what their factories use has to be hoisted too. The
 * mocked library stores its callback here, and the test decides when the film arrives.
 */
const picker = vi.hoisted(() => ({ handOver: (_picked: object) => {} }));
vi.mock('#/framework/components/picker/ActionSheet', () => ({}));
vi.mock('#/framework/runtime/navigation/navigation', () => ({}));
vi.mock('#/framework/function/media/ImageVideoPicker', () => ({
  ImageVideoPicker: { launchImageLibrary: (_: object, done: (picked: PickResult) => void) => Object.assign(picker, { handOver: done }) },
}));

it('a film that the phone hands over after its chat was emptied is not sent', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const send = vi.spyOn(JIMService, 'sendMessage').mockResolvedValue(true);
  const film = { success: true, result: [{ uri: 'file:///film.mp4', fileName: 'film.mp4', type: 'video/mp4' }] };
  const pick = () => attachments.find(({ title }) => title === '视频')!.add({} as never, { chatId: 'u2', chatName: '李四' });
  pick();
  await JIMStore.removeAll('u2');
  picker.handOver(film);
  expect(send).not.toHaveBeenCalled();
  // A new pick asks the store afresh, so the same film now goes out, as the one call.
  pick();
  picker.handOver(film);
  expect(send).toHaveBeenCalledOnce();
});
