import type * as phone from './album';
import { files } from './files';

/** What a browser's pickers and recorders make is lost with the page, until it is a file. */
export const keepFile: typeof phone.keepFile = async (uri, name) => {
  const blob = await (await fetch(uri)).blob();
  if (uri.startsWith('blob:')) URL.revokeObjectURL(uri);
  return { path: await files.adopt(blob, name), size: blob.size };
};

/** A browser has no album: the file lands among the downloads. */
export const saveToAlbum: typeof phone.saveToAlbum = async (path) => {
  const link = document.createElement('a');
  link.href = files.url(path);
  link.download = path.split('/').pop()!;
  link.click();
};
