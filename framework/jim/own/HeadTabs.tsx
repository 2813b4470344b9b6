import { useRef, useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { MbTabs } from '#/framework/components/tabs/MbTabs';
import { TabStrip } from '#/framework/components/tabs/TabStrip';
import { MbBadge } from '#/framework/components/text/MbBadge';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { useUnread } from '#/framework/jim/recent/useChats';

interface HeadTabsProps extends Pick<ComponentProps<typeof MbTabs>, 'id' | 'tabs'> {
  rightItems?: ComponentProps<typeof MbNavigationBar>['rightItems'];
}

/** Pages with their titles in the head. The first page has the chats, and its title the number of unread messages. */
export function HeadTabs({ id, tabs, rightItems }: HeadTabsProps) {
  const pages = useRef<MbTabs>(null);
  const [index, setIndex] = useState(0);
  const unread = useUnread();
  return (
    <>
      <MbNavigationBar
        rightItems={rightItems}
        titleView={
          <View style={styles.titles}>
            <TabStrip
              titles={tabs.map(({ title = '' }) => title)}
              index={index}
              onSelect={(chosen) => pages.current?.setIndex(chosen)}
              tintColor={JIMConfig.ccHighlightedColor}
              after={(position) => !position && !!unread && <MbBadge value={unread} />}
            />
          </View>
        }
      />
      {/* The pages turn with a tap on a title alone: a swipe moves a row of the list. */}
      <MbTabs ref={pages} id={id} tabBarHidden tabs={tabs} pageChanged={setIndex} />
    </>
  );
}

const styles = StyleSheet.create({ titles: { width: 200 } });
