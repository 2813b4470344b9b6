/*
 * Sends HTML through `parseHtml` and writes the resulting tree out again, so that the cases can
 * compare plain strings. One table holds input that must lose something, and each expected result
 * is read a second time and must come out unchanged. Another holds input that must survive as it
 * stands. The remaining tests cover missing end tags, the joining of text, and long repeated
 * input, where work that grows faster than the text would show.
 */
import { expect, test } from 'vitest';
import { parseHtml, type HtmlNode } from '#/framework/core/html';

/** Reads HTML, and writes the result as HTML again. */
const cleanHtml = (html: string) => parseHtml(html).map(write).join('');

/**
 * Only `br` and `img` go without an end tag here. An `hr` would come out as `<hr></hr>`, so new
 * cases need this list extended for other empty elements.
 */
function write(node: HtmlNode): string {
  if (typeof node === 'string') return escape(node);
  const { tag, children } = node;
  const given = Object.entries(node.attributes).map(([name, value]) => ` ${name}="${escape(value)}"`);
  return `<${tag}${given.join('')}>${/^(br|img)$/.test(tag) ? '' : `${children.map(write).join('')}</${tag}>`}`;
}

/**
 * The parser hands out decoded text, so the marks must be encoded again: a quote within a value
 * would otherwise end its attribute.
 */
const escape = (text: string) =>
  text.replace(/[&<>"]/g, (character) => `&${{ '&': 'amp', '<': 'lt', '>': 'gt', '"': 'quot' }[character]};`);

// In the disguised script the first tag's name runs up to ">" and is `scr<script`, which is
// unknown. Both end tags find nothing open, so `ipt>alert(1)` is left as text.
test.each([
  ['a script', 'a<script>alert(1)</script>b', 'ab'],
  ['a script whose text looks like markup', '<script>"</p><b>x</b>"</script>b', 'b'],
  ['a script that never ends', 'a<script>alert(1)<b>b</b>', 'a'],
  ['a script in disguise', '<scr<script></script>ipt>alert(1)</script>', 'ipt&gt;alert(1)'],
  ['capitals and odd ends', '<ScRiPt/x>alert(1)</sCrIpT >b', 'b'],
  ['event attributes', '<img src="a.png" onerror="alert(1)" ONLOAD=alert(1)>', '<img src="a.png">'],
  ['an event behind a slash', '<img/src=x/onerror=alert(1)>', '<img src="x/onerror=alert(1)">'],
  ['an event after a quote', '<img src="x"onerror="alert(1)">', '<img src="x">'],
  ['a script link', '<a href="javascript:alert(1)">x</a>', '<a>x</a>'],
  ['a script link with blanks in it', '<a href=" java\n\tscript:alert(1)">x</a>', '<a>x</a>'],
  ['a script link in characters', '<a href="&#106;avascript&colon;alert(1)">x</a>', '<a>x</a>'],
  ['an unknown character name', '<a href="javascript&colo;alert(1)">x</a>', '<a href="javascript&amp;colo;alert(1)">x</a>'],
  ['a character that is a word of the language', '&constructor;', '&amp;constructor;'],
  ['a page as a picture', '<img src="data:text/html,<script>alert(1)</script>">', '<img>'],
  ['a drawing, which may hold scripts', '<img src="data:image/svg+xml,x"><svg onload=alert(1)><b>x</b></svg>', '<img>'],
  ['frames and plug-ins', '<iframe srcdoc="x"><p>a</p></iframe><object data=x>y</object><embed src=x>b', 'b'],
  ['forms', '<form action="https://x"><input name=password>文字</form>', '文字'],
  ['acting styles', '<p style="color:red;background:url(javascript:x);width:expression(1)">x</p>', '<p style="color:red">x</p>'],
  ['an address within an address', '<base href="https://x"><meta http-equiv=refresh content="0;url=x"><link href=x>a', 'a'],
  ['a tag that breaks off', 'a<img src="x" onerror="alert(1)', 'a'],
  ['a comment', 'a<!-- <b> -->b<!doctype html><?php x ?>c', 'abc'],
  ['a value that would leave its quotes', `<img alt='"><script>alert(1)</script>'>`, '<img alt="&quot;&gt;&lt;script&gt;alert(1)&lt;/script&gt;">'],
])('takes out %s', (_what, html, clean) => {
  expect(cleanHtml(html)).toBe(clean);
  expect(cleanHtml(clean)).toBe(clean);
});

// Each input is written just as `write` would write it, `controls=""` included, so it serves as
// its own expected result.
test.each([
  ['<p style="text-align: center"><b>蜂蜜</b> &amp; 花粉 &lt;500g&gt;</p>'],
  ['<table><tbody><tr><td colspan="2">1</td></tr></tbody></table>'],
  ['<a href="https://x/?a=1&amp;b=2">x</a><a href="tel:10086">y</a><a href="/z">z</a>'],
  ['<video src="https://x/a.mp4" controls="" width="300" height="200"></video>'],
  ['<img src="data:image/png;base64,AAAA">'],
  ['1 &lt; 2<br>3'],
])('keeps %s', (html) => {
  expect(cleanHtml(html)).toBe(html);
});

test('reads what people leave open', () => {
  const html = '<ul><li>一<li>二</ul><p>a<p>b<div>c</b></div><table><tr><td>1<td>2<tr><td>3</table>1 < 2';
  expect(cleanHtml(html)).toBe(
    '<ul><li>一</li><li>二</li></ul><p>a</p><p>b</p><div>c</div>' +
      '<table><tr><td>1</td><td>2</td></tr><tr><td>3</td></tr></table>1 &lt; 2',
  );
});

test('plain text is one text', () => {
  // The lone "<" reaches the parser as a piece of its own, yet the result must be one string.
  expect(parseHtml('只有 文字 1 < 2 &copy; &#x4e00; &nope;')).toEqual(['只有 文字 1 < 2 © 一 &nope;']);
});

// A reader whose work grows faster than the text does not end within the test's time.
test.each(['<b>', '<!--', '<a href="', '<script>', '</', '<p ', '&#', '<img a=', '<td>', '<a a=1 '])(
  'takes %s any number of times',
  (piece) => {
    // Writing the tree recurses, so the run of `<b>` also depends on the parser's limit on
    // nesting.
    expect(() => cleanHtml(piece.repeat(100_000))).not.toThrow();
  },
);
