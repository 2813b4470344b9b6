/*
 * Shows pages in a scroll view that snaps to one page at a time. The view is measured first,
 * because pages and offsets need its size; only then is the scroll view rendered and moved to the
 * current page. Both `setPage` and the scroll events end in `select`, which reports a page only
 * when it changes.
 */
import { Component, createRef, type ComponentRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';

interface PagerProps {
  pages: ReactNode[];
  orientation?: 'horizontal' | 'vertical';
  initialPage?: number;
  /** When another page takes up most of the view. */
  onPageSelected?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}

/** Pages as large as the view, one at a time. */
export class Pager extends Component<PagerProps, { width: number; height: number }> {
  state = { width: 0, height: 0 };

  private scroll = createRef<ComponentRef<typeof ScrollView>>();
  private index = this.props.initialPage ?? 0;
  /** Where `setPage` is on its way to: the pages passed meanwhile do not count. */
  private target?: number;

  private get isHorizontal() {
    return this.props.orientation !== 'vertical';
  }

  /**
   * The size of one page along the scrolling direction, from which offsets are reckoned.
   */
  private get length() {
    return this.isHorizontal ? this.state.width : this.state.height;
  }

  /**
   * Reports the page at once, before the scrolling ends. Going from page 0 to 3, pages 1 and 2 are
   * ignored until the offset rounds to 3 or the user starts a drag. Before the first layout
   * nothing scrolls, but `measured` later goes to the index kept here.
   */
  setPage(index: number, animated = true) {
    this.target = index;
    this.select(index);
    this.scrollTo(index, animated);
  }

  private scrollTo(index: number, animated: boolean) {
    const offset = index * this.length;
    this.scroll.current?.scrollTo({ [this.isHorizontal ? 'x' : 'y']: offset, animated });
  }

  private select(index: number) {
    if (index === this.index) return;
    // Stored before the callback, so a callback that selects the same page again ends at the check
    // above.
    this.index = index;
    this.props.onPageSelected?.(index);
  }

  /**
   * Rounding changes the page at the halfway point: with pages 400 wide, offset 190 is page 0 and
   * 210 is page 1. Bouncing past either end can give an index without a page, which is ignored.
   */
  private scrolled = (offset: number) => {
    const index = Math.round(offset / this.length);
    if (index === this.target) this.target = undefined;
    if (this.target === undefined && index in this.props.pages) this.select(index);
  };

  private measured = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const { width, height } = layout;
    if (width === this.state.width && height === this.state.height) return;
    // Waits for the render with the new size, since the scroll view may not exist before it. After
    // a resize from 400 to 800, page 2 moves from offset 800 to 1600 without animation.
    this.setState({ width, height }, () => this.scrollTo(this.index, false));
  };

  render() {
    const { pages, style } = this.props;
    const { width, height } = this.state;
    return (
      <View onLayout={this.measured} style={[styles.view, style]}>
        {width > 0 && height > 0 && (
          <ScrollView
            ref={this.scroll}
            horizontal={this.isHorizontal}
            pagingEnabled
            nestedScrollEnabled
            showsHorizontalScrollIndicator={false}
            showsVerticalScrollIndicator={false}
            scrollEventThrottle={16}
            onScrollBeginDrag={() => void (this.target = undefined)}
            onScroll={({ nativeEvent: { contentOffset } }) =>
              this.scrolled(this.isHorizontal ? contentOffset.x : contentOffset.y)
            }
          >
            {pages.map((page, index) => (
              <View key={index} style={{ width, height }}>
                {page}
              </View>
            ))}
          </ScrollView>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({ view: { overflow: 'hidden' } });
