import { Asset } from 'expo-asset';
import { ActionSheet } from '#/framework/components/picker/ActionSheet';
import { t } from '#/framework/core/i18n';
import { ImageVideoPicker, isPermitted, type PickResult, type PictureSource } from '#/framework/function/media/ImageVideoPicker';
import { report, type Callbacks } from '#/framework/function/results';
import { pictures, type CroppedPicture, type PickedItem, type PickOptions } from '#/platform/pictures';
import { sound, type Sound } from '#/platform/sound';

interface Choice extends Callbacks {
  /** One source opens at once; of several the user chooses. */
  sourceType?: ('camera' | 'album')[];
  /** How many pictures: the caller checks it afterwards. */
  count?: number;
  sizeType?: string[];
  /** The pictures come along as text, for callers that cannot read files. */
  includeBase64?: boolean;
}

/** Runs the work with the one source, or with the one that the user picks. There is no answer when he closes the sheet. */
function withSource<Result>(
  types: Choice['sourceType'] = [],
  title: string,
  work: (source: PictureSource) => Promise<Result>,
) {
  if (types.length === 1) return work(types[0] === 'camera' ? 'camera' : 'library');
  return new Promise<Result>((resolve, reject) => {
    const choose = (source: PictureSource) => () => void work(source).then(resolve, reject);
    ActionSheet.alert(t(title), '', [
      { text: t('Attachment_openGallery'), onPress: choose('library') },
      { text: t('Attachment_openCamera'), onPress: choose('camera') },
    ]);
  });
}

const never = new Promise<never>(() => {});
const launchers = { camera: ImageVideoPicker.launchCamera, library: ImageVideoPicker.launchImageLibrary };

/** There is no answer when the user refuses the permission. */
const pick = (source: PictureSource, options: PickOptions) =>
  new Promise<PickedItem[]>((resolve, reject) => {
    const answer = (picked: PickResult) =>
      picked.success ? resolve(picked.result) : reject({ ...picked, errMsg: `choose:fail ${picked.errorCode}` });
    launchers[source](options, answer).catch(reject);
  });

async function pickCropped(source: PictureSource, size: { width?: number; height?: number }): Promise<CroppedPicture> {
  if (!(await isPermitted(source))) return never;
  return source === 'camera' ? pictures.takeCropped(size) : pictures.chooseCropped(size);
}

const choosing =
  (mediaType: 'photo' | 'video', title: string) =>
  ({ sourceType, includeBase64, ...callbacks }: Choice = {}) =>
    report(callbacks, async () => {
      const result = await withSource(sourceType, title, (source) => pick(source, { mediaType, includeBase64 }));
      return {
        tempFilePaths: result.map(({ uri }) => uri),
        tempFiles: result.map(({ uri, fileSize, duration, width, height }) => ({
          path: uri,
          size: fileSize,
          ...(mediaType === 'video' && { duration, width, height }),
        })),
        success: true,
        result,
      };
    });

interface SoundOptions {
  /** A file, a web address, or a sound of the app's own: `require('./ding.wav')`. */
  url: string | number;
  /** Loading has ended, with an error or with null. */
  callback?: (error: Error | null) => void;
}

async function addressOf(url: string | number) {
  if (typeof url === 'string') return url;
  const { localUri, uri } = await Asset.fromModule(url).downloadAsync();
  return localUri ?? uri;
}

export const MediaFunc = {
  chooseImage: choosing('photo', 'Attachment_selectImage'),
  chooseVideo: choosing('video', 'Attachment_selectVideo'),

  /** One picture, cut to 300 × 300 or as given. */
  chooseCropImage: ({ sourceType, width, height, ...callbacks }: Choice & { width?: number; height?: number } = {}) =>
    report(callbacks, () =>
      withSource(sourceType, 'Attachment_selectImage', (source) => pickCropped(source, { width, height })),
    ),

  /** A sound to play. Orders that it gets before it has loaded are carried out then. */
  createInnerAudioContext({ url, callback }: SoundOptions) {
    let loaded: Sound | undefined;
    const loading = addressOf(url).then(sound.load).then((ready) => (loaded = ready));
    loading.then(() => callback?.(null), (error) => callback?.(error));
    const tell = (order: (sound: Sound) => void) => () => void loading.then(order, () => {});
    return {
      /** The length in seconds, or 0 until the sound has loaded. */
      getDuration: () => loaded?.duration ?? 0,
      /** `onEnd` gets false when the sound broke off. */
      play: (onEnd?: (success: boolean) => void) => tell((it) => it.play(onEnd))(),
      pause: tell((it) => it.pause()),
      stop: tell((it) => it.stop()),
      release: tell((it) => it.release()),
    };
  },
};
