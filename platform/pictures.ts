import type { ImagePickerAsset, ImagePickerOptions } from 'expo-image-picker';
import { keepFile, saveToAlbum } from './album';
import { cropPicture } from './cropPicture';
import { files } from './files';
import { storage } from './storage';

const kinds = { photo: ['images'], video: ['videos'], mixed: ['images', 'videos'] } as const;

export interface PickOptions {
  /** 'mixed' is for the library alone. */
  mediaType?: keyof typeof kinds;
  /** The longest video to take, in seconds. */
  durationLimit?: number;
  videoQuality?: 'low' | 'high';
  /** The quality of a picture, from 0 to 1. */
  quality?: number;
  /** Larger pictures are made smaller. */
  maxWidth?: number;
  maxHeight?: number;
  includeBase64?: boolean;
  /** What the camera has noted about the picture comes along. */
  includeExtra?: boolean;
  /** Camera only: the album gets it as well. */
  saveToPhotos?: boolean;
  /** Library only. 0 lets any number be chosen. */
  selectionLimit?: number;
}

export interface PickedItem {
  /** A path that `files` takes. */
  uri: string;
  type: string;
  fileName: string;
  fileSize: number;
  width: number;
  height: number;
  /** Of a video, in seconds. */
  duration?: number;
  base64?: string;
  exif?: Record<string, any>;
}

export type PickAnswer = { didCancel: true } | { errorCode: string; errorMessage: string } | { assets: PickedItem[] };

export interface CroppedPicture {
  path: string;
  width: number;
  height: number;
  size: number;
  mime: string;
}

type Source = 'camera' | 'library';

class PickError extends Error {
  constructor(
    public code: string,
    message: string,
  ) {
    super(message);
  }
}

/** The name a changed picture gets: its kind may have changed with it. */
const renamed = (name: string, extension: string) => `${name.replace(/\.\w+$/, '')}.${extension}`;

/** Since when the phone's camera is open: stands in the storage until it has closed. */
const CAMERA = 'camera_open';

async function open(source: Source, options: PickOptions, picker: ImagePickerOptions = {}) {
  const { launchCameraAsync, launchImageLibraryAsync, UIImagePickerControllerQualityType } = await import(
    'expo-image-picker'
  );
  const { mediaType = 'photo', durationLimit = 0, videoQuality = 'high', quality = 1, selectionLimit = 1 } = options;
  const wanted: ImagePickerOptions = {
    mediaTypes: [...kinds[mediaType]],
    videoMaxDuration: durationLimit,
    videoQuality: UIImagePickerControllerQualityType[videoQuality === 'low' ? 'Low' : 'High'],
    quality,
    base64: options.includeBase64,
    exif: options.includeExtra,
    allowsMultipleSelection: source === 'library' && selectionLimit !== 1,
    selectionLimit,
    ...picker,
  };
  if (source === 'library') return (await launchImageLibraryAsync(wanted)).assets ?? [];
  await storage.set(CAMERA, String(Date.now()));
  try {
    return (await launchCameraAsync(wanted)).assets ?? [];
  } finally {
    await storage.remove(CAMERA);
  }
}

async function toItem(asset: ImagePickerAsset, options: PickOptions): Promise<PickedItem> {
  const isVideo = asset.type === 'video';
  const type = asset.mimeType ?? (isVideo ? 'video/mp4' : 'image/jpeg');
  const fileName = asset.fileName ?? asset.uri.split('/').pop()!;
  const [base64, exif] = [asset.base64 ?? undefined, asset.exif ?? undefined];
  const item = { type, fileName, width: asset.width, height: asset.height, base64, exif };

  if (isVideo) {
    // A phone counts in milliseconds, a browser in seconds.
    const duration = (asset.duration ?? 0) / (asset.file ? 1 : 1000);
    const { path, size } = await keepFile(asset.uri, fileName);
    return { ...item, uri: path, fileSize: size, duration };
  }

  const { maxWidth, maxHeight } = options;
  if (asset.width <= (maxWidth ?? Infinity) && asset.height <= (maxHeight ?? Infinity)) {
    const { path, size } = await keepFile(asset.uri, fileName);
    return { ...item, uri: path, fileSize: size };
  }

  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  // Read small at once: a phone may lack the memory for all of a large photo.
  const smaller = await ImageManipulator.manipulate(asset.uri, { maxWidth, maxHeight }).renderAsync();
  // Only PNG keeps transparent parts.
  const format = type === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG;
  const saved = await smaller.saveAsync({ format, compress: options.quality, base64: options.includeBase64 });
  const name = renamed(fileName, format === SaveFormat.PNG ? 'png' : 'jpg');
  const { path, size } = await keepFile(saved.uri, name);
  return {
    uri: path,
    type: `image/${format}`,
    fileName: name,
    fileSize: size,
    width: saved.width,
    height: saved.height,
    base64: saved.base64,
    exif,
  };
}

async function pick(source: Source, options: PickOptions): Promise<PickAnswer> {
  try {
    const assets = await open(source, options);
    if (!assets.length) return { didCancel: true };
    // In a browser's file choice the user can pick files of any kind.
    const wanted = options.mediaType === 'video' ? 'video' : 'image';
    if (options.mediaType !== 'mixed' && assets.some(({ type }) => type && type !== wanted)) {
      throw new PickError('others', wanted === 'video' ? '请选择视频' : '请选择图片');
    }
    const items: PickedItem[] = [];
    for (const asset of assets) items.push(await toItem(asset, options));

    // A browser's "camera" may be a file choice, which knows no limit.
    const limit = options.durationLimit;
    if (source === 'camera' && limit && items.some(({ duration = 0 }) => duration > limit + 1)) {
      throw new PickError('too_long', `视频不能超过${limit}秒`);
    }
    if (source === 'camera' && options.saveToPhotos) await saveToAlbum(items[0]!.uri);
    return { assets: items };
  } catch (error: any) {
    return { errorCode: error.code ?? 'others', errorMessage: error.message };
  }
}

async function pickCropped(source: Source, { width = 300, height = 300 } = {}): Promise<CroppedPicture> {
  const [asset] = await open(source, {}, { allowsEditing: true, aspect: [width, height] });
  const cropped = asset && (await cropPicture(asset.uri, width, height));
  if (!cropped) throw new PickError('cancel', 'User cancelled image selection');
  const { path, size } = await keepFile(cropped, renamed(asset.fileName ?? 'picture', 'jpg'));
  return { path, width, height, size, mime: 'image/jpeg' };
}

/** Pictures and videos from the camera and the photo library. The permission is asked before. */
export const pictures = {
  take: (options: PickOptions = {}) => pick('camera', options),
  choose: (options: PickOptions = {}) => pick('library', options),
  /** One picture, cut by the user to a size of 300 × 300 or as given. Rejects with `code` "cancel" when given up. */
  takeCropped: (size?: { width?: number; height?: number }) => pickCropped('camera', size),
  chooseCropped: (size?: { width?: number; height?: number }) => pickCropped('library', size),
  saveToAlbum,

  /**
   * A phone short of memory ends the app while the camera is open. What was taken then goes to the photo library;
   * answers whether there was anything.
   */
  async rescue(): Promise<boolean> {
    const opened = await storage.get(CAMERA);
    if (!opened) return false;
    await storage.remove(CAMERA);
    // The package forgets with the app what it was waiting for, but the camera has written its file all the same.
    const folder = `${files.cachePath}/ImagePicker`;
    let hasAny = false;
    for (const name of await files.list(folder)) {
      const path = `${folder}/${name}`;
      const { size, lastModified } = await files.stat(path);
      if (size > 0 && lastModified > Number(opened)) {
        await saveToAlbum(path);
        hasAny = true;
      }
    }
    return hasAny;
  },
};
