import { uriconfig } from '#/framework/core/config';
import { failureText } from '#/framework/core/failureText';
import { previewUrl } from '#/framework/core/files/attachment';
import { jsonHeaders } from '#/framework/core/http';
import { decorate, request } from '#/framework/core/request';
import { md5 } from '#/framework/core/values/md5';
import { files, type Download } from '#/platform/files';

interface UploadRequest {
  uri: string;
  /** What the server calls the file; without it, the name in the address. */
  filename?: string;
  fileName?: string;
  isPublic?: boolean;
  /** Told how much of the file has gone, from 0 to 1. */
  onProgress?: (fraction: number) => void;
  /** Comes back with the result. */
  id?: any;
}

interface UploadResult {
  name: string;
  /** Where the server keeps it. */
  path: string;
  url: string;
  size: number;
  id?: any;
}

type UploadAnswer = { success: true; result: UploadResult } | { success: false; error: any };
type DownloadAnswer = { success: true; path: string } | { success: false; error: string };

/** The address of the area whose files need no sign-in. */
export const publicAddress = (address: string) => address.replace('/file/', '/file/public/');

/** A name for one file or folder. Names come from servers and peers: they must not lead anywhere else. */
export function nameOnly(name: string) {
  const last = name.split(/[/\\]/).pop()!.trim();
  if (/^\.{0,2}$/.test(last)) throw new Error(`"${name}" is no file name`);
  return last;
}

/** Carries files between the phone and the project server. */
export class FileRequestManager {
  async uploadFile(
    { uri, filename, fileName, isPublic, id, onProgress }: UploadRequest,
    callback?: (answer: UploadAnswer) => void,
  ) {
    const name = filename ?? fileName;
    const area = isPublic ? publicAddress : String;
    const answer = await request({
      url: area(uriconfig.upload),
      method: 'POST',
      headers: jsonHeaders,
      upload: { field: 'files', paths: [name ? { path: uri, name } : uri], onProgress },
    }).then(
      (reply): UploadAnswer => {
        const [stored] = reply.dataPack ?? [];
        if (!reply.success || !stored) return { success: false, error: reply };
        const { oname, nname, size } = stored;
        return { success: true, result: { name: oname, path: nname, url: area(previewUrl(nname)), size, id } };
      },
      (error): UploadAnswer => ({ success: false, error }),
    );
    callback?.(answer);
  }

  /** Downloads a file, unless it is there already. Each address has a folder of its own, so that equal names do not meet. */
  async downloadFile(url: string, name: string, callback?: (answer: DownloadAnswer) => void) {
    const answer = await download(url, name).then(
      (path): DownloadAnswer => ({ success: true, path }),
      (error): DownloadAnswer => ({ success: false, error: failureText(error) ?? '' }),
    );
    callback?.(answer);
  }
}

async function download(url: string, name: string) {
  const path = `${files.downloadPath}/${md5(url)}/${nameOnly(name)}`;
  if (await files.exists(path)) return path;
  await downloadTo(path, { url });
  return path;
}

/** Deletes within the download folder alone: what stands there under this name, and all that was downloaded under it. */
export async function deleteFileOrFolder(name: string) {
  const { downloadPath } = files;
  const own = `${downloadPath}/${nameOnly(name)}`;
  const addresses = (await files.list(downloadPath)).filter((folder) => /^[0-9a-f]{32}$/.test(folder));
  const found: string[] = [];
  for (const path of [own, ...addresses.map((folder) => `${downloadPath}/${folder}/${nameOnly(name)}`)]) {
    if (await files.exists(path)) found.push(path);
  }
  // Where there is none, this fails as any removal does.
  for (const path of found.length ? found : [own]) await files.remove(path);
}

/** Downloads a file to the path. Nothing stands there until all of it has come, and a refusal never does. */
export async function downloadTo(path: string, request: { url: string; headers?: HeadersInit } & Pick<Download, 'signal'>) {
  const arriving = `${path}.${Date.now()}`;
  const { headers, ...address } = decorate(request);
  await files.download({ ...address, headers: Object.fromEntries(headers), to: arriving, timeout: 60_000 });
  const refusal = await readRefusal(arriving);
  if (refusal) {
    await files.remove(arriving);
    throw refusal;
  }
  await files.move(arriving, path);
}

/** Some servers refuse with a JSON record and an HTTP status of success. It must not pass for the file. */
async function readRefusal(path: string) {
  if ((await files.size(path)) > 10_000) return undefined;
  try {
    const reply = JSON.parse(await files.readText(path));
    return reply?.success === false ? reply : undefined;
  } catch {
    return undefined;
  }
}
