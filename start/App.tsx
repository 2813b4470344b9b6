import { startTransition, useEffect, useState } from 'react';
import { ActivityIndicator, Appearance, Image } from 'react-native';
import { preload } from '#/start/preload';
import { Root } from '#/start/Root';
import { AppConfig } from '#/framework/core/config';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import '#/platform/doubleTaps';
import { errors } from '#/platform/errors';

errors.onUncaught(({ name, message, stack }) => MessageManager.error([name, message, stack].join('\n')));

// The phone's own dialogs and fields stay light by night, like the app around them. Browsers have no such switch.
Appearance.setColorScheme?.('light');

const preloading = preload();

/**
 * Waits for the preloading without suspending: what React suspends, it shows a third of a second later. As a transition, the
 * first screen is drawn bit by bit.
 */
export function App() {
  const [isReady, setReady] = useState(false);
  useEffect(() => void preloading.then(() => startTransition(() => setReady(true))), []);
  if (isReady) return <Root />;
  if (AppConfig.splash) return <Image source={AppConfig.splash} resizeMode="cover" style={{ flex: 1 }} />;
  return <ActivityIndicator size="small" color="#bbb" style={{ flex: 1 }} />;
}
