/**
 * HTML that members and merchants have written. Reading it keeps what lays out text and leaves out whatever could act:
 * scripts, event attributes, script links, frames and plug-ins. Only names that stand in these tables come through.
 */

export interface HtmlElement {
  /**
   * In lower case, whatever the source had.
   */
  tag: string;
  /**
   * Values are decoded, and an attribute without a value holds an empty text.
   */
  attributes: Record<string, string>;
  children: HtmlNode[];
}

/**
 * A text is decoded: whoever puts it back into HTML must encode it again.
 */
export type HtmlNode = string | HtmlElement;

/**
 * Names are parted by single spaces. Where a list spans several strings, a string that another
 * follows must end in a space, or two names merge into one.
 */
const words = (text: string) => new Set(text.split(' '));

/**
 * These are added to the tree but not opened, so what follows stands beside them and not within.
 */
const empty = words('br hr img source col wbr');
const kept = words(
  'a abbr address article aside b big blockquote br caption center cite code col colgroup dd del details div dl dt em ' +
    'figcaption figure font footer h1 h2 h3 h4 h5 h6 header hr i img ins kbd li main mark nav ol p pre q s section small ' +
    'source span strike strong sub summary sup table tbody td tfoot th thead tr u ul video wbr',
);
/** Elements that are left out with their content, which is no text for readers. Any other unknown element leaves its content. */
const dropped = words('head iframe math noembed noframes noscript object script select style svg template textarea title xmp');
/** Elements whose content is one text up to their end tag, whatever it looks like. */
const raw = words('iframe noembed noframes noscript script style textarea title xmp');

/**
 * `href`, `src` and `poster` are the names whose addresses `harmless` checks. Another attribute
 * that holds an address needs a place in that check too.
 */
const attributes = words(
  'align alt autoplay bgcolor border cellpadding cellspacing class color colspan controls dir face height href loop muted ' +
    'poster rowspan size span src start style title type valign width',
);

/** The open elements that end when another begins. Those around the nearest element of `within` stay open. */
const endings: Record<string, [ends: Set<string>, within: Set<string>]> = {
  li: [words('li'), words('ul ol')],
  dt: [words('dt dd'), words('dl')],
  dd: [words('dt dd'), words('dl')],
  tr: [words('tr'), words('table')],
  td: [words('td th'), words('tr table')],
  th: [words('td th'), words('tr table')],
};
/**
 * A block within a cell or list item leaves a paragraph around that cell or item open.
 */
const [paragraph, cells] = [words('p'), words('td th li table')];
const paragraphEnders = words(
  'address article aside blockquote center details div dl figure footer h1 h2 h3 h4 h5 h6 header hr main nav ol p pre section table ul',
);

/** How deeply elements can be nested. No text for readers needs more. */
const deepest = 100;

/**
 * Builds the tree with a stack: `open` holds the root and the elements not yet ended, and new
 * nodes go into the last of them. End tags that are missing at the end of the text need no work,
 * as their elements already hang in the tree.
 */
export function parseHtml(html: string): HtmlNode[] {
  const root: HtmlElement = { tag: '', attributes: {}, children: [] };
  const open = [root];
  // Looks from the innermost element outwards for the first of `tags` and cuts the stack there,
  // which also ends everything inside it. With `table`, `tr` and `td` open, a new `tr` leaves just
  // the table. Without a match, or once an element of `within` is reached, nothing changes. The
  // root at index 0 is never closed.
  const close = (tags: Set<string>, within?: Set<string>) => {
    for (let index = open.length - 1; index > 0 && !within?.has(open[index]!.tag); index--) {
      if (tags.has(open[index]!.tag)) return void (open.length = index);
    }
  };

  for (const token of tokens(html)) {
    const { children } = open.at(-1)!;
    if (typeof token === 'string') {
      // Neighbouring texts become one: `1 < 2` arrives in three pieces, and a comment or unknown
      // tag also splits a text.
      if (typeof children.at(-1) === 'string') children.push(children.pop() + token);
      else children.push(token);
      continue;
    }
    const { tag, isEnd } = token;
    if (isEnd) {
      close(new Set([tag]));
      continue;
    }
    // This must precede the lookup in `endings`, a plain object in which a tag named `constructor`
    // would find something inherited.
    if (!kept.has(tag) && !dropped.has(tag)) continue;
    if (paragraphEnders.has(tag)) close(paragraph, cells);
    if (endings[tag]) close(...endings[tag]);
    const element: HtmlElement = { tag, attributes: harmless(token.attributes), children: [] };
    // The calls of `close` may have changed the innermost element, so it is looked up afresh. A
    // dropped element is not attached, but it is opened like others and collects its content away
    // from the tree.
    if (!dropped.has(tag)) open.at(-1)!.children.push(element);
    // The root counts too, so 99 elements can be open. Further ones are still added, as childless
    // siblings on the hundredth level, which bounds the search in `close` and any recursion over
    // the tree.
    if (!empty.has(tag) && open.length < deepest) open.push(element);
  }
  return root.children;
}

// Attributes

function harmless(given: Record<string, string>) {
  const result: Record<string, string> = {};
  for (const [name, value] of Object.entries(given)) {
    if (!attributes.has(name)) continue;
    // Rules are judged one by one: `color:red;width:expression(1)` keeps `color:red`.
    if (name === 'style') result.style = value.split(';').filter((rule) => !actingStyle.test(rule)).join(';');
    else if (!/^(href|src|poster)$/.test(name) || isHarmlessAddress(value, name !== 'href')) result[name] = value;
  }
  return result;
}

/**
 * Backslashes and comment openers are refused as well, because CSS lets them break up or respell a
 * word that this pattern looks for.
 */
const actingStyle = /script\s*:|expression\s*\(|behavior|binding|\\|\/\*/i;

/** An address without a scheme lies on the server. Browsers overlook blanks and line ends in a scheme, and so do we. */
function isHarmlessAddress(address: string, isMedia: boolean) {
  // The stripped form serves the check alone; the address is kept as written. Character references
  // were decoded by `TagReader`, so a colon written as `&colon;` counts here.
  const bare = address.replace(/[\u0000-\u0020\u007f]/g, '');
  // A colon behind "/", "?" or "#" makes no scheme, so `/a:b` is an address on the server.
  const [, scheme] = /^([^/?#]*?):/.exec(bare) ?? [];
  if (scheme === undefined || /^https?$/i.test(scheme)) return true;
  // `tel:10086` passes in `href` but not in `src`; the listed image types as `data:` pass in `src`
  // but not in `href`.
  return isMedia ? /^data:image\/(png|jpe?g|gif|webp|bmp)[;,]/i.test(bare) : /^(mailto|tel)$/i.test(scheme);
}

// Reading

interface Tag {
  tag: string;
  isEnd: boolean;
  attributes: Record<string, string>;
}

/**
 * Cuts the text into decoded strings and tags. Decoding follows the cutting, so `&lt;b&gt;`
 * becomes the text `<b>` and no element. `at` only moves forward, and a search that finds nothing
 * ends the reading, which keeps the work in step with the length.
 */
function* tokens(html: string): Generator<string | Tag> {
  let at = 0;
  while (at < html.length) {
    const start = html.indexOf('<', at);
    if (start < 0) return yield decode(html.slice(at));
    if (start > at) yield decode(html.slice(at, start));
    at = start;

    // The search begins at the opening hyphens, so `<!-->` is already a whole comment. Without an
    // end mark the rest of the text is skipped.
    if (html.startsWith('<!--', at)) at = after(html, '-->', at + 2);
    else if (/^<[!?]/.test(html.slice(at, at + 2))) at = after(html, '>', at);
    else if (/^<\/?[a-z]/i.test(html.slice(at, at + 3))) {
      const reader = new TagReader(html, at);
      const tag = reader.read();
      // The text broke off within the tag.
      if (!tag) return;
      yield tag;
      at = reader.at;
      if (tag.isEnd || !raw.has(tag.tag)) continue;
      // The name comes from `raw`, so it needs no escaping in the pattern. The lookahead keeps
      // `</scripts>` from ending a script. The end tag itself is read in the next round, where it
      // closes the element.
      const end = new RegExp(`</${tag.tag}(?=[\\s/>])`, 'gi');
      end.lastIndex = at;
      at = end.exec(html)?.index ?? html.length;
    } else {
      yield '<';
      at++;
    }
  }
}

function after(html: string, mark: string, from: number) {
  const found = html.indexOf(mark, from);
  return found < 0 ? html.length : found + mark.length;
}

class TagReader {
  constructor(
    private readonly html: string,
    public at: number,
  ) {}

  /**
   * Expects `at` on the "<" and leaves it behind the ">".
   */
  read(): Tag | undefined {
    const isEnd = this.html[this.at + 1] === '/';
    this.at += isEnd ? 2 : 1;
    const tag = this.take(/[^\s/>]*/y).toLowerCase();
    const found: Record<string, string> = {};
    while (this.at < this.html.length) {
      this.take(/[\s/]*/y);
      if (this.html[this.at] === '>') {
        this.at++;
        return { tag, isEnd, attributes: found };
      }
      const name = this.take(/=?[^\s/>=]*/y).toLowerCase();
      const value = this.take(/\s*=\s*/y) ? this.value() : '';
      // Of two attributes with one name the first counts.
      if (value !== undefined && !(name in found)) found[name] = decode(value);
    }
    return undefined;
  }

  private value() {
    const quote = this.html[this.at]!;
    if (quote !== '"' && quote !== "'") return this.take(/[^\s>]*/y);
    const start = this.at + 1;
    this.at = after(this.html, quote, start);
    // When the closing quote is missing, `at` is at the end of the text and `read` gives up the
    // tag, so this slice goes unused.
    return this.html.slice(start, this.at - 1);
  }

  /**
   * Patterns need the `y` flag: it makes them match exactly at `at`. Without a match the result is
   * empty and `at` stays.
   */
  private take(pattern: RegExp) {
    pattern.lastIndex = this.at;
    const [text = ''] = pattern.exec(this.html) ?? [];
    this.at += text.length;
    return text;
  }
}

/**
 * A Map knows no inherited names, so `&constructor;` stays as it is.
 */
const characters = new Map(Object.entries({
  amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: '\u00a0', ensp: '\u2002', emsp: '\u2003', thinsp: '\u2009',
  colon: ':', tab: '\t', newline: '\n', copy: '©', reg: '®', trade: '™', hellip: '…', mdash: '—', ndash: '–',
  ldquo: '“', rdquo: '”', lsquo: '‘', rsquo: '’', laquo: '«', raquo: '»', middot: '·', bull: '•', deg: '°', times: '×',
  divide: '÷', plusmn: '±', frac12: '½', yen: '¥', euro: '€', pound: '£', cent: '¢', sect: '§', para: '¶', micro: 'µ',
  larr: '←', uarr: '↑', rarr: '→', darr: '↓', le: '≤', ge: '≥', ne: '≠', alpha: 'α', beta: 'β', gamma: 'γ', omega: 'ω',
}));

const decode = (text: string) =>
  text.replace(/&(?:#x([\da-f]+)|#(\d+)|(\w+));?/gi, (whole, hexadecimal, decimal, name) => {
    // A name counts only with its semicolon, so `&copy=1` in an address stays intact. The exact
    // spelling is tried before lower case.
    if (name) return whole.endsWith(';') ? (characters.get(name) ?? characters.get(name.toLowerCase()) ?? whole) : whole;
    const code = hexadecimal ? parseInt(hexadecimal, 16) : Number(decimal);
    // `String.fromCodePoint` throws above 0x10ffff, so such numbers, and zero, become the
    // replacement character.
    return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : '\ufffd';
  });
