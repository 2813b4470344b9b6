import { Component, createRef, type ComponentRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';
import { comesLate, measurable } from '#/framework/components/list/Scroll';
import { Kept } from '#/framework/runtime/layout/Kept';

interface PagerProps {
  pages: ReactNode[];
  orientation?: 'horizontal' | 'vertical';
  initialPage?: number;
  /** The pages' content for screen readers. With it the keyboard can get to pages in which nothing can be pressed. */
  accessibilityLabel?: string;
  /** Runs when another page takes up most of the view. */
  onPageSelected?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}

interface PagerState {
  width: number;
  height: number;
  /** The pages in sight: two while one takes the other's place. */
  first: number;
  last: number;
}

/** Pages as large as the view, one at a time. */
export class Pager extends Component<PagerProps, PagerState> {
  state = { width: 0, height: 0, first: this.props.initialPage ?? 0, last: this.props.initialPage ?? 0 };

  private scroll = createRef<ComponentRef<typeof ScrollView>>();
  private index = this.props.initialPage ?? 0;
  /** The page to which `setPage` leads, until the member moves the pages himself. Pages passed on the way do not count. */
  private target?: number;
  private rest?: ReturnType<typeof setTimeout>;
  /** The offset at which a phone's view begins. Otherwise it would show the first page until it has scrolled. */
  private start?: { x: number; y: number };

  componentWillUnmount() {
    clearTimeout(this.rest);
  }

  private get isHorizontal() {
    return this.props.orientation !== 'vertical';
  }

  private get length() {
    return this.isHorizontal ? this.state.width : this.state.height;
  }

  setPage(index: number, animated = true) {
    this.target = index;
    this.select(index);
    this.scrollTo(index, animated);
    this.settleAfter(300);
  }

  private scrollTo(index: number, animated: boolean) {
    const offset = index * this.length;
    this.scroll.current?.scrollTo({ [this.isHorizontal ? 'x' : 'y']: offset, animated });
  }

  private select(index: number) {
    if (index === this.index) return;
    this.index = index;
    this.props.onPageSelected?.(index);
  }

  private scrolled = (offset: number) => {
    const place = offset / this.length;
    const index = Math.round(place);
    const isThere = Math.abs(place - index) < 0.01;
    const [first, last] = isThere ? [index, index] : [Math.floor(place), Math.ceil(place)];
    if (first !== this.state.first || last !== this.state.last) this.setState({ first, last });
    if (this.target === undefined && index in this.props.pages) this.select(index);
    if (this.target !== undefined) this.settleAfter(100);
  };

  /** The page at which the view stands, undefined while it is hidden. Measured, since busy browsers report late. */
  private get place() {
    const { current: scroll } = this.scroll;
    const [view, pages] = [scroll?.getNativeScrollRef(), scroll?.getInnerViewRef()].map(
      (part) => part && measurable(part).getBoundingClientRect(),
    );
    if (!view?.width || !pages) return undefined;
    return (this.isHorizontal ? view.left - pages.left : view.top - pages.top) / this.length;
  }

  /**
   * Nothing has moved for a moment. A movement that had just begun when another page was asked for can go on to its end,
   * and a busy browser can return to the page before when it lays the pages out: then this one is asked for again.
   */
  private settle = () => {
    const { target, place } = this;
    if (target === undefined || place === undefined || !(target in this.props.pages)) return;
    if (Math.abs(place - target) < 0.01) return this.setState({ first: target, last: target });
    this.scrollTo(target, true);
    this.settleAfter(100);
  };

  private settleAfter(pause: number) {
    clearTimeout(this.rest);
    this.rest = setTimeout(this.settle, pause);
  }

  private measured = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const { width, height } = layout;
    // In browsers a screen beneath others has no size. Its pages live on, and it may be told to turn meanwhile.
    if (!width || !height) return;
    // The keyboard changes only the height, maybe while a finger is turning the pages: they stay under it.
    const isFree = this.isHorizontal && this.target === undefined;
    if (isFree && width === this.state.width && height !== this.state.height) return this.setState({ height });
    this.start ??= this.isHorizontal ? { x: this.index * width, y: 0 } : { x: 0, y: this.index * height };
    this.setState({ width, height }, () => this.scrollTo(this.index, false));
  };

  render() {
    const { pages, accessibilityLabel, style } = this.props;
    const { width, height, first, last } = this.state;
    /** Forgets the target when the member moves the pages himself, with a finger or, in a browser, with wheel and keys. */
    const free = () => void (this.target = undefined);
    const ownMoves: object = { onScrollBeginDrag: free, onTouchStart: free, onWheel: free, onKeyDown: free };
    return (
      <View onLayout={this.measured} style={[styles.view, style]}>
        {width > 0 && height > 0 && (
          <ScrollView
            ref={this.scroll}
            horizontal={this.isHorizontal}
            pagingEnabled
            {...(accessibilityLabel && { accessibilityLabel, role: 'group', tabIndex: 0 })}
            nestedScrollEnabled
            keyboardShouldPersistTaps="handled"
            showsHorizontalScrollIndicator={false}
            showsVerticalScrollIndicator={false}
            scrollEventThrottle={16}
            contentOffset={this.start}
            {...ownMoves}
            onScroll={(event) => {
              const { x, y } = event.nativeEvent.contentOffset;
              if (!comesLate(event)) this.scrolled(this.isHorizontal ? x : y);
            }}
          >
            {pages.map((page, index) => (
              <Kept
                key={index}
                hidden={index < first || index > last}
                isNear={index >= first - 1 && index <= last + 1}
                style={{ width, height }}
              >
                {page}
              </Kept>
            ))}
          </ScrollView>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({ view: { overflow: 'hidden' } });
