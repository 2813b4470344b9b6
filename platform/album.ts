import { files } from './files';

/** A picture, video or sound that a library made, as a file of ours. */
export interface KeptFile {
  path: string;
  size: number;
}

/** The phone's pickers and recorders write files that can be used as they are. */
export async function keepFile(uri: string, _name: string): Promise<KeptFile> {
  return { path: uri, size: await files.size(uri) };
}

/** Puts a picture or video into the phone's photo library. */
export async function saveToAlbum(path: string): Promise<void> {
  const { Asset } = await import('expo-media-library');
  await Asset.create(files.url(path));
}
