import type { ComponentType } from 'react';
import { lazyScreen } from '#/framework/lazyScreen';

interface Entry {
  screen: ComponentType<any>;
  options?: Record<string, any>;
}

const entry = (load: () => Promise<{ default: ComponentType<any> }>, options?: Entry['options']): Entry => ({
  screen: lazyScreen(async () => (await load()).default),
  options,
});

/** The framework's own screens by route name. Each is loaded when it first opens. */
export const Routes: Record<string, Entry> = {
  lookupView: entry(() => import('#/framework/form/LookupPage')),
  VideoPlayer: entry(() => import('#/framework/screens/VideoPlayer')),
  VideoRecorder: entry(() => import('#/framework/screens/VideoRecorder')),
  AudioPlayer: entry(() => import('#/framework/screens/AudioPlayer'), {
    presentation: 'transparentModal',
    animation: 'fade',
  }),
  MapLocation: entry(() => import('#/framework/screens/MapLocation')),
  Scan: entry(() => import('#/framework/screens/Scan')),
  Nfc: entry(() => import('#/framework/screens/Nfc')),
  ScanResultViewer: entry(() => import('#/framework/screens/ScanResultViewer')),
  WebExplorer: entry(() => import('#/framework/screens/WebExplorer')),
  AppCenter: entry(() => import('#/framework/screens/AppCenter')),
  FontSizeSetting: entry(() => import('#/framework/screens/FontSizeSetting')),
  QuillEditor: entry(() => import('#/framework/screens/RichTextEditor')),
};
