import { Suspense, use } from 'react';
import { ActivityIndicator, Image, View } from 'react-native';
import { preload } from '#/app/start/preload';
import { Root } from '#/app/start/Root';
import { AppConfig } from '#/framework/core/config';
import { MessageManager } from '#/framework/runtime/MessageManager';
import { errors } from '#/platform/errors';

errors.onUncaught(({ name, message, stack }) => MessageManager.error([name, message, stack].join('\n')));

/** Begins before anything is drawn, and is mostly done by then. */
let isRestored = false;
const restoring = preload().then(() => void (isRestored = true));

export const App = () => (
  <Suspense fallback={<Splash />}>
    <Restored />
  </Suspense>
);

function Restored() {
  if (!isRestored) use(restoring);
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
