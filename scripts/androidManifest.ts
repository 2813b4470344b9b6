import { AndroidConfig, withAndroidManifest, type ConfigPlugin } from 'expo/config-plugins';

/** What may change in the phone's settings while the app runs. For others Android begins it anew, and what was typed is lost. */
const survived = ['density', 'fontScale', 'fontWeightAdjustment', 'layoutDirection', 'locale'];

/** The app's manifest, where it differs from the toolkit's. */
const plugin: ConfigPlugin = (app) =>
  withAndroidManifest(app, (config) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(config.modResults);
    const usual = activity['android:configChanges']?.split('|') ?? [];
    activity['android:configChanges'] = [...new Set([...usual, ...survived])].join('|');
    return config;
  });

export default plugin;
