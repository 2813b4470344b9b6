import type { ComponentProps, ReactNode } from 'react';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { MbSearchBar } from '#/framework/components/bar/MbSearchBar';
import { MbListView, type MbListViewProps } from '#/framework/components/list/MbListView';
import { MbText } from '#/framework/components/text/MbText';
import { t } from '#/framework/core/i18n';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

interface NavList {
  nav?: ComponentProps<typeof MbNavigationBar>;
  /** The page knows the list as `listView`. */
  list: Partial<MbListViewProps>;
  renderTopContent?: (this: MbComponent) => ReactNode;
  renderBottomContent?: (this: MbComponent) => ReactNode;
}

interface NavSearchList extends Omit<NavList, 'renderTopContent'> {
  search: Omit<ComponentProps<typeof MbSearchBar>, 'id' | 'dataset'>;
}

/** Draws the rows until the page says how. */
const numbered: MbListViewProps['item'] = (_row, { index }) => (
  <MbText style={{ padding: 16 }}>{`${index + 1}, this is item`}</MbText>
);

/**
 * Draws a page that is a list under a title:
 * `page({ datasets, render: NavListView({ nav: { title: '订单' }, list: { dataset: 'MbDataSet_x', item: OrderRow } }) })`.
 */
export const NavListView = ({ nav, list, renderTopContent, renderBottomContent }: NavList) =>
  function render(this: MbComponent) {
    return (
      <>
        <MbNavigationBar title={t('MbNavigationBar_defaultTitle')} {...nav} />
        {renderTopContent?.call(this)}
        <MbListView id="listView" refreshable pagination item={numbered} {...list} />
        {renderBottomContent?.call(this)}
      </>
    );
  };

/** The same with a search over the list. */
export const NavSearchListView = ({ nav, search, list, renderBottomContent }: NavSearchList) =>
  NavListView({
    nav: { title: 'search listView', ...nav },
    list,
    renderTopContent: () => <MbSearchBar id="searchBar" dataset={list.dataset!} {...search} />,
    renderBottomContent,
  });
