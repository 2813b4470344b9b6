import { DeviceFunc } from '#/framework/function/DeviceFunc';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { device } from '#/platform/device';

/** Offers what is newer, the app itself or its scripts; if nothing is, says which version this is. */
export const checkVersion = () =>
  DeviceFunc.checkUpdate(({ success }) => {
    if (!success) alert('版本信息', ` 当前软件版本【${device.version}】`);
  });
