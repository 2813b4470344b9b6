import { MimeTypeUtils } from '#/framework/core/files/MimeTypeUtils';
import { hooks } from '#/framework/core/hooks';
import { t } from '#/framework/core/i18n';
import { files } from '#/platform/files';

/** Icons of the family "fa", with their colours in file lists. */
const icons: Record<string, { extensions: string; color?: string }> = {
  'file-audio-o': { extensions: 'amr AMR mp3 mp4', color: '#e8474d' },
  'file-word-o': { extensions: 'doc docx' },
  'file-excel-o': { extensions: 'xls xlsm xlsx', color: '#0ac035' },
  'file-powerpoint-o': { extensions: 'ppt pptx', color: '#f68b12' },
  'file-pdf-o': { extensions: 'pdf', color: '#e85d70' },
  'file-video-o': { extensions: 'mov MOV flv rm rmvb avi', color: '#e87729' },
  'file-image-o': { extensions: 'jpg png jpeg gif webp', color: '#18e898' },
  'file-text-o': { extensions: 'txt log plist xml' },
  'file-archive-o': { extensions: 'zip rar ipa apk 7z' },
};

const has = (extensions: string, extension: string) => extensions.split(' ').includes(extension);

/** Whether a file name, or an extension alone, is of these kinds. */
const isOneOf = (extensions: string) => (name: string) => has(extensions, name.slice(name.lastIndexOf('.') + 1));

const afterLast = (text: string, mark: string) => text.slice(text.lastIndexOf(mark) + 1);

/** Looks at a file of the phone. A failure answers `otherwise`. */
const ask =
  <Answer>(question: (path: string) => Promise<Answer>, otherwise: Answer) =>
  async (path: string, callback?: (answer: Answer) => void) => {
    const answer = await question(path).catch(() => otherwise);
    callback?.(answer);
    return answer;
  };

/** What file names and paths tell, and what the phone knows about its files. */
export const FileUtils = {
  getFileName(path: string) {
    if (!path.startsWith('assets-library://')) return afterLast(path, '/');
    const query = new URLSearchParams(path.split('?')[1]);
    const [id, extension] = [query.get('id'), query.get('ext')];
    return id && extension ? `${id}.${extension}` : path;
  },

  getFileSize: ask<number>(files.size, 0),
  getFileMd5: ask<string | null>(files.md5, null),
  isFileExists: ask<boolean>(files.exists, false),

  /** Bytes as "0.49KB", "1.50MB" and so on. */
  stringWithFileSize(bytes: number | string) {
    const kilobytes = (parseInt(String(bytes)) || 0) / 1024;
    if (kilobytes < 1024) return `${kilobytes.toFixed(2)}KB`;
    const megabytes = kilobytes / 1024;
    return megabytes < 1024 ? `${megabytes.toFixed(2)}MB` : `${(megabytes / 1024).toFixed(2)}GB`;
  },

  getFileMimeType: MimeTypeUtils.getMimeType,
  getFileFormat: (name: string) => (name.includes('.') ? afterLast(name, '.') : undefined),
  getFileExtension: (name: string) => FileUtils.getFileFormat(name),
  getVideoMimeType: (name: string) => `video/${FileUtils.getFileFormat(name) ?? 'mp4'}`,

  getFilePathFromUri: (uri: string) => decodeURIComponent(uri.replace(/^file:\/\//, '')),
  getUrlFromFilePath: (path: string) => (path && !path.startsWith('file://') ? `file://${path}` : path),

  /** The still picture beside a video. */
  getThumbnailFromFilePath(path: string) {
    const name = afterLast(path, '/');
    return `${path.slice(0, path.length - name.length)}thumb_${name.split('.')[0]}.jpg`;
  },

  /** Shows a file of the phone: sounds and videos in the app's players, all else in the phone's viewer. */
  openFile(page: { navigate(route: string, params: object): void }, path: string, mimeType: string, fileName: string) {
    if (mimeType.startsWith('audio/')) page.navigate('AudioPlayer', { path, fileName });
    else if (['video/mp4', 'video/quicktime'].includes(mimeType)) {
      page.navigate('VideoPlayer', { playSource: { uri: encodeURI(FileUtils.getUrlFromFilePath(path)) } });
    } else files.open(path, mimeType).catch(() => hooks.showMessage(t('File_openFailed'), 'error'));
  },

  deleteFile: (path: string) => files.remove(path).catch(console.warn),

  isImage: isOneOf('jpg jpeg png gif bmp webp'),
  isText: isOneOf('plist log txt xml js jsx vue json'),

  getFileExtensionShowIcon: (extension: string) =>
    Object.keys(icons).find((icon) => has(icons[icon]!.extensions, extension)) ?? 'file-o',
  getIconColorForIcon: (icon: string) => icons[icon]?.color ?? '#558ce8',
  getFileIconWidthName: (name: string) => FileUtils.getFileExtensionShowIcon(FileUtils.getFileFormat(name) ?? ''),
};
