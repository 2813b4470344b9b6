import { Component, createRef, startTransition, type ComponentRef, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { LineLengths } from '#/framework/components/list/LineLengths';
import { measurable, ScrollContext, turned, type Scroll, type Scrolled } from '#/framework/components/list/Scroll';

/** One line of a list: a row, or as many as it has columns. */
export interface Line<Row extends object = any> {
  rows: Row[];
  /** The place of the line's first row in the list. */
  index: number;
  /** A heading above the line. */
  heading?: ReactNode;
}

interface LinesProps {
  lines: Line[];
  keyOf: (line: Line) => string;
  draw: (line: Line, isLast: boolean) => ReactNode;
  /** Whether each line is as long as the screen. Only the lines beside the one on screen are drawn with it. */
  isPaged?: boolean;
  /** Whether other lines are about to take their place. Until then they are paler. */
  isLeaving?: boolean;
  /** Called while less than a screen of lines is left. */
  onEndNear?: () => void;
  /** Runs when another line fills the screen, or none does any more. */
  onFilled?: (line?: Line) => void;
  refresh?: () => unknown;
}

interface Range {
  first: number;
  /** The first line after the range. */
  last: number;
}

interface LinesState extends Range {
  /** The length of the screen, where each line is as long as that. */
  page?: number;
}

/** A list of so few lines is drawn whole: handlers find all its rows. */
const few = 20;

/** The lines that are drawn before anything has been measured. */
const initial: Range = { first: 0, last: 2 };

/** How many screens of lines must be there before and after the visible one, and how many are drawn if they are not. */
const near = 0.75;
const ahead = 2;

/** Draws the lines on screen and those near it, whatever view scrolls them. The others are space of the same length. */
export class Lines extends Component<LinesProps, LinesState> implements Scrolled {
  static contextType = ScrollContext;
  declare context: Scroll;

  state: LinesState = initial;

  private box = createRef<ComponentRef<typeof View>>();
  private lengths = new LineLengths();
  private lines: Line[] = [];
  /** The lines that are drawn by now. The state may be ahead of them. */
  private drawn = initial;
  private filling?: object;
  private aim?: { line: number; key?: string; animated: boolean; below: number; place?: string; until: number };
  /** The first line on screen, and how far it is from the start. */
  private held?: { key: string; offset: number };
  private leave?: () => void;

  componentDidMount() {
    this.leave = this.context.follow(this);
    this.componentDidUpdate();
  }

  componentDidUpdate() {
    this.drawn = this.range;
    this.look();
  }

  componentWillUnmount() {
    this.leave?.();
  }

  get refresh() {
    return this.props.refresh;
  }

  /** Scrolls until that line is on screen, with `below` as the room above it. In a chat it stays there when new ones come. */
  scrollToLine(line: number, animated = true, below = 0) {
    const key = this.context.props.isBottomUp ? this.props.keyOf(this.lines[line]) : undefined;
    this.aim = { line, key, animated, below, until: performance.now() + 1500 };
    this.look();
  }

  letGo() {
    this.aim = undefined;
  }

  /** Shows the first lines again if they have been left behind. */
  returnToStart() {
    const { context: scroll } = this;
    if (scroll.offset > scroll.startOf(measurable(this.box.current))) this.scrollToLine(0, false);
  }

  look() {
    const { context: scroll, lengths } = this;
    const screen = scroll.length;
    // A hidden list has no height, and stays as it is.
    if (!screen) return;
    // The page size has to be drawn first; then this runs again.
    if (this.props.isPaged && screen !== this.state.page) return this.setState({ page: screen });
    const box = measurable(this.box.current);
    // The first and the last child are the space that stands for the lines not drawn.
    const drawn = [...box.children].slice(1, -1).map((line) => scroll.lengthOf(line));
    lengths.setLengths(this.drawn.first, scroll.props.isBottomUp ? drawn.reverse() : drawn);

    this.holdPlace();
    const begin = scroll.startOf(box);
    this.takeAim(begin);
    const start = scroll.offset - begin;
    this.held = this.lineAt(start);
    if (this.props.isPaged) this.drawPages(start / screen);
    else this.drawAround(start, start + screen);
    if (lengths.total - start < 2 * screen) this.props.onEndNear?.();
    if (this.props.onFilled) this.report(lengths.filling(start, start + screen));
  }

  /**
   * The line at the start of the screen, which stays there whatever changes below it. At the lower end of a chat there is none,
   * since new lines are to be seen, and none where nothing is drawn yet.
   */
  private lineAt(start: number) {
    if (!this.context.props.isBottomUp || start < 1) return undefined;
    const { first } = this.lengths.between(start, start);
    const isDrawn = first >= this.drawn.first && first < this.drawn.last;
    return isDrawn ? { key: this.props.keyOf(this.lines[first]), offset: this.lengths.offsetOf(first) } : undefined;
  }

  /** Keeps that line in its place when lines below it come, go or change their length. */
  private holdPlace() {
    const { held, lengths } = this;
    const line = this.placeOf(held?.key);
    const moved = line < 0 ? 0 : lengths.offsetOf(line) - held!.offset;
    if (Math.abs(moved) >= 0.5) this.context.moveBy(moved);
  }

  /** Where the line of this key is by now, or -1. */
  private placeOf(key?: string) {
    return key ? this.lines.findIndex((line) => this.props.keyOf(line) === key) : -1;
  }

  /** Scrolls to the line asked for, again and again: lines on the way there may turn out longer or shorter than expected. */
  private takeAim(begin: number) {
    const { aim, lengths } = this;
    if (!aim || performance.now() > aim.until) return;
    const line = aim.key ? this.placeOf(aim.key) : aim.line;
    if (line < 0) return;
    const offset = begin + lengths.offsetOf(line) - this.context.covered - aim.below;
    const place = `${offset} of ${lengths.total}`;
    if (place !== aim.place) this.context.scrollTo(offset, aim.animated);
    aim.place = place;
  }

  /** Draws the page on screen and those beside it. While a page is being turned nothing else is drawn: it would stutter. */
  private drawPages(place: number) {
    const [from, to] = [Math.floor(place + 0.01), Math.ceil(place - 0.01)];
    const first = Math.max(from - 1, 0);
    const last = Math.min(to + 2, this.lines.length);
    const { drawn } = this;
    if (from < drawn.first || Math.min(to + 1, last) > drawn.last) this.setState({ first, last });
    else if (from === to && (first !== drawn.first || last !== drawn.last)) startTransition(() => this.setState({ first, last }));
  }

  /** Draws lines that are about to be seen at once, and those farther off when there is time for it. */
  private drawAround(start: number, end: number) {
    const around = (screens: number) => {
      const more = screens * (end - start);
      return this.lengths.between(start - more, end + more);
    };
    const lacks = ({ first, last }: Range) => first < this.drawn.first || last > this.drawn.last;
    const { length } = this.lines;
    const whole = length <= few && { first: 0, last: length };
    if (lacks(around(0.1))) this.setState(around(near));
    else if (lacks(whole || around(near))) startTransition(() => this.setState(whole || around(ahead)));
  }

  private report(filling?: number) {
    const line = filling === undefined ? undefined : this.lines[filling];
    if (line?.rows[0] === this.filling) return;
    this.filling = line?.rows[0];
    this.props.onFilled!(line);
  }

  private get range(): Range {
    const { length } = this.lines;
    return { first: Math.min(this.state.first, length), last: Math.min(this.state.last, length) };
  }

  render() {
    const { lines, keyOf, draw, isPaged, isLeaving } = this.props;
    const { lengths } = this;
    if (lines !== this.lines) {
      this.lines = lines;
      lengths.setLines(lines.map((line) => line.rows[0] ?? line));
    }
    const { horizontal, isBottomUp } = this.context.props;
    const { first, last } = this.range;
    const side = horizontal ? 'width' : 'height';
    const lineStyle = [isPaged && [styles.page, { [side]: this.state.page }], isBottomUp && turned];
    const content = [
      <View key="space before" style={{ [side]: lengths.offsetOf(first) }} />,
      ...lines.slice(first, last).map((line, index) => (
        <View key={`line ${keyOf(line)}`} style={lineStyle}>
          {draw(line, first + index === lines.length - 1)}
        </View>
      )),
      <View key="space behind" style={{ [side]: lengths.total - lengths.offsetOf(last) }} />,
    ];
    return (
      <View
        ref={this.box}
        style={[horizontal && { flexDirection: 'row' }, isBottomUp && { flexDirection: 'column-reverse' }, isLeaving && { opacity: 0.4 }]}
      >
        {/* In the order in which they are read, from the top of the screen down. */}
        {isBottomUp ? content.reverse() : content}
      </View>
    );
  }
}

// Browsers need to be told where to stop; phones stop after each length of the list.
const styles = StyleSheet.create({ page: { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle });
