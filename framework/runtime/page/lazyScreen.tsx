import { useEffect, useState, type ComponentType } from 'react';
import { View } from 'react-native';
import { t } from '#/framework/core/i18n';
import { Colors } from '#/framework/runtime/navigation/cm';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';

export interface Awaited {
  /** The code could not be had. */
  failure?: string;
  retry: () => void;
  isWhole: boolean;
}

const AwaitedPage = (awaited: Awaited) => (
  <View style={{ flex: 1, backgroundColor: Colors.backgroundColor }}>
    <PagePlaceholder {...awaited} />
  </View>
);

/** A screen whose code is loaded when it first opens. `Place` stands there until then: a pale page, unless given. */
export function lazyScreen(load: () => Promise<ComponentType<any>>, Place: ComponentType<Awaited> = AwaitedPage): ComponentType<any> {
  let Loaded: ComponentType<any> | undefined;

  return function Screen(props: any) {
    const [state, setState] = useState<'loading' | 'failed' | 'ready'>(Loaded ? 'ready' : 'loading');
    useEffect(() => {
      if (state !== 'loading') return;
      let here = true;
      const settle = (next: 'ready' | 'failed') => here && setState(next);
      load().then(
        (screen) => {
          Loaded = screen;
          settle('ready');
        },
        (error) => {
          console.warn(error);
          settle('failed');
        },
      );
      return () => void (here = false);
    }, [state]);
    if (state === 'ready' && Loaded) return <Loaded {...props} />;
    const failure = state === 'failed' ? t('Page_hintLoadFailed') : undefined;
    return <Place isWhole={props.pName !== 'MbTabs'} failure={failure} retry={() => setState('loading')} />;
  };
}

export interface Entry {
  screen: ComponentType<any>;
  options?: Record<string, any>;
}

/** A screen for a table of routes, whose code is loaded when it first opens. */
export const entry = (
  load: () => Promise<{ default: ComponentType<any> }>,
  options?: Entry['options'],
  Place?: ComponentType<Awaited>,
): Entry => ({
  screen: lazyScreen(async () => (await load()).default, Place),
  options,
});
