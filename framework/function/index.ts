/** What pages ask of the app and the phone, in groups. `KoFunc` holds most of them under one name. */
export { DeviceFunc } from '#/framework/function/DeviceFunc';
export { GeolocationFunc } from '#/framework/function/GeolocationFunc';
export { IMFunc } from '#/framework/function/imService';
export { KoFunc } from '#/framework/function/KoFunc';
export { LBSFunc } from '#/framework/function/LBSFunc';
export { LoginFunc } from '#/framework/function/LoginFunc';
export { MbInterface } from '#/framework/function/MbInterface';
export { PayFunc } from '#/framework/function/PayFunc';
export { payOnline } from '#/framework/function/payOnline';
export { WeChatFunc } from '#/framework/function/WeChatFunc';
export { bluetoothClassic as BluetoothClassic, bluetoothLowEnergy as BleManager } from '#/platform/bluetooth';
export { notifications as PushNotification } from '#/platform/notifications';
