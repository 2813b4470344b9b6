/** What pages ask of the app and the phone, in groups. `KoFunc` holds most of them under one name. */
export { DeviceFunc } from '#/framework/function/DeviceFunc';
export { GeolocationFunc } from '#/framework/function/place/GeolocationFunc';
export { IMFunc } from '#/framework/function/imService';
export { KoFunc } from '#/framework/function/KoFunc';
export { LBSFunc } from '#/framework/function/place/LBSFunc';
export { LoginFunc } from '#/framework/function/signIn/LoginFunc';
export { MbInterface } from '#/framework/function/MbInterface';
export { PayFunc } from '#/framework/function/wechat/PayFunc';
export { WeChatFunc } from '#/framework/function/wechat/WeChatFunc';
export { bluetoothClassic as BluetoothClassic, bluetoothLowEnergy as BleManager } from '#/platform/bluetooth';
export { notifications as PushNotification } from '#/platform/notifications';
