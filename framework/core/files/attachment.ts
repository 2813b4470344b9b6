import { uriconfig } from '#/framework/core/config';
import { MimeTypeUtils } from '#/framework/core/files/MimeTypeUtils';
import { md5 } from '#/framework/core/values/md5';

/** How far the upload of a file has come. */
export const UploadStatus = { onUploading: 0, success: 1, failed: 2 } as const;

/** One file of an attachment value. */
export interface Attachment {
  /** Absent when the value was a bare path. */
  fileName?: string;
  fileSize?: string;
  /** Where the server keeps it. */
  path: string;
  type: string;
  url: string;
  /** The same file has the same id everywhere in the app. */
  id: string;
  fileStatus: (typeof UploadStatus)[keyof typeof UploadStatus];
}

export const isWebAddress = (text: unknown): text is string => typeof text === 'string' && /^https?:/i.test(text);

/** Whether the text is the address of a file on the phone, or holds the file itself. */
const isOwnAddress = (text: string) => /^(file|content|blob|data):/i.test(text);

/** A path as part of an address: signs that mean something there are encoded, and the rest stays readable. */
export const pathInAddress = (path: string) => path.replace(/[\s%&#+]/g, encodeURIComponent);

const addressOf = (service: string, name: string) => (path: string) =>
  `${uriconfig[service]}?${name}=${pathInAddress(path)}&pn=${uriconfig.projectName}`;

/** Where the server shows a stored file, and where it hands it out. */
export const previewUrl = addressOf('review', 'relativePath');
export const downloadUrl = addressOf('download', 'path');

type Entry = Pick<Attachment, 'fileName' | 'fileSize' | 'path' | 'type'>;

/**
 * A record field that refers to files holds one text: 'name;size;path;type', and "|" between files. The type may be
 * empty and more parts may follow. Some fields hold the path alone, or a web address.
 */
function entriesOf(value: unknown, leastParts = 4): Entry[] {
  if (!value || typeof value !== 'string') return [];
  if (isOwnAddress(value)) return [{ path: value, type: MimeTypeUtils.getMimeType(value) }];
  return value.split('|').flatMap((entry) => {
    const parts = entry.split(';');
    const [fileName = '', fileSize, path = '', type] = parts;
    if (parts.length === 1) return entry ? { path: entry, type: MimeTypeUtils.getMimeType(entry) } : [];
    if (parts.length < leastParts || !path) return [];
    return { fileName, fileSize, path, type: type || MimeTypeUtils.getMimeType(fileName) };
  });
}

const urlOf = ({ path }: Entry, address = previewUrl) => (isWebAddress(path) || isOwnAddress(path) ? path : address(path));

/** Whether the file is of that kind by its name or by what the value says of it. A bare path says nothing, and passes. */
const isKind = (kind: string) => ({ fileName, type }: Entry) =>
  fileName === undefined || type.includes(kind) || MimeTypeUtils.getMimeType(fileName).includes(kind);

export function parseAttachments(value: unknown): Attachment[] {
  return entriesOf(value).map((entry) => ({
    ...entry,
    url: urlOf(entry),
    id: md5(entry.path),
    fileStatus: UploadStatus.success,
  }));
}

/**
 * The value of these files, in their order. Files that are not on the server yet are left out. `hasEndings` is for fields
 * that want the ending of each path as well: it follows the type, which is empty then.
 */
export function writeAttachments(files: (Partial<Attachment> & Pick<Attachment, 'path'>)[], { hasEndings = false } = {}) {
  return files
    .filter(({ fileStatus = UploadStatus.success }) => fileStatus === UploadStatus.success)
    .map(({ fileName = '', fileSize = '', path, type = '' }) => {
      const kind = hasEndings ? ['', /\.([^./]+)$/.exec(path)?.[1] ?? ''] : [type, ''];
      return [fileName, fileSize, path, ...kind].map(attachmentPart).join(';');
    })
    .join('|');
}

/** A part of the value, without the marks that separate parts and files. */
export const attachmentPart = (text: unknown) => String(text).replace(/[;|]/g, '_');

/** The addresses of all files in the value, for whoever shows pictures and videos alike. */
export const mediaUrls = (value: unknown) => entriesOf(value, 3).map((entry) => urlOf(entry));

/** Whether an address leads to a video, by the extension: the file's name may stand anywhere in it. */
export const isVideoUrl = (url: string) => /\.(mp4|avi|mov|rmvb|flv)($|[?&#])/i.test(url);

/** 'upload/a.jpg' has its thumbnail "200" in 'upload/a_200.jpg'. */
const thumbnailOf = (path: string, name: string | number) => path.replace(/(\.[^./]+)?$/, `_${name}$1`);

/** The address of the first picture in the value, or of its thumbnail of that name. */
export function pictureUrl(value: unknown, thumbnail?: string | number) {
  const picture = entriesOf(value).find(isKind('image'));
  return picture && urlOf(picture, (path) => previewUrl(thumbnail ? thumbnailOf(path, thumbnail) : path));
}

/** The addresses of a picture's smaller sizes, by width. Only the server's own pictures have them. */
export function smallerPictures(address: unknown): Record<number, string> | undefined {
  if (typeof address !== 'string' || !address.startsWith(`${uriconfig.review}?`)) return undefined;
  return Object.fromEntries([200, 400, 800, 1200].map((width) => [width, `${address}&width=${width}`]));
}

/** The address of the first video in the value. */
export function videoUrl(value: unknown) {
  const video = entriesOf(value).find(isKind('mp4'));
  return video && urlOf(video, downloadUrl);
}
