import { beforeEach, expect, it, vi } from 'vitest';
import { ImageVideoPicker, type PickResult } from '#/framework/function/media/ImageVideoPicker';
import { PermissionRationaleBox } from '#/framework/function/permission/PermissionRationaleBox';
import { saveToCameraRoll } from '#/framework/function/files/saveToCameraRoll';
import { alert, alert2 } from '#/framework/runtime/overlays/Alert5';
import { files } from '#/platform/files';
import { pictures, type PickedItem } from '#/platform/pictures';
import { standIns } from '#/platform/standIns';

vi.mock('#/framework/runtime/overlays/Alert5');
vi.mock('#/platform/pictures', () => ({ pictures: { take: vi.fn(), choose: vi.fn(), saveToAlbum: vi.fn() } }));
vi.mock('#/framework/function/permission/PermissionRationaleBox', () => ({
  PermissionRationaleBox: { show: vi.fn(), hide: vi.fn() },
}));

const item = (fileName: string, type: string) =>
  ({ uri: `/cache/picker/${fileName}`, type, fileName, fileSize: 1, width: 1, height: 1 }) satisfies PickedItem;

beforeEach(() => {
  vi.clearAllMocks();
  standIns.reset();
});

it('opens the camera without a word when it is permitted already', async () => {
  vi.mocked(pictures.take).mockResolvedValue({ didCancel: true });
  const callback = vi.fn();
  await ImageVideoPicker.launchCamera({ mediaType: 'video' }, callback);
  expect(PermissionRationaleBox.show).not.toHaveBeenCalled();
  expect(pictures.take).toHaveBeenCalledWith(
    expect.objectContaining({ mediaType: 'video', durationLimit: 120, maxWidth: 800 }),
  );
  expect(callback).toHaveBeenCalledWith({ success: false, errorCode: 'cancel' });
  expect(alert).not.toHaveBeenCalled();
});

it('keeps videos under names of their own, and leaves pictures as they are', async () => {
  standIns.preset('permissions.check', { status: 5 });
  const video = item('v.mov', 'video/quicktime');
  await files.writeText(video.uri, 'film');
  const picture = item('p.jpg', 'image/jpeg');
  vi.mocked(pictures.choose).mockResolvedValue({ assets: [video, picture, video] });
  const answer = await new Promise<PickResult>((resolve) => void ImageVideoPicker.launchImageLibrary({}, resolve));
  const [first, second, third] = answer.success ? answer.result : [];
  expect(second).toEqual(picture);
  expect(first.uri).toMatch(/^file:\/\/\/cache\/.*\.mp4$/);
  expect(third.uri).not.toBe(first.uri);
  expect(await files.readText(first.uri)).toBe('film');
});

it.each([
  [{ status: 3 }, undefined, alert2, '相机使用权限未开启，请打开设置开启权限！'],
  [{ status: 3 }, 'photo_library' as const, alert2, '相册访问权限未开启，请打开设置开启权限'],
  [undefined, undefined, alert, '请求相机权限异常！'],
])('stops when the phone answers %o, and speaks of the %s', async (permission, subject, explained, words) => {
  standIns.preset('permissions.check', { status: 3 });
  standIns.preset('permissions.request', permission);
  const callback = vi.fn();
  await ImageVideoPicker.launchImageLibrary({}, callback, subject);
  expect(PermissionRationaleBox.hide).toHaveBeenCalled();
  expect(vi.mocked(explained).mock.calls[0][1]).toBe(words);
  expect([pictures.choose, callback].some((called) => vi.mocked(called).mock.calls.length)).toBe(false);
});

it.each([
  ['saved', [{ status: 5 }, { status: 4 }], true],
  ['refused', [{ status: 4 }, { status: 3 }], false],
  ['of an unknown answer', [{ status: 1 }], false],
  ['failed', [{ status: 4 }, { status: 4 }], false],
])('answers for a picture that is %s', async (how, permissions, expected) => {
  standIns.preset('permissions.request', ...permissions);
  vi.mocked(pictures.saveToAlbum).mockImplementation(async () => {
    if (how === 'failed') throw new Error('full');
  });
  const callback = vi.fn();
  await saveToCameraRoll('/files/a.png', 'photo', callback);
  expect(callback.mock.calls).toEqual([[expected]]);
});
