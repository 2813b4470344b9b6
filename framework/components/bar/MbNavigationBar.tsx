import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MbNavBarButtonItem, runItem, type BarItem } from '#/framework/components/bar/MbNavBarButtonItem';
import { showMenu } from '#/framework/components/picker/showMenu';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { gradientStyle, type GradientProps } from '#/framework/runtime/layout/boxStyle';
import { Words } from '#/framework/runtime/layout/Words';
import { Colors } from '#/framework/runtime/navigation/cm';
import { goBack } from '#/framework/runtime/navigation/navigation';
import { attend } from '#/framework/runtime/overlays/Alert5';
import { Control } from '#/framework/runtime/page/Control';

interface MbNavigationBarProps extends GradientProps {
  title?: string;
  /** Takes the place of the title. A function gets the bar's text colour. */
  titleView?: ReactNode | ((look: { tintColor: string }) => ReactNode);
  /** Whether the back arrow stands at the left. Other items there take its place. */
  showBack?: boolean;
  leftItems?: BarItem[];
  /** The buttons at the right. Two fit; of more, all but the last go into a menu. */
  rightItems?: BarItem[];
  /** Whether all right items go into the menu … */
  showRightItemPullDown?: boolean;
  /** … and with them the left ones when they are more than two. */
  allPullDown?: boolean;
  textColor?: string;
  /** The bar's colour. By default it has the theme's. */
  backgroundColor?: string;
  showBottomLine?: boolean;
  bottomLineColor?: string;
}

interface BarState {
  title?: string;
  rightItems?: BarItem[];
  isHidden?: boolean;
}

const themed = () => DefaultTheme.MbNavigationBar ?? {};

/** The head of a page, from the top of the screen. */
export class MbNavigationBar extends Control<MbNavigationBarProps, BarState> {
  state: BarState = {};

  /** Shows another title. An empty one brings back the bar's own. */
  setTitle(title?: string) {
    this.setState({ title });
  }

  setRightItems(rightItems: BarItem[]) {
    this.setState({ rightItems });
  }

  hide() {
    this.setState({ isHidden: true });
  }

  show() {
    this.setState({ isHidden: false });
  }

  private get ink() {
    const { textColor, backgroundColor } = this.props;
    const { titleStyle, titleColor = 'white' } = themed();
    return textColor || (backgroundColor ? '#222' : (titleStyle?.color ?? titleColor));
  }

  /** The bar's own colours, else those of the theme, unless it has one plain colour. */
  private get gradient(): GradientProps {
    const { linearGradient } = themed();
    const { colors, backgroundColor } = this.props;
    return !colors && !backgroundColor && linearGradient?.enabled ? linearGradient : this.props;
  }

  /** A page of a workflow shows how far its order has come. */
  private get rightItems(): BarItem[] {
    const { rightItems = this.props.rightItems ?? [] } = this.state;
    const items = rightItems.filter(({ isHidden }) => !isHidden);
    const order = this.page?.flow.order;
    if (!order) return items;
    const onPress = () => this.page.navigate('OrderTraceInfo', { order });
    return [...items, { title: t('Flow_monitoring'), icon: { type: 'mci', name: 'dots-vertical' }, onPress }];
  }

  private get leftItems(): BarItem[] {
    const { leftItems, showBack = !leftItems } = this.props;
    if (showBack) return [{ title: '返回', icon: { systemIcon: 'back' }, onPress: goBack }];
    return (leftItems ?? []).filter(({ isHidden }) => !isHidden);
  }

  private folded(items: BarItem[], side: 'left' | 'right'): BarItem[] {
    const { allPullDown, showRightItemPullDown } = this.props;
    const isFull = items.length > 2;
    const hidesAll = allPullDown || (side === 'right' && showRightItemPullDown);
    if (!isFull && !(hidesAll && side === 'right' && items.length)) return items;
    const place = side === 'left' ? { left: 10 } : { right: hidesAll ? 10 : 55 };
    const openMenu = () => showMenu({ top: 44, ...place }, items, (item) => attend(() => runItem(this, item)));
    const more = { title: '更多', icon: { type: 'entypo', name: 'dots-three-horizontal' }, onPress: openMenu };
    return hidesAll ? [more] : [more, items.at(-1)!];
  }

  private renderItem = ({ isHidden, ...item }: BarItem, index: number) => (
    <MbNavBarButtonItem key={item.id ?? index} {...item} color={item.color ?? this.ink} />
  );

  render() {
    if (this.state.isHidden) return null;
    const { title, titleView, showBottomLine, bottomLineColor = Colors.lineColor } = this.props;
    const { containerStyle, titleStyle, backgroundColor: plain } = themed();
    const { backgroundColor = containerStyle?.backgroundColor ?? plain } = this.props;
    const leftItems = this.folded(this.leftItems, 'left');
    const rightItems = this.folded(this.rightItems, 'right');
    const inset = 8 + Math.max(widthOf(leftItems), widthOf(rightItems));
    return (
      <Ground
        style={[
          containerStyle,
          { backgroundColor },
          gradientStyle(this.gradient),
          showBottomLine && [styles.line, { borderBottomColor: bottomLineColor }],
        ]}
      >
        <View style={[styles.middle, { marginHorizontal: inset }]}>
          {(typeof titleView === 'function' ? titleView({ tintColor: this.ink }) : titleView) ?? (
            <Words
              accessibilityRole="header"
              size="medium"
              color={this.ink}
              strong
              numberOfLines={2}
              style={[styles.title, titleStyle, { color: this.ink }]}
            >
              {this.state.title || title}
            </Words>
          )}
        </View>
        <View style={[styles.side, styles.left]}>{leftItems.map(this.renderItem)}</View>
        <View style={[styles.side, styles.right]}>{rightItems.map(this.renderItem)}</View>
      </Ground>
    );
  }
}

/** Digits, brackets and Latin letters are half as wide as the others. */
const signsIn = (title: string) => title.length - (title.match(/[ -~]/g)?.length ?? 0) / 2;

/** The room that the buttons on one side take. The title stays clear of them, and in the middle. */
const widthOf = (items: BarItem[]) =>
  items.reduce((sum, { icon, title = '' }) => sum + Math.max(44, icon ? 0 : 16 + signsIn(title) * DefaultTheme.grown(14)), 0);

function Ground({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[style, { paddingTop: top }]}>
      <View style={styles.row}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, justifyContent: 'center' },
  line: { borderBottomWidth: StyleSheet.hairlineWidth },
  side: { position: 'absolute', top: 0, bottom: 0, flexDirection: 'row', alignItems: 'center', pointerEvents: 'box-none' },
  left: { left: 4 },
  right: { right: 4 },
  middle: { alignItems: 'center' },
  title: { textAlign: 'center' },
});
