/** Looks for a newer version of the app and, if there is none, for new scripts for this one. */
export async function checkForUpdates() {
  const { DeviceFunc } = await import('#/framework/function/DeviceFunc');
  DeviceFunc.checkUpdate(({ success }) => success === false && DeviceFunc.checkHotUpdate());
}
