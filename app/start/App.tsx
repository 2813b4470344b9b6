import { useEffect, useState, type ComponentType } from 'react';
import { ActivityIndicator, Image, View } from 'react-native';
import { preload } from '#/app/start/preload';
import { AppConfig } from '#/framework/core/config';
import { globals } from '#/framework/core/globals';
import { device } from '#/platform/device';
import { errors } from '#/platform/errors';

const { width, height } = device.window();
Object.assign(globals, { gWidth: width, gHeight: height, systemInfo: { statusBarHeight: device.statusBarHeight } });

errors.onUncaught(async ({ name, message, stack }) => {
  // Loaded alone: the framework may be what failed.
  const { MessageManager } = await import('#/framework/runtime/MessageManager');
  MessageManager.error([name, message, stack].join('\n'));
});

/** Restores what the last run left, then loads the framework: its sign-in state starts with the restored token. */
export function App() {
  const [Root, setRoot] = useState<ComponentType>();
  useEffect(() => {
    preload()
      .then(() => import('#/app/start/Root'))
      .then(({ Root }) => setRoot(() => Root));
  }, []);
  if (Root) return <Root />;
  return AppConfig.splash ? (
    <Image source={AppConfig.splash} resizeMode="cover" style={{ flex: 1 }} />
  ) : (
    <View style={{ flex: 1, justifyContent: 'center' }}>
      <ActivityIndicator size="small" color="grey" />
    </View>
  );
}
