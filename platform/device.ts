import * as Application from 'expo-application';
import Constants from 'expo-constants';
import { modelName } from 'expo-device';
import { Dimensions, Platform } from 'react-native';

/** The app as installed and the phone that it runs on. */
export interface Device {
  OS: 'android' | 'ios';
  isBrowser: boolean;
  /** Of the app, such as "1.0.3". */
  version: string;
  bundleId: string;
  /** On Android the time of the first installation, in milliseconds since 1970; on iOS the id given to its maker. */
  uniqueId: string;
  model: string;
  window(): { width: number; height: number };
  statusBarHeight: number;
}

export const device: Device = {
  OS: Platform.OS as Device['OS'],
  isBrowser: false,
  version: Application.nativeApplicationVersion ?? '',
  bundleId: Application.applicationId ?? '',
  uniqueId: '',
  model: modelName ?? '',
  window: () => Dimensions.get('window'),
  statusBarHeight: Constants.statusBarHeight,
};

/** The phone tells its id a moment after the start. */
const id =
  device.OS === 'ios'
    ? Application.getIosIdForVendorAsync()
    : Application.getInstallationTimeAsync().then((time) => String(time.getTime()));
id.then((text) => (device.uniqueId = text ?? '')).catch(console.warn);
