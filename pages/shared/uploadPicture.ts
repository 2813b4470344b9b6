import { File } from '#/framework/function/File';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';

/** Sends a picture of the phone. Answers what a record keeps of it, or nothing when it fails: the member is told then. */
export const uploadPicture = (filePath: string) =>
  new Promise<string | undefined>((resolve) => {
    File.uploadFile({
      filePath,
      success: ({ attachment }) => resolve(attachment),
      fail: () => {
        MessageManager.show('图片上传失败', 'error');
        resolve(undefined);
      },
    });
  });
