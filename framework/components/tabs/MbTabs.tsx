import { createRef, type ComponentPropsWithRef } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Pager } from '#/framework/components/tabs/Pager';
import { TabHost, type TabHostProps } from '#/framework/components/tabs/TabHost';
import type { Tab } from '#/framework/components/tabs/TabPage';
import { TabStrip, type TabLook } from '#/framework/components/tabs/TabStrip';
import { Icon5, type IconOptions } from '#/framework/runtime/icons/Icon5';
import { Kept } from '#/framework/runtime/layout/Kept';
import { useGround } from '#/framework/runtime/layout/SafeArea';

interface TitledTab extends Tab {
  /** The icon before the title. */
  icon?: Partial<IconOptions>;
  /** The icon while the tab is shown, if it is another one. */
  activeIcon?: Partial<IconOptions>;
}

interface MbTabsProps extends TabHostProps<TitledTab>, TabLook {
  swipeEnabled?: boolean;
  /** Whether the titles are left out. The page then switches with `setIndex`. */
  tabBarHidden?: boolean;
  tabBarStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

/** Pages under a strip of their titles. */
export class MbTabs extends TabHost<MbTabsProps> {
  readonly pName = 'MbTabs';

  private pager = createRef<Pager>();

  setIndex(index: number) {
    // The pager reports the page that it turns to.
    if (this.pager.current && index in this.props.tabs) this.pager.current.setPage(index);
    else super.setIndex(index);
  }

  render() {
    const { tabs, swipeEnabled, tabBarHidden, tabBarStyle, style } = this.props;
    const { tintColor, normalColor, tabStyle, titleStyle, indicatorStyle } = this.props;
    const { index } = this.state;
    const iconOf = (position: number) => (position === index && tabs[position].activeIcon) || tabs[position].icon;
    const pages = tabs.map(this.renderPage);
    return (
      <View style={[styles.fill, style]}>
        {!tabBarHidden && (
          <TabStrip
            titles={tabs.map(({ title = '' }) => title)}
            index={index}
            onSelect={(chosen) => this.setIndex(chosen)}
            {...{ tintColor, normalColor, tabStyle, titleStyle, indicatorStyle }}
            before={(position, color) => iconOf(position) && <Icon5 size={16} {...iconOf(position)} color={color} />}
            after={(position) => this.renderBadge(tabs[position])}
            style={tabBarStyle}
          />
        )}
        {swipeEnabled ? (
          <DeepPager ref={this.pager} pages={pages} initialPage={index} onPageSelected={this.select} />
        ) : (
          <View style={styles.fill}>
            {pages.map((page, position) => (
              <Kept key={page.key} hidden={position !== index} style={StyleSheet.absoluteFill}>
                {page}
              </Kept>
            ))}
          </View>
        )}
      </View>
    );
  }
}

/** A pager that reaches down to the edge of the screen, as its pages' feet do. Otherwise it would cut those off. */
function DeepPager({ pages, ...rest }: ComponentPropsWithRef<typeof Pager>) {
  const ground = useGround();
  const place = [styles.fill, { paddingBottom: ground }];
  const placed = pages.map((page, index) => (
    <View key={index} style={place}>
      {page}
    </View>
  ));
  return <Pager {...rest} pages={placed} style={[styles.fill, { marginBottom: -ground }]} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
