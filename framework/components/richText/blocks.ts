/*
 * Turns a tree of HTML nodes into a list of blocks. A Layout walks the nodes in order and gathers
 * words as runs, until an element that is not inline ends the text block. On the way down `inside`
 * derives the context of each element from the one around it. Items, quotes and cells get a Layout
 * of their own through `within`, so their words never mix with those outside.
 */
import type { TextStyle } from 'react-native';
import type { HtmlElement, HtmlNode } from '#/framework/core/html';
import { bounded } from '#/framework/core/values/bounded';

/** A piece of text in one look. */
interface Run {
  text: string;
  style: TextStyle;
  href?: string;
}

interface Media {
  url: string;
  /** The width in points, or as a share of the text's width such as '50%'. */
  width?: number | `${number}%`;
  height?: number;
}

/** The parts of a rich text, which stand one below the other. */
export type Block =
  | { kind: 'text'; runs: Run[]; align?: TextStyle['textAlign'] }
  | ({ kind: 'picture' } & Media)
  | ({ kind: 'video'; element: HtmlElement } & Media)
  | { kind: 'rule' }
  | { kind: 'item'; marker: string; blocks: Block[] }
  | { kind: 'quote'; blocks: Block[] }
  | { kind: 'table'; rows: Cell[][] };

export interface Cell {
  span: number;
  blocks: Block[];
}

/**
 * What content inherits from the elements around it. It is never changed in place: `inside` makes
 * a new one, so an element cannot affect its siblings.
 */
interface Context {
  style: TextStyle;
  align?: TextStyle['textAlign'];
  href?: string;
  /** Whether blanks and line ends count, as in `pre`. */
  isPre?: boolean;
}

const bold: TextStyle = { fontWeight: 'bold' };
const italic: TextStyle = { fontStyle: 'italic' };
/**
 * Underlined and struck use the same property, so of two nested tags the inner one wins.
 */
const underlined: TextStyle = { textDecorationLine: 'underline' };
const struck: TextStyle = { textDecorationLine: 'line-through' };
const tagStyles: Record<string, TextStyle> = {
  b: bold, strong: bold, th: bold, dt: bold, i: italic, em: italic, cite: italic, address: italic,
  u: underlined, ins: underlined, s: struck, strike: struck, del: struck, mark: { backgroundColor: '#fff3a3' },
};
/** The size of a tag's text, as a multiple of the size around it. */
const tagSizes: Record<string, number> = {
  h1: 1.6, h2: 1.4, h3: 1.25, h4: 1.1, h5: 1, h6: 0.9, big: 1.2, small: 0.85, sub: 0.8, sup: 0.8,
};
/**
 * The `size` of a `font` tag, counted from 1, as a multiple of the size around it: 3 changes
 * nothing, 5 is 1.4 times.
 */
const fontSizes = [0.65, 0.8, 1, 1.15, 1.4, 1.8, 2.4];

/**
 * Tags whose content goes on in the same line. Any other tag but `br`, known or not, ends the text
 * before and after it.
 */
const inline = new Set(
  'a abbr b big cite code del em font i ins kbd mark q s small span strike strong sub sup u'.split(' '),
);

/** Lays a read HTML text out as blocks; `style` is the look of plain words, with its `fontSize`. */
export function blocksOf(nodes: HtmlNode[], style: TextStyle): Block[] {
  // A text without any tag keeps its line ends and blanks, as if it stood in `pre`.
  const isPlain = nodes.length === 1 && typeof nodes[0] === 'string';
  return within(nodes, { style, isPre: isPlain });
}

class Layout {
  blocks: Block[] = [];
  /**
   * The words of the text block that is still open.
   */
  private runs: Run[] = [];
  private align?: TextStyle['textAlign'];

  lay(nodes: HtmlNode[], context: Context) {
    this.add(nodes, context);
    // Without this the last words would stay in `runs` and be lost.
    this.endText();
    return this;
  }

  private add(nodes: HtmlNode[], context: Context) {
    for (const node of nodes) {
      if (typeof node === 'string') this.write(node, context);
      else this.addElement(node, inside(node, context));
    }
  }

  private addElement(element: HtmlElement, context: Context) {
    const { tag, children } = element;
    // As `pre`, or the line end would shrink to a blank.
    if (tag === 'br') this.write('\n', { ...context, isPre: true });
    else if (inline.has(tag)) this.add(children, context);
    else {
      // Words before the element must become a block first, to stay above it. Without open words
      // this does nothing, so nested containers add no empty blocks.
      this.endText();
      const blocks = ownBlocks(element, context);
      // An empty list, as for a picture without an address, shows nothing at all. Only undefined
      // means a plain container such as `p`, whose children are laid out here.
      if (blocks) this.blocks.push(...blocks);
      else this.add(children, context);
      this.endText();
    }
  }

  private write(text: string, { style, align, href, isPre }: Context) {
    // A new block counts as following a line end, so it does not start with a blank.
    const before = this.runs.at(-1)?.text ?? '\n';
    let words = isPre ? text : text.replace(/[ \t\r\n\f]+/g, ' ');
    // Blanks also merge across runs: after "一 " the run " 二" becomes "二".
    if (!isPre && /[ \n]$/.test(before)) words = words.replace(/^ /, '');
    // Blanks between two paragraphs end here and make no block.
    if (!words) return;
    this.align = align;
    // The style object is shared with the context and other runs, so it must not be changed in
    // place.
    this.runs.push({ text: words, style, ...(href && { href }) });
  }

  /** Ends a text block. A line end just before adds no further line, but a line end alone is an empty line. */
  private endText() {
    const { runs, align } = this;
    this.runs = [];
    const last = runs.at(-1);
    if (!last) return;
    // Two line ends after a word leave one, which shows as an empty line. A single `br` would
    // leave nothing, so it becomes a blank that keeps its line.
    last.text = last.text.replace(/[ ]+$|\n$/, '');
    if (!last.text && runs.length === 1) last.text = ' ';
    this.blocks.push({ kind: 'text', runs: runs.filter(({ text }) => text), ...(align && { align }) });
  }
}

const within = (nodes: HtmlNode[], context: Context) => new Layout().lay(nodes, context).blocks;

/** The blocks of elements that are more than a place for their content. */
function ownBlocks(element: HtmlElement, context: Context): Block[] | undefined {
  const { tag, attributes, children } = element;
  switch (tag) {
    case 'hr':
      return [{ kind: 'rule' }];
    case 'img':
      return attributes.src ? [{ kind: 'picture', ...mediaOf(element, attributes.src) }] : [];
    case 'video': {
      const source = elementsOf(children).find((child) => child.tag === 'source');
      const url = attributes.src ?? source?.attributes.src;
      return url ? [{ kind: 'video', element, ...mediaOf(element, url) }] : [];
    }
    case 'blockquote':
      return [{ kind: 'quote', blocks: within(children, context) }];
    case 'table':
      return [{ kind: 'table', rows: rowsOf(element, context) }];
    case 'ul':
    case 'ol': {
      const first = Number(attributes.start) || 1;
      // Text directly in the list, such as line ends between items, is dropped. The child itself
      // is laid out rather than its children, so that its own colour and side are applied.
      return elementsOf(children).map((child, index) => ({
        kind: 'item',
        marker: tag === 'ol' ? `${first + index}.` : '•',
        blocks: within([child], context),
      }));
    }
  }
}

const elementsOf = (nodes: HtmlNode[]) => nodes.filter((node): node is HtmlElement => typeof node !== 'string');

/** The rows of a table, also those in its parts, but not those of tables within its cells. */
function rowsOf(table: HtmlElement, context: Context): Cell[][] {
  return elementsOf(table.children).flatMap((part) => {
    // Carries the look of a `tbody` or `tr` down to its cells.
    const inPart = inside(part, context);
    if (part.tag !== 'tr') return rowsOf(part, inPart);
    const cells = elementsOf(part.children).map((cell) => ({
      span: Number(cell.attributes.colspan) || 1,
      blocks: within(cell.children, inside(cell, inPart)),
    }));
    // `flatMap` takes off one level, so the row needs the outer list to stay a row.
    return [cells];
  });
}

function mediaOf({ attributes }: HtmlElement, url: string): Media {
  const { width, height } = stylesOf(attributes);
  const [wide, high] = [lengthOf(width ?? attributes.width), lengthOf(height ?? attributes.height)];
  // A height in percent is left out, as blocks know it only as a number.
  return { url, ...(wide && { width: wide }), ...(typeof high === 'number' && { height: high }) };
}

function lengthOf(length = ''): number | `${number}%` | undefined {
  const [, number, unit] = /^\s*(\d+(?:\.\d+)?)\s*(px|%)?\s*$/.exec(length) ?? [];
  // Unreadable lengths such as "auto" give NaN here and, like 0, count as not given.
  if (!Number(number)) return undefined;
  return unit === '%' ? `${Number(number)}%` : Number(number);
}

// Looks

const stylesOf = ({ style = '' }: HtmlElement['attributes']): Record<string, string | undefined> =>
  Object.fromEntries(
    style.split(';').map((rule) => {
      // A value may hold colons itself, so all parts after the first are joined again.
      const [name = '', ...value] = rule.split(':');
      return [name.trim().toLowerCase(), value.join(':').trim()];
    }),
  );

const aligns = new Map<string | undefined, TextStyle['textAlign']>(
  (['left', 'center', 'right', 'justify'] as const).map((align) => [align, align]),
);

/** The context for the content of an element. */
function inside({ tag, attributes }: HtmlElement, { style, align, href, isPre }: Context): Context {
  const own = stylesOf(attributes);
  const size = style.fontSize ?? 14;
  const decoration = own['text-decoration'] ?? own['text-decoration-line'];
  // Later entries win: the tag, then its attributes, then its inline style. Sizes are multiples of
  // the size around, not of each other: at 10 an `h2` is 14, but with `font-size: 2em` it is 20,
  // not 28.
  const given: TextStyle = {
    ...tagStyles[tag],
    ...(/^h\d$/.test(tag) && bold),
    ...(tagSizes[tag] && { fontSize: size * tagSizes[tag] }),
    ...(tag === 'font' && attributes.size && { fontSize: size * (fontSizes[Number(attributes.size) - 1] ?? 1) }),
    ...colour('color', own.color ?? (tag === 'font' ? attributes.color : undefined)),
    ...(inline.has(tag) && colour('backgroundColor', own['background-color'])),
    ...(/^(bold|[6-9]00)/.test(own['font-weight'] ?? '') && bold),
    ...(/^(normal|[1-5]00)/.test(own['font-weight'] ?? '') && { fontWeight: 'normal' }),
    ...(own['font-style'] === 'italic' && italic),
    ...(/underline/.test(decoration ?? '') && underlined),
    ...(/line-through/.test(decoration ?? '') && struck),
    ...sizeOf(own['font-size'], size),
  };
  // An unknown side counts as none and is inherited.
  return {
    style: Object.keys(given).length ? { ...style, ...given } : style,
    align: aligns.get(own['text-align'] ?? attributes.align) ?? (tag === 'center' ? 'center' : align),
    href: attributes.href ?? href,
    isPre: isPre || tag === 'pre',
  };
}

/** A colour as a style. Notations that the phone's text view does not know are left out: they would stop it. */
const colour = (name: 'color' | 'backgroundColor', value = ''): TextStyle =>
  /^(#([\da-f]{3}|[\da-f]{6})|rgba?\([\d\s.,%]+\)|[a-z]+)$/i.test(value) && !/^(inherit|initial|unset|currentcolor|windowtext|auto)$/i.test(value)
    ? { [name]: value }
    : {};

function sizeOf(value = '', around: number): TextStyle {
  const [, number, unit = ''] = /^(\d*\.?\d+)(px|pt|r?em|%)$/.exec(value) ?? [];
  const units: Record<string, number> = { px: 1, pt: 4 / 3, em: around, rem: 16, '%': around / 100 };
  // The pattern lets through only units that the table has, so a new unit needs both. At a size of
  // 10, 150% is 15, while `rem` counts 16 whatever the size around.
  return number ? { fontSize: bounded(Number(number) * units[unit]!, 9, 60) } : {};
}
