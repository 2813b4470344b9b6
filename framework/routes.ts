/*
 * Maps route names to screens, wrapping each loader with `entry`. The loaders are handed over
 * uncalled, so building the table loads none of the screens listed here. The names are what
 * callers navigate to, as the web view bridge does with `VideoRecorder`; renaming a key breaks
 * them without a type error here. JIMRoutes comes last and wins where a name occurs twice.
 */
import { DarkPlace } from '#/framework/components/box/DarkScreen';
import { JIMRoutes } from '#/framework/jim/JIMRoutes';
import { entry, type Entry } from '#/framework/runtime/page/lazyScreen';

/**
 * Takes a loader only and leaves the options undefined. A dark screen with options of its own has
 * to call `entry` directly.
 */
const dark = (load: Parameters<typeof entry>[0]) => entry(load, undefined, DarkPlace);

/** The framework's own screens by route name. Each is loaded when it first opens. */
export const Routes: Record<string, Entry> = {
  lookupView: entry(() => import('#/framework/form/LookupPage')),
  VideoPlayer: dark(() => import('#/framework/screens/VideoPlayer')),
  VideoRecorder: dark(() => import('#/framework/screens/VideoRecorder')),
  AudioPlayer: entry(() => import('#/framework/screens/AudioPlayer'), {
    presentation: 'transparentModal',
    animation: 'fade',
  }),
  MapLocation: entry(() => import('#/framework/screens/MapLocation')),
  Scan: dark(() => import('#/framework/screens/Scan')),
  Nfc: entry(() => import('#/framework/screens/Nfc')),
  ScanResultViewer: entry(() => import('#/framework/screens/ScanResultViewer')),
  TaskCenter: entry(() => import('#/framework/flow/TaskCenter')),
  TaskTemplate: entry(() => import('#/framework/flow/TaskTemplate')),
  OrderTraceInfo: entry(() => import('#/framework/flow/OrderTraceInfo')),
  WebExplorer: entry(() => import('#/framework/screens/WebExplorer')),
  AppCenter: entry(() => import('#/framework/screens/AppCenter')),
  FontSizeSetting: entry(() => import('#/framework/screens/FontSizeSetting')),
  QuillEditor: entry(() => import('#/framework/screens/RichTextEditor')),
  ...JIMRoutes,
};
