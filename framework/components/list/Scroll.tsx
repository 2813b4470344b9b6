import { Component, createContext, createRef, startTransition, useContext, type ComponentRef } from 'react';
import {
  ScrollView, StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent, type ScrollViewProps, type ViewStyle,
} from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { RefreshControl } from '#/platform/RefreshControl';
import { turnWheel } from '#/platform/wheel';

/** A list in a scroll view. */
export interface Scrolled {
  /** Runs when something has moved or changed its size. */
  look(): void;
  /** Runs when the member moves the view himself, with a finger or, in a browser, with wheel and keys. */
  letGo?(): void;
  refresh?(): unknown;
}

export interface ScrollProps extends ScrollViewProps {
  /** Whether the view begins at its lower end, as a chat does. Offsets and lines count from there, and nobody can pull it. */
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

/** A view as something to measure, which its own type does not offer. */
export const measurable = (view: unknown) => view as Measurable;

/**
 * A list that begins at its lower end is a usual one upside down, in which each line stands on its feet again: whatever
 * becomes of its length farther up, nothing moves on the screen.
 */
export const turned: ViewStyle = { transform: [{ scale: -1 }] };

/** Browsers keep the read place by themselves as well, which would move it twice. */
const bottomUp = { ...turned, overflowAnchor: 'none' } as ViewStyle;

/** How far down the screen a view reaches. */
const lowerEdge = (view: Measurable) => {
  const { top, height } = view.getBoundingClientRect();
  return top + height;
};

export const ScrollContext = createContext<Scroll | null>(null);

/** Whether the news of a movement comes from a view that is hidden by now. Browsers send it late, and it would say 0. */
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

  /** Has the lists inside look once more: they were mounted before there was anything to measure. */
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
    // A browser has moved already, but tells of it later.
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
    // The page may have gone meanwhile.
    if (!this.box) return;
    // `goOn` may set the focus, which moves the content as well.
    goOn();
    const { top, height } = this.box!.getBoundingClientRect();
    const place = view.getBoundingClientRect();
    const isInSight = place.top >= top + this.covered && place.top + place.height <= top + height;
    // A quarter of the screen stays free above the view: messages lie at the upper edge.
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
    // Failures have been reported already.
    await Promise.allSettled(onRefresh ? [onRefresh()] : [...this.lists].map((list) => list.refresh?.()));
    this.setState({ isRefreshing: false });
  };

  render() {
    const { onRefresh, onScrollStart, onScrollStop, isBottomUp, keyboardShouldPersistTaps, style, children, ...rest } = this.props;
    const colour = DefaultTheme.themeColor;
    const letGo = () => this.lists.forEach((list) => list.letGo?.());
    const ownMoves: object = { onScrollBeginDrag: letGo, onTouchStart: letGo, onWheel: letGo, onKeyDown: letGo };
    // The control is always there: if it came later, the content would be mounted anew.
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
          // Without this nobody could scroll by keyboard where no row can be pressed.
          tabIndex={0}
          nestedScrollEnabled
          // Otherwise the first tap on a button would only close the keyboard.
          keyboardShouldPersistTaps={keyboardShouldPersistTaps ?? 'handled'}
          {...ownMoves}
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

/** Scrolls its content. Within another view that scrolls the same way, it is as long as its content, and that one scrolls. */
export function ScrollArea(props: ScrollProps) {
  const around = useContext(ScrollContext);
  if (!around || !around.props.horizontal !== !props.horizontal) return <Scroll {...props} />;
  const { flex, height, maxHeight, ...style } = (StyleSheet.flatten(props.style) ?? {}) as ViewStyle;
  return <View style={[props.horizontal && { flexDirection: 'row' }, style]}>{props.children}</View>;
}
