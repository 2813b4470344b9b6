/** Without a newer version of the app there may still be new scripts for it. */
export async function checkForUpdates() {
  const { DeviceFunc } = await import('#/framework/function/DeviceFunc');
  DeviceFunc.checkUpdate(({ success }) => success === false && DeviceFunc.checkHotUpdate());
}
