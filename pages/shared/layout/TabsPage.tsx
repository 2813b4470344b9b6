import { accentColor } from '#/app/colors';
import { MbNavigationBar, MbTabs } from '#/framework/components';
import type { Tab } from '#/framework/components/tabs/TabPage';
import { usePage } from '#/framework/runtime/page/holder';
import type { PageWith } from '#/framework/runtime/page/MbComponent';

/** The opener may choose a tab by its place. */
export type Told = { pageType: number };

interface TabsPageProps {
  id: string;
  title: string;
  /** `count` stands behind the tab's title: "未使用(3)". */
  tabs: (Tab & { count?: number })[];
}

/** A page with a title and lists in tabs. */
export function TabsPage({ id, title, tabs }: TabsPageProps) {
  const { pageType = 0 } = usePage<PageWith<{ told: Told }>>().getPushCustomData() ?? {};
  const counted = tabs.map(({ count, ...tab }) => (count === undefined ? tab : { ...tab, title: `${tab.title}(${count})` }));
  return (
    <>
      <MbNavigationBar title={title} />
      <MbTabs id={id} swipeEnabled tintColor={accentColor} initialIndex={pageType} tabs={counted} />
    </>
  );
}
