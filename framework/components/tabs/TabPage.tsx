import { createElement, memo, useEffect, useState, type ComponentType } from 'react';
import type { TabHost } from '#/framework/components/tabs/TabHost';
import { config } from '#/framework/core/config';
import { t } from '#/framework/core/i18n';
import { misnamed } from '#/framework/core/misnamed';
import { useReady } from '#/framework/runtime/navigation/navigation';
import { TabFocus } from '#/framework/runtime/navigation/TabFocus';
import { addTab } from '#/framework/runtime/navigation/tabs';
import { FuncTemplate } from '#/framework/runtime/page/FuncTemplate';
import { PageBoundary } from '#/framework/runtime/page/PageBoundary';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';

/** A tab and what it shows: a page, or the page that the server opens for a func unit. */
export interface Tab {
  /** `navigate(id)` shows the tab from anywhere, and its page is the host page's member of that name. */
  id: string;
  title?: string;
  /** The page's name, route name, view path or class … */
  page?: string | ComponentType<any>;
  /** … or the unit: its func path and itself. */
  func?: string;
  viewItemId?: string;
  /** Further properties for the page. */
  props?: Record<string, any>;
}

interface TabPageProps {
  tab: Tab;
  index: number;
  isShown: boolean;
  host: TabHost<any>;
}

/** Draws a tab's page when it is first shown, and keeps it. */
export const TabPage = memo(function TabPage({ tab, index, isShown, host }: TabPageProps) {
  const { page: hostPage, pName } = host;
  const isReady = useReady();
  const [isDrawn, setDrawn] = useState(isShown);
  if (isShown && !isDrawn) setDrawn(true);

  const [focus] = useState(() => new TabFocus(hostPage.getTopPage().props.navigation, isShown));
  useEffect(() => focus.follow(), []);
  useEffect(() => focus.setShown(isShown), [isShown]);

  const show = () => {
    hostPage.comeForward();
    host.setIndex(index);
  };
  useEffect(() => addTab(tab.id, show), [tab.id, index]);

  const [route] = useState({ name: tab.id, key: tab.id });
  if (!isDrawn) return null;
  const { id, page, func, viewItemId, props } = tab;
  const Page = typeof page === 'string' ? config.getScreen(hostPage.toRouteName(page)) : (page ?? FuncTemplate);
  if (!Page) {
    if (isReady) misnamed(hostPage.name, `no page ${page}, or more than one, for ${id}`);
    return <PagePlaceholder failure={isReady ? t('Page_hintNotFindRouteName', { routeName: page as string }) : undefined} />;
  }
  const screen = createElement(Page, {
    id,
    path: func,
    viewItemId,
    route,
    pName,
    pcId: host.props.id,
    navigation: focus.navigation,
    nodeParent: hostPage,
    rootName: pName === 'MbTabBar' ? hostPage.routeName : undefined,
    ...props,
  });
  return <PageBoundary>{screen}</PageBoundary>;
});
