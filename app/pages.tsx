import { createElement, useEffect, useState, type ComponentType } from 'react';
import { t } from '#/framework/core/i18n';
import { PublicUtils } from '#/framework/core/values/PublicUtils';
import { PagePlaceholder } from '#/framework/runtime/PagePlaceholder';

/**
 * All pages, found by the files under `pages/`: the file 'APP/ShouYe/view/ShouYe.tsx' is the page 'ShouYe' with the
 * view path 'pelv/APP/ShouYe/view/ShouYe'. A page's code is loaded when it is first opened.
 */
declare const require: {
  context(folder: string, deep: boolean, files: RegExp, mode: 'lazy'): {
    (file: string): Promise<{ default: ComponentType<any> }>;
    keys(): string[];
  };
};

const files = require.context('../pages', true, /\/view\/[^/]+\.tsx$/, 'lazy');

export type PageScreen = ComponentType<any> & {
  /** Loads the page's code ahead of its opening. */
  load(): Promise<void>;
};

export const pages = new Map<string, { screen: PageScreen }>();
const routeNames = new Map<string, string[]>();

for (const file of files.keys()) {
  const viewPath = `pelv/${file.replace(/^\.\//, '').replace(/\.tsx$/, '')}`;
  const name = viewPath.split('/').pop()!;
  const routeName = PublicUtils.parsePagePath(viewPath);
  pages.set(routeName, { screen: pageScreen(file) });
  routeNames.set(name, [...(routeNames.get(name) ?? []), routeName]);
}

/** The route of a page by its bare name; nothing when two modules have a page of that name. */
export function findRouteName(pageName: string) {
  const found = routeNames.get(pageName) ?? [];
  return found.length === 1 ? found[0] : undefined;
}

function pageScreen(file: string): PageScreen {
  let Page: ComponentType<any> | undefined;
  const load = async () => {
    Page ??= (await files(file)).default;
  };

  function Screen(props: any) {
    const [state, setState] = useState<'loading' | 'failed' | 'ready'>(Page ? 'ready' : 'loading');
    useEffect(() => {
      if (state !== 'loading') return;
      let here = true;
      const settle = (next: 'ready' | 'failed') => () => here && setState(next);
      load().then(settle('ready'), settle('failed'));
      return () => void (here = false);
    }, [state]);
    if (state === 'ready') return createElement(Page!, props);
    return <PagePlaceholder failure={state === 'failed' ? t('Page_hintLoadFailed') : undefined} retry={() => setState('loading')} />;
  }
  return Object.assign(Screen, { load });
}
