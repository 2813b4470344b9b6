/*
 * Shows the chat under a bar of three tabs and keeps the number of unread messages on the first.
 * The count comes from `useUnread` and is handed to the bar through its ref, not as a property.
 */
import { useEffect, useRef } from 'react';
import { MbTabBar, type BarTab } from '#/framework/components/tabs/MbTabBar';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import JIMMine from '#/framework/jim/own/JIMMine';
import JIMContact from '#/framework/jim/people/JIMContact';
import JIMChatRecent from '#/framework/jim/recent/JIMChatRecent';
import { useUnread } from '#/framework/jim/recent/useChats';
import { page } from '#/framework/runtime/page/MbComponent';

const icon = (name: string) => ({ icon: { type: 'ii', name: `${name}-outline` }, activeIcon: { type: 'ii', name } });

/**
 * Names the tab in the list and again in `setBadge`; both must agree for the badge to find its
 * tab.
 */
const talks = 'MbTabBarItem_jKRDhnZr';
const tabs: BarTab[] = [
  { id: talks, title: '消息', ...icon('chatbubble'), page: JIMChatRecent },
  { id: 'MbTabBarItem_o7QPj6c6', title: '联系人', ...icon('people-circle'), page: JIMContact },
  { id: 'MbTabBarItem_ewdsf5f', title: '我的', ...icon('person'), page: JIMMine },
];

/** The chat as an app of its own. */
export default page({
  look: { useSafeArea: false },
  render: () => <Tabs />,
});

function Tabs() {
  const bar = useRef<MbTabBar>(null);
  const unread = useUnread();
  // Runs after the bar is mounted, then whenever the count changes. Zero is passed on as well, so
  // the bar hears that everything is read.
  useEffect(() => bar.current?.setBadge(talks, unread), [unread]);
  return <MbTabBar ref={bar} tabs={tabs} activeTintColor={JIMConfig.ccHighlightedColor} />;
}
