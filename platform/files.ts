import { Directory, File, Paths } from 'expo-file-system';
import { fileName, plainPath, postForm, uniqueMark, watchDownload, type UploadReply } from './fileTransfer';

export interface FileStatus {
  /** In bytes. */
  size: number;
  /** In milliseconds since 1970. */
  lastModified: number;
  filename: string;
  type: 'file' | 'directory';
}

export interface Download {
  url: string;
  headers?: Record<string, string>;
  /** The path of the file to write. Nothing stands there until all of it has arrived. */
  to: string;
  /** Gives up after this many milliseconds without a byte. */
  timeout?: number;
  /** Called ten times at most. */
  onProgress?: (fraction: number) => void;
  signal?: AbortSignal;
}

export interface Upload {
  url: string;
  headers?: Record<string, string>;
  /** The form field that carries the files. */
  field: string;
  /** The server learns a file's name from its path, unless one is given. */
  paths: (string | { path: string; name: string })[];
  /** The form's other fields. */
  fields?: Record<string, string>;
  onProgress?: (fraction: number) => void;
  signal?: AbortSignal;
}

/**
 * The app's own files. Paths are absolute, without a closing "/"; "file://" may stand before them.
 * Writing, copying and downloading make missing folders and replace what is there.
 */
export interface Files {
  /** Kept until the app is removed. */
  documentPath: string;
  downloadPath: string;
  /** The phone may empty it. */
  cachePath: string;
  exists(path: string): Promise<boolean>;
  stat(path: string): Promise<FileStatus>;
  size(path: string): Promise<number>;
  /** As lower-case hexadecimal text. */
  md5(path: string): Promise<string>;
  readText(path: string): Promise<string>;
  readBase64(path: string): Promise<string>;
  writeText(path: string, text: string): Promise<void>;
  writeBase64(path: string, data: string): Promise<void>;
  /** Removes a file, or a folder with all that is in it. Fails when nothing is there. */
  remove(path: string): Promise<void>;
  move(from: string, to: string): Promise<void>;
  copy(from: string, to: string): Promise<void>;
  makeDirectory(path: string): Promise<void>;
  /** Keeps data that has no file yet, among the cached ones and under this name. Answers the path. */
  adopt(data: Blob, name: string): Promise<string>;
  /** The names in a folder. */
  list(path: string): Promise<string[]>;
  /** Fails unless the server sends the whole file with a status of success. */
  download(download: Download): Promise<void>;
  /** Answers the server's reply as it came, whatever its status. */
  upload(upload: Upload): Promise<UploadReply>;
  /** Hands the file to the phone's viewer for its type; a package goes to the installer. */
  open(path: string, mimeType: string): Promise<void>;
  /** An address that an image, video or audio view can show. Addresses that are none of our paths stay as they are. */
  url(path: string): string;
}

/** The address of a path. Pickers answer addresses of other apps' files, such as "content:…", which stay as they are. */
const url = (path: string) => {
  const plain = plainPath(path);
  return plain.startsWith('/') ? `file://${plain.split('/').map(encodeURIComponent).join('/')}` : plain;
};

const isDirectory = (path: string) => plainPath(path).startsWith('/') && !!Paths.info(url(path)).isDirectory;
const entry = (path: string) => (isDirectory(path) ? new Directory(url(path)) : new File(url(path)));
const root = (directory: Directory) => plainPath(directory.uri).replace(/\/$/, '');

/** Encodes the characters that browsers and servers take in an address, but the phone's downloads refuse. */
const strict = (address: string) => address.replace(/[\s"<>\\^`{|}]/g, encodeURIComponent);

/** A file about to be written. */
function target(path: string) {
  const file = new File(url(path));
  file.parentDirectory.create({ intermediates: true, idempotent: true });
  return file;
}

export const files: Files = {
  documentPath: root(Paths.document),
  downloadPath: `${root(Paths.document)}/download`,
  cachePath: root(Paths.cache),

  exists: async (path) => entry(path).exists,

  async stat(path) {
    const { exists, size = 0, modificationTime } = entry(path).info();
    if (!exists) throw new Error(`There is no file ${path}`);
    const type = isDirectory(path) ? 'directory' : 'file';
    return { size, lastModified: modificationTime ?? 0, filename: fileName(plainPath(path)), type };
  },

  size: async (path) => (await files.stat(path)).size,
  md5: (path) => new File(url(path)).digest('MD5'),
  readText: (path) => new File(url(path)).text(),
  readBase64: (path) => new File(url(path)).base64(),
  writeText: async (path, text) => target(path).write(text),
  writeBase64: async (path, data) => target(path).write(data, { encoding: 'base64' }),
  remove: async (path) => entry(path).delete(),
  move: async (from, to) => new File(url(from)).move(target(to), { overwrite: true }),
  copy: async (from, to) => new File(url(from)).copy(target(to), { overwrite: true }),
  makeDirectory: async (path) => new Directory(url(path)).create({ intermediates: true, idempotent: true }),
  list: async (path) => new Directory(url(path)).list().map(({ name }) => name),

  async adopt(data, name) {
    const path = `${files.cachePath}/adopted/${uniqueMark()}/${name}`;
    const reader = new FileReader();
    const read = new Promise((resolve, reject) => Object.assign(reader, { onload: resolve, onerror: reject }));
    reader.readAsDataURL(data);
    await read;
    await files.writeBase64(path, (reader.result as string).split(',')[1] ?? '');
    return path;
  },

  async download({ url: from, headers, to, ...watched }) {
    const watch = watchDownload(watched);
    const part = target(`${to}.${uniqueMark()}.part`);
    let expected = 0;
    try {
      // A task leaves a slow server 60 seconds, the toolkit's plain download 10.
      const task = File.createDownloadTask(strict(from), part, {
        headers,
        signal: watch.signal,
        onProgress({ bytesWritten, totalBytes }) {
          // The last report gives the size that has arrived as the total, so the largest total is the announced one.
          expected = Math.max(expected, totalBytes);
          watch.received(bytesWritten, totalBytes);
        },
      });
      // A download that is stopped while bytes arrive never settles by itself.
      const stopped = new Promise<never>((_, reject) => watch.signal.addEventListener('abort', reject));
      await Promise.race([task.downloadAsync(), stopped]);
      if (part.size < expected) throw new Error('the file is incomplete');
      await part.move(target(to), { overwrite: true });
    } catch (error) {
      if (part.exists) part.delete();
      throw watch.failure(error);
    } finally {
      watch.end();
    }
  },

  upload({ field, paths, fields = {}, ...request }) {
    const form = new FormData();
    for (const [name, value] of Object.entries(fields)) form.append(name, value);
    for (const file of paths) {
      const { path, name } = typeof file === 'string' ? { path: file, name: fileName(plainPath(file)) } : file;
      form.append(field, { uri: url(path), name, type: 'application/octet-stream' } as unknown as Blob);
    }
    return postForm({ ...request, form: withPlainNames(form) });
  },

  open: async (path, mimeType) => new File(url(path)).preview({ mimeType }),
  url,
};

interface FormPart {
  fieldName: string;
  name?: string;
  headers: Record<string, string>;
}

/** The toolkit sends file names in percent code, and servers store them so: "%E5%9B%BE.png". Browsers do not. */
function withPlainNames(form: FormData) {
  const native = form as FormData & { getParts(): FormPart[] };
  const parts = native.getParts().map(({ headers, ...part }) => {
    if (!part.name) return { headers, ...part };
    const name = part.name.replace(/"/g, '%22').replace(/[\r\n]/g, ' ');
    const disposition = `form-data; name="${part.fieldName}"; filename="${name}"`;
    return { ...part, headers: { ...headers, 'content-disposition': disposition } };
  });
  native.getParts = () => parts;
  return form;
}
