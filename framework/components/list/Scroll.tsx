import { Component, createContext, createRef, startTransition, useContext, type ComponentRef } from 'react';
import {
  ScrollView, StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent, type ScrollViewProps, type ViewStyle,
} from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { RefreshControl } from '#/platform/RefreshControl';
import { turnWheel } from '#/platform/wheel';

/** A list in a scroll view. */
export interface Scrolled {
  /** Something has moved or changed its size. */
  look(): void;
  refresh?(): unknown;
}

export interface ScrollProps extends ScrollViewProps {
  /** It begins at its lower end, from which its offset and the lines of its lists count. Nobody can pull it. */
  isBottomUp?: boolean;
  /** What a pull does; the sign stays until it completes. Without it a pull refreshes the lists inside. */
  onRefresh?: () => unknown;
  onScrollStart?: () => void;
  onScrollStop?: () => void;
}

/** A drawn view, as the browser and the phone both let it be measured. */
interface Measurable {
  getBoundingClientRect(): { left: number; top: number; width: number; height: number };
  readonly children: Iterable<Measurable>;
}

/** A view's own type does not say that it can be measured. */
export const measurable = (view: unknown) => view as Measurable;

/**
 * A list that begins at its lower end is a usual one upside down, in which each line stands on its feet again: whatever
 * becomes of its length farther up, nothing moves on the screen.
 */
export const turned: ViewStyle = { transform: [{ scale: -1 }] };

/** A browser would hold what is being read as well, and move it twice. */
const bottomUp = { ...turned, overflowAnchor: 'none' } as ViewStyle;

/** How far down the screen a view reaches. */
const lowerEdge = (view: Measurable) => {
  const { top, height } = view.getBoundingClientRect();
  return top + height;
};

export const ScrollContext = createContext<Scroll | null>(null);

/** A browser tells of a movement's end a moment later. Hidden by then, the view would seem to be at its start. */
export const comesLate = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => !nativeEvent.layoutMeasurement.height;

/** A scroll view that also does the scrolling for the lists inside, and tells them what of them is on screen. */
export class Scroll extends Component<ScrollProps, { isRefreshing: boolean }> {
  state = { isRefreshing: false };

  offset = 0;
  private view = createRef<ComponentRef<typeof ScrollView>>();
  private lists = new Set<Scrolled>();
  private movement?: ReturnType<typeof setTimeout>;
  private leaveWheel?: () => void;
  private wanted?: { view: Measurable; goOn: () => void };

  /** The lists in it were mounted before there was anything to measure. */
  componentDidMount() {
    this.look();
    if (this.props.isBottomUp) this.leaveWheel = turnWheel(this.box);
  }

  componentWillUnmount() {
    this.leaveWheel?.();
    clearTimeout(this.movement);
  }

  /** Tells the list of every movement until the returned function is called. */
  follow(list: Scrolled) {
    this.lists.add(list);
    if (list.refresh) startTransition(() => this.forceUpdate());
    return () => void this.lists.delete(list);
  }

  /** The length of what is on screen; 0 while the view is hidden. */
  get length() {
    return this.lengthOf(this.box);
  }

  private get box() {
    return this.view.current?.getNativeScrollRef() as Measurable | null | undefined;
  }

  lengthOf(view?: Measurable | null) {
    const box = view?.getBoundingClientRect();
    return (this.props.horizontal ? box?.width : box?.height) ?? 0;
  }

  private get content() {
    return measurable(this.view.current!.getInnerViewRef());
  }

  /** How far from the start of the content a view in it begins. */
  startOf(view: Measurable) {
    if (this.props.isBottomUp) return lowerEdge(this.content) - lowerEdge(view);
    const edge = this.props.horizontal ? 'left' : 'top';
    return view.getBoundingClientRect()[edge] - this.content.getBoundingClientRect()[edge];
  }

  /** How much of the screen lies under what sticks to its upper edge. */
  get covered() {
    const { stickyHeaderIndices = [] } = this.props;
    const sticky = [...this.content.children].filter((_, index) => stickyHeaderIndices.includes(index));
    return Math.max(0, ...sticky.map((view) => this.lengthOf(view)));
  }

  scrollTo(offset: number, animated = true) {
    this.view.current?.scrollTo({ [this.props.horizontal ? 'x' : 'y']: offset, animated });
    // A browser is there at once, and tells of it later.
    if (!animated && this.box) this.offset = this.startOf(this.box);
  }

  /** Moves on by so much at once, from wherever it is by now. */
  moveBy(distance: number) {
    this.scrollTo(this.startOf(this.box!) + distance, false);
  }

  scrollToEnd(animated = true) {
    this.view.current?.scrollToEnd({ animated });
  }

  /** Brings a view into sight after `goOn`. Of several that ask at once the first one is shown. */
  reveal(view: Measurable, goOn: () => void) {
    if (!this.wanted) setTimeout(this.showWanted);
    if (!this.wanted || this.startOf(view) < this.startOf(this.wanted.view)) this.wanted = { view, goOn };
  }

  private showWanted = () => {
    const { view, goOn } = this.wanted!;
    this.wanted = undefined;
    // The focus that it may get moves the content, too.
    goOn();
    const { top, height } = this.box!.getBoundingClientRect();
    const place = view.getBoundingClientRect();
    const isInSight = place.top >= top + this.covered && place.top + place.height <= top + height;
    // Well below the upper edge, where messages lie.
    if (!isInSight) this.scrollTo(Math.max(0, this.startOf(view) - this.covered - height / 4));
  };

  private look = () => {
    for (const list of this.lists) list.look();
  };

  private scrolled: ScrollViewProps['onScroll'] = (event) => {
    if (comesLate(event)) return;
    const { x, y } = event.nativeEvent.contentOffset;
    this.offset = this.props.horizontal ? x : y;
    this.props.onScroll?.(event);
    this.look();

    if (!this.movement) this.props.onScrollStart?.();
    clearTimeout(this.movement);
    this.movement = setTimeout(() => {
      this.movement = undefined;
      this.props.onScrollStop?.();
    }, 150);
  };

  refresh = async () => {
    const { onRefresh } = this.props;
    this.setState({ isRefreshing: true });
    // Whoever fails has told so.
    await Promise.allSettled(onRefresh ? [onRefresh()] : [...this.lists].map((list) => list.refresh?.()));
    this.setState({ isRefreshing: false });
  };

  render() {
    const { onRefresh, onScrollStart, onScrollStop, isBottomUp, style, children, ...rest } = this.props;
    const colour = DefaultTheme.themeColor;
    // It is there even while nothing refreshes: coming later, it would make the content start anew.
    const pull = (
      <RefreshControl
        enabled={!!onRefresh || [...this.lists].some((list) => list.refresh)}
        refreshing={this.state.isRefreshing}
        onRefresh={this.refresh}
        colors={[colour]}
        tintColor={colour}
      />
    );
    return (
      <ScrollContext.Provider value={this}>
        <ScrollView
          overScrollMode="never"
          // Rows that cannot be pressed would keep the keyboard out.
          tabIndex={0}
          nestedScrollEnabled
          {...rest}
          ref={this.view}
          style={[style, isBottomUp && bottomUp]}
          refreshControl={rest.horizontal || isBottomUp ? undefined : pull}
          scrollEventThrottle={16}
          onScroll={this.scrolled}
          onLayout={this.look}
          onContentSizeChange={this.look}
        >
          {children}
        </ScrollView>
      </ScrollContext.Provider>
    );
  }
}

/** Scrolls its content, unless it stands in something that scrolls the same way: then it is as long as its content. */
export function ScrollArea(props: ScrollProps) {
  const around = useContext(ScrollContext);
  if (!around || !around.props.horizontal !== !props.horizontal) return <Scroll {...props} />;
  const { flex, height, maxHeight, ...style } = (StyleSheet.flatten(props.style) ?? {}) as ViewStyle;
  return <View style={[props.horizontal && { flexDirection: 'row' }, style]}>{props.children}</View>;
}
