/*
 * Starts the preloading as soon as the module is evaluated, shows the splash, if one is set, while
 * that runs, and then draws Root.
 */
import { Suspense, use } from 'react';
import { Image } from 'react-native';
import { preload } from '#/app/start/preload';
import { Root } from '#/app/start/Root';
import { AppConfig } from '#/framework/core/config';
import { MessageManager } from '#/framework/runtime/MessageManager';
import '#/platform/doubleTaps';
import { errors } from '#/platform/errors';

errors.onUncaught(({ name, message, stack }) => MessageManager.error([name, message, stack].join('\n')));

/**
 * Made once, outside the components: `use` needs the same promise at every render, and a fresh one
 * each time would suspend again.
 */
const preloading = preload();

export const App = () => (
  <Suspense fallback={AppConfig.splash && <Image source={AppConfig.splash} resizeMode="cover" style={{ flex: 1 }} />}>
    <Preloaded />
  </Suspense>
);

const Preloaded = () => <Root routes={use(preloading)} />;
