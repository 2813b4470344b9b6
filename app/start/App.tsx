import { Suspense, use } from 'react';
import { ActivityIndicator, Image, View } from 'react-native';
import { preload } from '#/app/start/preload';
import { Root } from '#/app/start/Root';
import { AppConfig } from '#/framework/core/config';
import { MessageManager } from '#/framework/runtime/MessageManager';
import { errors } from '#/platform/errors';

errors.onUncaught(({ name, message, stack }) => MessageManager.error([name, message, stack].join('\n')));

/** Begins before anything is drawn, and is done by then unless the phone is slow to tell. */
const restored = preload();

export const App = () => (
  <Suspense fallback={<Splash />}>
    <Restored />
  </Suspense>
);

function Restored() {
  use(restored);
  return <Root />;
}

const Splash = () =>
  AppConfig.splash ? (
    <Image source={AppConfig.splash} resizeMode="cover" style={{ flex: 1 }} />
  ) : (
    <View style={{ flex: 1, justifyContent: 'center' }}>
      <ActivityIndicator size="small" color="grey" />
    </View>
  );
