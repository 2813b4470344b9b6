import { config } from '#/framework/core/config';
import { FileUtils } from '#/framework/core/files/FileUtils';
import { getGlobalValue, setGlobalValue } from '#/framework/core/globals';
import { request } from '#/framework/core/request';
import { keptSignIn } from '#/framework/core/session';
import { DeviceFunc } from '#/framework/function/DeviceFunc';
import { File } from '#/framework/function/files/File';
import { deleteFileOrFolder, FileRequestManager } from '#/framework/function/files/FileRequestManager';
import { LBSFunc } from '#/framework/function/place/LBSFunc';
import { LoginFunc } from '#/framework/function/signIn/LoginFunc';
import { MbInterface } from '#/framework/function/MbInterface';
import { MediaFunc } from '#/framework/function/media/MediaFunc';
import * as NoticeFunc from '#/framework/function/NoticeFunc';
import { saveToCameraRoll } from '#/framework/function/files/saveToCameraRoll';
import { StorageFunc } from '#/framework/function/StorageFunc';
import { getUserMenu } from '#/framework/function/userMenu';
import { WeChatFunc } from '#/framework/function/wechat/WeChatFunc';
import { navigate } from '#/framework/runtime/navigation/navigation';
import { exitApp } from '#/platform/backButton';
import { clipboard } from '#/platform/clipboard';

const ownFunctions = {
  getDeployId: () => config.buildId,

  uploadFile(options: Parameters<typeof File.uploadFile>[0]) {
    File.uploadFile(options);
  },

  downloadFile(...[url, name, callback]: Parameters<FileRequestManager['downloadFile']>) {
    new FileRequestManager().downloadFile(url, name, callback);
  },

  /** Shows a local file: sounds and videos in the app's player, others in the phone's viewer. */
  openFile(path: string, mimeType = FileUtils.getFileMimeType(path), name = FileUtils.getFileName(path)) {
    FileUtils.openFile({ navigate }, File.getLocalUrl(path), mimeType, name);
  },

  openImageViewer(...pictures: Parameters<typeof File.openImageViewer>) {
    File.openImageViewer(...pictures);
  },

  getUserMenu,

  setClipboard(text: string) {
    clipboard.set(text);
  },

  async getClipboard(callback?: (text: string) => void) {
    callback?.(await clipboard.get().catch(() => ''));
  },

  /** Whether the next start signs the member in again. */
  setAutoLogin(flag: boolean) {
    keptSignIn.setAuto(flag);
  },

  /** "true" or "false"; fails when it was never set. */
  async getAutoLogin() {
    const flag = await keptSignIn.auto();
    if (!flag) throw { errMsg: 'getStorage:fail data not found' };
    return flag;
  },

  exitApp,

  deleteFileOrFolder,

  saveToCameraRoll,
};

/** All that pages ask of the app and the phone. Each group is a module; of equal names the later holds. */
export const KoFunc = {
  ...MbInterface,
  ...DeviceFunc,
  ...LBSFunc,
  getGlobalValue,
  setGlobalValue,
  /** Does nothing: only a mini program's shell has a tab bar of its own. Here the page with the tabs sets their badges. */
  setTabBarBadge(_badge: { index: number; text: string }) {},
  ...WeChatFunc,
  File,
  request,
  ...LoginFunc,
  ...NoticeFunc,
  ...StorageFunc,
  ...MediaFunc,
  ...ownFunctions,
};
