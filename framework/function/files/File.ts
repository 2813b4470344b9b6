/*
 * Uploads, downloads, opens and deletes files, taking server paths, local paths and addresses.
 * Opening first tries the app itself through `innerOpen`; what that declines goes to the phone's
 * viewer if it is local, or is downloaded and sent through `openFile` again as a local file. The
 * transfers report through callbacks and return nothing to wait for.
 */
import { uriconfig } from '#/framework/core/config';
import { attachmentPart, pathInAddress, previewUrl } from '#/framework/core/files/attachment';
import { FileUtils } from '#/framework/core/files/FileUtils';
import { MimeTypeUtils } from '#/framework/core/files/MimeTypeUtils';
import { t } from '#/framework/core/i18n';
import { FileRequestManager, nameOnly } from '#/framework/function/files/FileRequestManager';
import { navigate } from '#/framework/runtime/navigation/navigation';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { SiblingModal } from '#/framework/runtime/overlays/SiblingModal';
import { device } from '#/platform/device';
import { files } from '#/platform/files';

/** A server path, a local path, or an address of any kind. */
type Kind = 'path' | 'local' | 'url';

interface OpenOptions {
  /**
   * Used only if it has a dot, since the ending decides how the file is opened; otherwise the name
   * comes from the source.
   */
  fileName?: string;
  /** Opens the file in the phone's own viewer. */
  outOpen?: boolean;
}

interface UploadOptions {
  filePath: string;
  /**
   * Sends the file to the public area, and the address that comes back points there too.
   */
  isPublic?: boolean;
  /** `attachment` is the text that records keep of the file. */
  success?: (result: { data: string; attachment: string }) => void;
  /**
   * Gets no reason for the failure.
   */
  fail?: () => void;
  /**
   * Called last, after either outcome.
   */
  complete?: () => void;
}

const isAddress = (source: string) => source.includes(':');

/** What iOS shows in the app's own browser. */
const webDocument = /\.(docx?|txt|pptx?|xlsx?|pdf|log|js|xml|html?)$/;

/** What the app's own players take. */
const playable = /^(audio\/|video\/(mp4|quicktime)$)/;

/** Files as pages use them. */
export const File = {
  cachePath: files.cachePath,
  libraryPath: files.documentPath,

  uploadFile({ filePath, isPublic, success, fail, complete }: UploadOptions) {
    new FileRequestManager().uploadFile({ uri: filePath, isPublic }, (answer) => {
      if (answer.success) {
        const { id, ...stored } = answer.result;
        // The order is fixed: name, size, server path, type. Each part goes through
        // `attachmentPart` before the joining by `;`. The type is taken from the local path, not
        // from the server's answer.
        const parts = [stored.name, stored.size, stored.path, MimeTypeUtils.getMimeType(filePath)];
        success?.({ data: JSON.stringify(stored), attachment: parts.map(attachmentPart).join(';') });
      } else fail?.();
      complete?.();
    });
  },

  downloadFile(source: string, name: string, callback?: Parameters<FileRequestManager['downloadFile']>[2]) {
    new FileRequestManager().downloadFile(isAddress(source) ? source : File.getDownloadUrl(source), name, callback);
  },

  openFile(source: string, kind: Kind = 'path', options: OpenOptions = {}) {
    const fileName = options.fileName?.includes('.') ? options.fileName : FileUtils.getFileName(source);
    const target = kind === 'local' ? File.getLocalUrl(source) : source;
    // `url` may pass as `path` here, because `innerOpen` leaves anything with a colon unchanged.
    if (!options.outOpen && File.innerOpen(target, fileName, kind === 'local' ? 'local' : 'path')) return;
    // A local file ends here whatever happens, so the call made after a download cannot start
    // another one.
    if (kind === 'local') {
      files.open(target, MimeTypeUtils.getMimeType(fileName)).catch(() => MessageManager.error(t('File_openFailed')));
      return;
    }
    const address = kind === 'path' ? File.getDownloadUrl(source) : source;
    new FileRequestManager().downloadFile(address, fileName, (answer) => {
      // The name is handed on so that the second round judges by the same ending, and `outOpen`
      // still holds there. For `2027/a.zip` both rounds decline, and the phone's viewer gets the
      // downloaded copy.
      if (answer.success) File.openFile(answer.path, 'local', { ...options, fileName });
      else MessageManager.error({ msg: t('Attachment_hintDownloadFailed', { fileName }), detail: answer.error });
    });
  },

  getPreviewUrl: previewUrl,

  getDownloadUrl: (path: string) => `${uriconfig.download}?path=${pathInAddress(path)}`,

  getLocalUrl: (path: string) => (device.OS === 'ios' && !path.includes('file://') ? `file://${path}` : path),

  /** Shows a file within the app. Answers false when the app cannot. */
  innerOpen(source: string, fileName: string, kind: Kind = 'path') {
    const target = kind === 'path' && !isAddress(source) ? File.getPreviewUrl(source) : source;
    if (FileUtils.isImage(fileName)) {
      File.openImageViewer(target);
      return true;
    }
    const mimeType = MimeTypeUtils.getMimeType(fileName);
    // Only local files reach the players. A server's sound is declined here, downloaded, and
    // played in the second round.
    if (kind === 'local' && playable.test(mimeType)) FileUtils.openFile({ navigate }, target, mimeType, fileName);
    else if (device.OS === 'ios' && webDocument.test(fileName))
      navigate('WebExplorer', { uri: target, title: fileName });
    else return false;
    return true;
  },

  openImageViewer(pictures: string | { url?: string; path?: string }[], index = 0) {
    const list = typeof pictures === 'string' ? [{ url: pictures }] : pictures;
    // `url` wins over `path`; an empty one falls back to the preview address of the path.
    const shown = list.map(({ url, path = '' }) => ({ url: files.url(url || File.getPreviewUrl(path)) }));
    SiblingModal.showImageViewer(shown, index);
  },

  /** Fails with false when there is no such file in the cache. */
  async deleteFile(fileName: string) {
    // `nameOnly` keeps the removal within the cache: `../../a.txt` becomes `a.txt`. A name such as
    // `..` fails with its error instead of false.
    const path = `${files.cachePath}/${nameOnly(fileName)}`;
    if (!(await files.exists(path))) throw false;
    await files.remove(path);
  },
};
