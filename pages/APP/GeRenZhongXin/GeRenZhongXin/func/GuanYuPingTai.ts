import { DeviceFunc } from '#/framework/function/DeviceFunc';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { device } from '#/platform/device';

/** Offers a newer app or newer scripts. If there are none, it names the version that is running. */
export const checkVersion = () =>
  DeviceFunc.checkUpdate(({ success }) => {
    if (!success) alert('版本信息', ` 当前软件版本【${device.version}】`);
  });
