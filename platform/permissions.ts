import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from 'expo-audio';
import { Camera } from 'expo-camera';
import * as ImagePicker from 'expo-image-picker';
import * as Location from 'expo-location';
import * as Notifications from 'expo-notifications';
import { Linking } from 'react-native';

export type PermissionKind = 'camera' | 'photos' | 'photosAddOnly' | 'location' | 'microphone' | 'notifications';

export interface PermissionResult {
  /** 4 granted, 5 granted in part (some photos), 3 not granted: after a request only the settings can change it. */
  status: number;
}

interface Answer {
  granted: boolean;
  accessPrivileges?: 'all' | 'limited' | 'none';
}

const services: Record<PermissionKind, { check: () => Promise<Answer>; request: () => Promise<Answer> }> = {
  camera: { check: Camera.getCameraPermissionsAsync, request: Camera.requestCameraPermissionsAsync },
  photos: {
    check: () => ImagePicker.getMediaLibraryPermissionsAsync(),
    request: () => ImagePicker.requestMediaLibraryPermissionsAsync(),
  },
  photosAddOnly: {
    check: () => ImagePicker.getMediaLibraryPermissionsAsync(true),
    request: () => ImagePicker.requestMediaLibraryPermissionsAsync(true),
  },
  location: { check: Location.getForegroundPermissionsAsync, request: Location.requestForegroundPermissionsAsync },
  microphone: { check: getRecordingPermissionsAsync, request: requestRecordingPermissionsAsync },
  notifications: {
    check: () => Notifications.getPermissionsAsync(),
    request: () => Notifications.requestPermissionsAsync(),
  },
};

const toResult = ({ granted, accessPrivileges }: Answer): PermissionResult => {
  if (accessPrivileges === 'limited') return { status: 5 };
  return { status: granted ? 4 : 3 };
};

export const permissions = {
  /** Asks the user, unless it is granted already: the phone would bring a window of its own to the front even then. */
  async request(kind: PermissionKind): Promise<PermissionResult> {
    const known = await permissions.check(kind);
    return known.status === 3 ? toResult(await services[kind].request()) : known;
  },
  /** Never asks. */
  check: async (kind: PermissionKind) => toResult(await services[kind].check()),
  /** The app's own page in the phone's settings. */
  openSettings: (): Promise<void> => Linking.openSettings(),
  /** Where Android lets an app run on in the background. */
  openBatterySettings: (): Promise<void> => Linking.sendIntent('android.settings.IGNORE_BATTERY_OPTIMIZATION_SETTINGS'),
};
