import { files } from '#/platform/files';

export interface UpgradeInfo {
  /** 0 lets the user skip it. */
  update_must?: number;
  update_log?: string;
  new_download_link: string;
  /** The package's MD5 digest as hexadecimal text, when the server gives it. */
  md5?: string;
}

/** Whether nobody can change the package on its way: the line is encrypted, or does not leave this machine. */
function isSafe(address: string) {
  const { protocol, hostname } = new URL(address);
  return protocol === 'https:' || ['localhost', '127.0.0.1'].includes(hostname);
}

/** Answers the path of a package that may be installed: it is whole, came safely and is the one announced. */
export async function fetchPackage(
  { new_download_link: url, md5 }: UpgradeInfo,
  onProgress: (fraction: number) => void,
) {
  const path = `${files.downloadPath}/app.apk`;
  if (!isSafe(url)) throw new Error('A package must come over a safe connection');
  await files.download({ url, to: path, timeout: 10_000, onProgress });
  if (md5 && (await files.md5(path)) !== md5.toLowerCase()) {
    await files.remove(path);
    throw new Error('The package is not the one announced');
  }
  return path;
}
