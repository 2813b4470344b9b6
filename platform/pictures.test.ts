/*
 * Tests choosing, cropping and rescuing photos against fakes of the Expo packages. `phone.photo`
 * sets the size of the photo handed over, and `phone.read` collects the sizes at which the fake
 * manipulator decoded it. The rescue test works with real entries in `files` and the stored time
 * at which the camera was opened.
 */
import { expect, it, vi } from 'vitest';
import { saveToAlbum } from './album';
import { files } from './files';
import { pictures } from './pictures';

/** The width and height of the photo that is handed over, and those in which it was read. */
const phone = vi.hoisted(() => ({ photo: [0, 0], read: [] as number[][] }));

/** As on Android: what is cut out must not be larger than the picture. */
class Picture {
  constructor(
    readonly width: number,
    readonly height: number,
  ) {}
  crop({ width, height }: Picture) {
    if (width > this.width || height > this.height) throw new Error('Invalid crop options has been passed');
    return new Picture(Math.trunc(width), Math.trunc(height));
  }
  resize = ({ width, height }: Picture) => new Picture(width, height);
  renderAsync = async () => this;
  saveAsync = async () => ({ uri: '/cache/changed.jpg', width: this.width, height: this.height });
}

vi.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg', PNG: 'png' },
  ImageManipulator: {
    manipulate(source: string | Picture, { maxWidth = Infinity, maxHeight = Infinity } = {}) {
      // A picture already decoded passes through and is not counted as another read.
      if (typeof source === 'object') return source;
      const [width = 0, height = 0] = phone.photo;
      // Never enlarges. 12,000 × 9,000 within 800 × 800 gives min(1, 1/15, 4/45) = 1/15, so 800 ×
      // 600.
      const scale = Math.min(1, maxWidth / width, maxHeight / height);
      const picture = new Picture(Math.round(width * scale), Math.round(height * scale));
      phone.read.push([picture.width, picture.height]);
      return picture;
    },
  },
}));
vi.mock('expo-image-picker', () => ({
  UIImagePickerControllerQualityType: {},
  launchImageLibraryAsync: async () => ({
    assets: [{ uri: '/photo.jpg', type: 'image', width: phone.photo[0], height: phone.photo[1] }],
  }),
  // Android ends the app meanwhile.
  launchCameraAsync: () => new Promise(() => {}),
}));
vi.mock('./album', () => ({ keepFile: async (path: string) => ({ path, size: 1 }), saveToAlbum: vi.fn() }));
vi.mock('./cropPicture', () => vi.importActual('./cropPicture.tsx?phone'));

it('cuts photos of every size', async () => {
  // Rounding differs from side to side: a cut even a fraction larger than the rounded picture
  // makes `crop` throw, and only some sizes would show it.
  for (let side = 200; side <= 4000; side += 1) {
    phone.photo = [side, side];
    await expect(pictures.chooseCropped(), `${side} wide`).resolves.toHaveProperty('path');
  }
});

it('reads no large photo whole', async () => {
  [phone.photo, phone.read] = [[12_000, 9000], []];
  const answer = await pictures.choose({ maxWidth: 800, maxHeight: 800 });
  expect(answer).toMatchObject({ assets: [{ uri: '/cache/changed.jpg', width: 800, height: 600 }] });
  await pictures.chooseCropped({ width: 400, height: 300 });
  expect(phone.read).toEqual([[800, 600], [800, 600]]);
});

it('saves the photo that was being taken when the app ended, and only that', async () => {
  const folder = `${files.cachePath}/ImagePicker`;
  await files.writeText(`${folder}/earlier.jpeg`, 'photo');
  // No opening time is stored yet, so the file already in the folder is left alone.
  expect(await pictures.rescue()).toBe(false);

  // File times are compared strictly with the opening time, so this pause makes the earlier file
  // clearly older.
  await new Promise((later) => setTimeout(later, 5));
  // Not awaited, since the faked camera never answers. The `finally` in `open` therefore never
  // runs and the stored time remains, as when the app ends.
  void pictures.take();
  await new Promise((later) => setTimeout(later, 5));
  // An empty file is newer than the opening time, but its size of 0 rules it out.
  await files.writeText(`${folder}/given-up.jpeg`, '');
  await files.writeText(`${folder}/taken.jpeg`, 'photo');
  // The first call removes the stored time, so the second finds nothing to do.
  expect([await pictures.rescue(), await pictures.rescue()]).toEqual([true, false]);
  expect(vi.mocked(saveToAlbum).mock.calls).toEqual([[`${folder}/taken.jpeg`]]);
});
