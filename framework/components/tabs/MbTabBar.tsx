/*
 * Shows one page at a time above a bar of buttons, while the pages of the other tabs stay rendered
 * but hidden. The index lives in `TabHost`, and both a press on a button and the back button
 * change it through `setIndex`. Whether a tab has a button is a separate matter, settled by
 * `hasButton` from what was set at run time and the tab's own `show`. A tab without a button keeps
 * its page and its position.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PressArea } from '#/framework/components/button/PressArea';
import { Picture, type PictureSource } from '#/framework/components/picture/Picture';
import { TabHost, type TabHostProps } from '#/framework/components/tabs/TabHost';
import type { Tab } from '#/framework/components/tabs/TabPage';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Icon5, type IconOptions } from '#/framework/runtime/icons/Icon5';
import { Kept } from '#/framework/runtime/layout/Kept';
import { AboveKeyboard, InSafeArea } from '#/framework/runtime/layout/SafeArea';
import { Words } from '#/framework/runtime/layout/Words';
import { Colors } from '#/framework/runtime/navigation/cm';
import { onBackButton } from '#/platform/backButton';

/**
 * `picture` wins over `image`, and `image` over the icons. With `picture` the title is only read
 * out by screen readers, and no badge is drawn.
 */
export interface BarTab extends Tab {
  icon?: Partial<IconOptions>;
  /** The icon while the tab is shown, if it is another one. */
  activeIcon?: Partial<IconOptions>;
  /** A picture in place of the icons. */
  image?: PictureSource;
  /**
   * Used only while the tab is shown. Without an `image` beside it, the tab falls back to its icon
   * at other times.
   */
  activeImage?: PictureSource;
  /** A picture that stands out above the bar, in place of icon and title. */
  picture?: PictureSource;
  /** Whether the tab has a button at first. */
  show?: () => boolean;
}

interface MbTabBarProps extends TabHostProps<BarTab> {
  activeTintColor?: string;
  inactiveTintColor?: string;
  /**
   * Applied after the bar's own style, so a `paddingBottom` given here replaces the room left for
   * the bottom inset.
   */
  tabBarStyle?: StyleProp<ViewStyle>;
  /** Runs once the bar is there. */
  afterload?: (bar: MbTabBar) => void;
}

/** Whole pages over a bar at the bottom of the screen. Its own page takes up all of that: `look: { useSafeArea: false }`. */
export class MbTabBar extends TabHost<MbTabBarProps> {
  readonly pName = 'MbTabBar';

  /** For each tab of which the page has said it, whether it has a button. */
  private shown: Record<string, boolean> = {};
  /**
   * Held from mount to unmount, so that the listener does not outlive the bar.
   */
  private backButton?: { remove(): void };

  componentDidMount() {
    super.componentDidMount();
    this.backButton = onBackButton(() => {
      // Goes back to the nearest earlier tab that has a button, not to the one shown last. From
      // index 2 with tab 1 hidden it finds 0; from index 0 the slice is empty and gives -1, so the
      // press is not taken.
      const before = this.props.tabs.slice(0, this.state.index).findLastIndex(this.hasButton);
      // The focus check leaves the press alone while another screen has the focus.
      const isTaken = before >= 0 && this.page.getTopPage().props.navigation.isFocused();
      if (isTaken) this.setIndex(before);
      return isTaken;
    });
    this.fire('afterload', this);
  }

  componentWillUnmount() {
    this.backButton?.remove();
    super.componentWillUnmount();
  }

  /**
   * A value set at run time comes first, then `show`, then true. `??` lets a stored false stand,
   * where `||` would go on to `show`. It is an arrow function because `findLastIndex` gets it
   * without its `this`.
   */
  private hasButton = ({ id, show }: BarTab) => this.shown[id] ?? show?.() ?? true;

  /**
   * `shown` is a plain field, so the bar has to be redrawn by hand. Hiding the current tab's
   * button leaves its page on view, since the index does not change.
   */
  showTabBarItem(id: string, isShown = true) {
    this.shown[id] = isShown;
    this.forceUpdate();
  }

  hideTabBarItem(id: string) {
    this.showTabBarItem(id, false);
  }

  /**
   * Buttons are left out inside the `map`, so `position` still counts all tabs and fits both
   * `setIndex` and the pages.
   */
  render() {
    const { tabs, activeTintColor = DefaultTheme.themeColor, inactiveTintColor = '#666', tabBarStyle } = this.props;
    const { index } = this.state;
    return (
      <View style={styles.fill}>
        <InSafeArea>
          <AboveKeyboard>
            {tabs.map((tab, position) => (
              <Kept key={tab.id} hidden={position !== index} style={StyleSheet.absoluteFill}>
                {this.renderPage(tab, position)}
              </Kept>
            ))}
          </AboveKeyboard>
        </InSafeArea>
        <Bar style={tabBarStyle}>
          {tabs.map(
            (tab, position) =>
              this.hasButton(tab) && (
                <PressArea
                  key={tab.id}
                  accessibilityRole="tab"
                  accessibilityLabel={tab.picture ? tab.title : undefined}
                  aria-selected={position === index}
                  onPress={() => this.setIndex(position)}
                  style={[styles.tab, !!tab.picture && styles.raised]}
                >
                  {tab.picture ? (
                    <Raised picture={tab.picture} />
                  ) : (
                    <Labelled
                      {...tab}
                      icon={(position === index && tab.activeIcon) || tab.icon}
                      image={(position === index && tab.activeImage) || tab.image}
                      color={position === index ? activeTintColor : inactiveTintColor}
                      badge={this.renderBadge(tab, true)}
                    />
                  )}
                </PressArea>
              ),
          )}
        </Bar>
      </View>
    );
  }
}

/**
 * Pads its foot by the bottom inset, so the white ground reaches the screen's edge while the
 * buttons stay above the inset.
 */
function Bar({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View accessibilityRole="tablist" style={[styles.bar, { paddingBottom: bottom }, style]}>
      {children}
    </View>
  );
}

type LabelledProps = Pick<BarTab, 'icon' | 'image' | 'title'> & { color: string; badge: ReactNode };

/**
 * `size` stands before the spread and `color` after it: an icon may bring its own size, but its
 * colour is always the bar's tint.
 */
const Labelled = ({ icon, image, title, color, badge }: LabelledProps) => (
  <>
    <View>
      {image ? (
        <View style={styles.image}>
          <Picture source={image} resizeMode="contain" />
        </View>
      ) : (
        <Icon5 size={20} {...icon} color={color} />
      )}
      {badge}
    </View>
    <Words size="small" color={color} numberOfLines={1}>
      {title}
    </Words>
  </>
);

/**
 * The foot is drawn before the picture so that it lies behind it. The arch is 62 high with margins
 * of -14 and 2, so it takes up 50 in the bar, the `minHeight` of a tab, and rises 14 above it.
 */
const Raised = ({ picture }: { picture: PictureSource }) => (
  <View style={styles.arch}>
    <View style={styles.archFoot} />
    <View style={styles.picture}>
      <Picture source={picture} resizeMode="contain" />
    </View>
  </View>
);

/**
 * `archFoot` starts at 14 because the arch rises that far above the bar; its -1 offsets reach over
 * the arch's hairline border. Change these together with the arch's size and margins.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.lineColor,
    backgroundColor: 'white',
  },
  tab: { flex: 1, minHeight: 50, alignItems: 'center', justifyContent: 'center', gap: 2 },
  // The raised button's place in the bar is as high as the others'; the rest of it lies over the page.
  raised: { justifyContent: 'flex-start' },
  image: { width: 24, height: 24 },
  arch: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 62,
    height: 62,
    marginTop: -14,
    marginBottom: 2,
    borderRadius: 31,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.lineColor,
    backgroundColor: 'white',
  },
  // This covers the arch's line where the bar begins.
  archFoot: { position: 'absolute', top: 14, left: -1, right: -1, bottom: -1, backgroundColor: 'white' },
  picture: { width: 50, height: 50 },
});
