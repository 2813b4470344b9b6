/*
 * Draws the head of a page: items at the left, a centred title and items at the right, below the
 * safe area. On each render the getters work out which items are visible, `folded` shortens the
 * right side to two buttons at most, and the title's margins follow from what is left. Presses on
 * buttons and choices from the menu both end in `press`, which decides what an item does.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isNewPress } from '#/framework/components/press';
import { PressArea } from '#/framework/components/PressArea';
import { showMenu } from '#/framework/components/showMenu';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { alertFailure } from '#/framework/runtime/Alert5';
import { gradientStyle, type GradientProps } from '#/framework/runtime/boxStyle';
import { Colors } from '#/framework/runtime/cm';
import { Control } from '#/framework/runtime/Control';
import { Icon5, type IconOptions } from '#/framework/runtime/Icon5';
import { goBack } from '#/framework/runtime/navigation';

/** A button of the bar: its icon, else its title. A press fires a push node, or runs the handler 'onPress_<id>'. */
interface BarItem {
  id?: string;
  title?: string;
  icon?: Partial<IconOptions>;
  color?: string;
  isHidden?: boolean;
  push?: string;
  onPress?: () => void;
}

interface MbNavigationBarProps extends GradientProps {
  title?: string;
  /** In place of the title. */
  titleView?: ReactNode;
  /** The way back stands at the left unless other items do. */
  showBack?: boolean;
  leftItems?: BarItem[];
  /** Two fit; of more, all but the last go into a menu. */
  rightItems?: BarItem[];
  /** All right items go into the menu. */
  allPullDown?: boolean;
  textColor?: string;
  /** Without one the bar has the theme's colours. */
  backgroundColor?: string;
  showBottomLine?: boolean;
}

/** The head of a page, from the top of the screen. */
export class MbNavigationBar extends Control<MbNavigationBarProps, { title?: string }> {
  state: { title?: string } = {};

  /** An empty title brings back the bar's own. */
  setTitle(title?: string) {
    this.setState({ title });
  }

  /**
   * A bar with its own background gets dark text, since the theme's title colour belongs to the
   * theme's background. An explicit `textColor` wins over both; an empty one counts as none.
   */
  private get ink() {
    const { textColor, backgroundColor } = this.props;
    return textColor || (backgroundColor ? '#222' : (DefaultTheme.MbNavigationBar?.titleColor ?? 'white'));
  }

  /** A page of a workflow shows how far its order has come. */
  private get rightItems(): BarItem[] {
    // Hidden items go first, so that `folded` counts only what would be seen.
    const items = (this.props.rightItems ?? []).filter(({ isHidden }) => !isHidden);
    const order = this.page?.getParams()?.flow?.order;
    if (!order) return items;
    const onPress = () => this.page.navigate('OrderTraceInfo', { order });
    // The workflow button comes last, so it is the one that stays outside the menu when the items
    // are folded without `allPullDown`.
    return [...items, { title: t('Flow_monitoring'), icon: { type: 'mci', name: 'dots-vertical' }, onPress }];
  }

  private get leftItems(): BarItem[] {
    // The default depends on whether `leftItems` was passed at all: an empty list already removes
    // the arrow. An explicit `showBack` shows the arrow alone and leaves `leftItems` out.
    const { leftItems, showBack = !leftItems } = this.props;
    if (showBack) return [{ title: '返回', icon: { systemIcon: 'back' }, onPress: goBack }];
    return (leftItems ?? []).filter(({ isHidden }) => !isHidden);
  }

  /**
   * Leaves up to two items as they are. With four items a, b, c and d the bar shows the menu
   * button and d, and the menu is handed all four. With `allPullDown` even a single item is
   * replaced by the menu button. An empty list stays empty, so no menu button appears without
   * items.
   */
  private folded(items: BarItem[]): BarItem[] {
    const { allPullDown } = this.props;
    if (!items.length || (!allPullDown && items.length <= 2)) return items;
    // The menu is set further from the right edge when the last item stands between its button and
    // that edge.
    const openMenu = () => showMenu({ top: 44, right: allPullDown ? 10 : 55 }, items, (item) => this.press(item));
    const more = { title: '更多', icon: { type: 'entypo', name: 'dots-three-horizontal' }, onPress: openMenu };
    return allPullDown ? [more] : [more, items.at(-1)!];
  }

  /**
   * The first of `onPress`, `push` and `id` that is present wins; an item with none of them does
   * nothing. The handler's name takes only the last eight characters of the id: 'item_12345678'
   * calls 'onPress_12345678'.
   */
  private press({ id, push, onPress }: BarItem) {
    if (onPress) onPress();
    else if (push) this.page[push].push().catch(alertFailure);
    else if (id) this.holder?.callEventFunc(`onPress_${id.slice(-8)}`);
  }

  /**
   * An arrow field, because `map` receives it without its `this`. An icon may set its own size,
   * but its colour is overridden by the item's, else the bar's.
   */
  private renderItem = (item: BarItem, index: number) => {
    const { title, icon, color = this.ink } = item;
    return (
      <PressArea
        key={item.id ?? index}
        accessibilityLabel={title}
        onPress={() => isNewPress(this) && this.press(item)}
        style={styles.item}
      >
        {icon ? (
          <Icon5 size={22} {...icon} color={color} />
        ) : (
          <Text allowFontScaling={false} numberOfLines={1} style={{ color, fontSize: 14 }}>
            {title}
          </Text>
        )}
      </PressArea>
    );
  };

  render() {
    const { title, titleView, showBottomLine } = this.props;
    const { backgroundColor = DefaultTheme.MbNavigationBar?.backgroundColor } = this.props;
    const { leftItems } = this;
    const rightItems = this.folded(this.rightItems);
    // Both margins are equal, which keeps the title in the middle of the screen. They follow the
    // fuller side at 44 per button, for two buttons at most: one item left and two right give 8 +
    // 88 = 96 on each side, no items give 8.
    const inset = 8 + 44 * Math.min(Math.max(leftItems.length, rightItems.length), 2);
    return (
      <Ground style={[{ backgroundColor }, gradientStyle(this.props), showBottomLine && styles.line]}>
        <View style={[styles.middle, { left: inset, right: inset }]}>
          {titleView ?? (
            <Text
              accessibilityRole="header"
              allowFontScaling={false}
              numberOfLines={2}
              style={[styles.title, { color: this.ink }]}
            >
              {this.state.title || title}
            </Text>
          )}
        </View>
        <View style={styles.side}>{leftItems.map(this.renderItem)}</View>
        <View style={styles.side}>{rightItems.map(this.renderItem)}</View>
      </Ground>
    );
  }
}

/**
 * A function component, since the insets come from a hook and a class cannot call one. The inset
 * is padding inside the coloured view, so the background reaches the top of the screen while the
 * row starts below it.
 */
function Ground({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[style, { paddingTop: top }]}>
      <View style={styles.row}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', height: 44, paddingHorizontal: 4 },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Colors.lineColor },
  side: { flexDirection: 'row', pointerEvents: 'box-none' },
  item: { minWidth: 44, height: 44, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
  middle: { position: 'absolute', top: 0, bottom: 0, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 16, lineHeight: 20, fontWeight: 'bold', textAlign: 'center' },
});
