import { Component, createRef, type ComponentRef, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { LineLengths } from '#/framework/components/list/LineLengths';
import { ScrollContext, type Measurable, type Scroll, type Scrolled } from '#/framework/components/list/Scroll';

/** One line of a list: a row, or as many as it has columns. */
export interface Line<Row extends object = any> {
  rows: Row[];
  /** The place of its first row in the list. */
  index: number;
  /** Stands above it. */
  heading?: ReactNode;
}

interface LinesProps {
  lines: Line[];
  keyOf: (line: Line) => string;
  draw: (line: Line, isLast: boolean) => ReactNode;
  lineStyle?: StyleProp<ViewStyle>;
  /** Called while less than a screen of lines is left. */
  onEndNear?: () => void;
  /** Another line fills the screen, or none does any more. */
  onView?: (line?: Line) => void;
  refresh?: () => unknown;
}

/** Short lists are drawn whole. */
const few = 20;

/** How many screens of lines must be there before and after the visible one, and how many are drawn when they are not. */
const near = 0.75;
const ahead = 2;

/** How much of the screen a line must take up to fill it. */
const share = 0.8;

/** Draws the lines on screen and those near it, whatever view does the scrolling. The others are space as long as they. */
export class Lines extends Component<LinesProps, { first: number; last: number }> implements Scrolled {
  static contextType = ScrollContext;
  declare context: Scroll;

  state = { first: 0, last: few };

  private box = createRef<ComponentRef<typeof View>>();
  private lines: Line[] = [];
  private lengths = new LineLengths();
  private leave?: () => void;
  private aim?: { index: number; animated: boolean; offset?: number; until: number };
  private filling?: object;

  componentDidMount() {
    this.leave = this.context.follow(this);
    this.look();
  }

  componentDidUpdate() {
    this.look();
  }

  componentWillUnmount() {
    this.leave?.();
  }

  get refresh() {
    return this.props.refresh;
  }

  scrollToIndex(index: number, animated = true) {
    this.aim = { index, animated, until: performance.now() + 1500 };
    this.look();
  }

  look() {
    const { context: scroll, lengths, lines } = this;
    const screen = scroll.length;
    // Whoever is hidden stays as it is.
    if (!screen) return;
    const box = this.box.current as unknown as Measurable;
    const [, ...drawn] = [...box.children].map((line) => scroll.lengthOf(line));
    lengths.setLengths(this.drawn.first, drawn.slice(0, -1));

    const begin = scroll.startOf(box);
    this.approach(begin);
    const start = scroll.offset - begin;
    if (lines.length > few) {
      const around = (screens: number) => lengths.between(start - screens * screen, start + (1 + screens) * screen);
      const needed = around(near);
      if (needed.first < this.drawn.first || needed.last > this.drawn.last) this.setState(around(ahead));
    }
    if (lengths.total - start < 2 * screen) this.props.onEndNear?.();
    this.report(start, screen);
  }

  private get drawn() {
    const { length } = this.lines;
    const { first, last } = length > few ? this.state : { first: 0, last: length };
    return { first: Math.min(first, length), last: Math.min(last, length) };
  }

  /** Lines on the way may turn out longer or shorter than expected: then the aim moves. */
  private approach(begin: number) {
    const { aim } = this;
    const offset = aim && performance.now() < aim.until ? begin + this.lengths.offsetOf(aim.index) : undefined;
    if (!aim || offset === undefined || offset === aim.offset) return;
    aim.offset = offset;
    this.context.scrollTo(offset, aim.animated);
  }

  private report(start: number, screen: number) {
    const { onView } = this.props;
    if (!onView) return;
    const { first, last } = this.drawn;
    const fills = (_line: Line, index: number) => {
      const [from, to] = [0, 1].map((next) => this.lengths.offsetOf(first + index + next) - start);
      return Math.min(to, screen) - Math.max(from, 0) >= share * screen;
    };
    const line = this.lines.slice(first, last).find(fills);
    if (line?.rows[0] === this.filling) return;
    this.filling = line?.rows[0];
    onView(line);
  }

  render() {
    const { lines, keyOf, draw, lineStyle } = this.props;
    const { lengths } = this;
    if (lines !== this.lines) {
      this.lines = lines;
      lengths.setLines(lines.map((line) => line.rows[0] ?? line));
    }
    const { horizontal } = this.context.props;
    const { first, last } = this.drawn;
    const space = (length: number) => <View style={{ [horizontal ? 'width' : 'height']: length }} />;
    return (
      <View ref={this.box} style={horizontal && { flexDirection: 'row' }}>
        {space(lengths.offsetOf(first))}
        {lines.slice(first, last).map((line, index) => (
          <View key={keyOf(line)} style={lineStyle}>{draw(line, first + index === lines.length - 1)}</View>
        ))}
        {space(lengths.total - lengths.offsetOf(last))}
      </View>
    );
  }
}
