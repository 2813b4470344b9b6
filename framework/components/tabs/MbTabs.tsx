import { createRef } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Pager } from '#/framework/components/tabs/Pager';
import { TabHost, type TabHostProps } from '#/framework/components/tabs/TabHost';
import type { Tab } from '#/framework/components/tabs/TabPage';
import { TabStrip } from '#/framework/components/tabs/TabStrip';
import { Icon5, type IconOptions } from '#/framework/runtime/icons/Icon5';
import { Kept } from '#/framework/runtime/layout/Kept';

interface TitledTab extends Tab {
  /** Before the title. */
  icon?: Partial<IconOptions>;
}

interface MbTabsProps extends TabHostProps<TitledTab> {
  swipeEnabled?: boolean;
  /** Without the titles: the page switches with `setIndex`. */
  tabBarHidden?: boolean;
  /** Of the chosen title and its bar. */
  tintColor?: string;
  normalColor?: string;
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
    const { tabs, swipeEnabled, tabBarHidden, tintColor, normalColor, tabBarStyle, style } = this.props;
    const { index } = this.state;
    const pages = tabs.map(this.renderPage);
    return (
      <View style={[styles.fill, style]}>
        {!tabBarHidden && (
          <TabStrip
            titles={tabs.map(({ title = '' }) => title)}
            index={index}
            onSelect={(chosen) => this.setIndex(chosen)}
            tintColor={tintColor}
            normalColor={normalColor}
            before={(position, color) => tabs[position].icon && <Icon5 size={16} {...tabs[position].icon} color={color} />}
            after={(position) => this.renderBadge(tabs[position])}
            style={tabBarStyle}
          />
        )}
        {swipeEnabled ? (
          <Pager ref={this.pager} pages={pages} initialPage={index} onPageSelected={this.select} style={styles.fill} />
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

const styles = StyleSheet.create({ fill: { flex: 1 } });
