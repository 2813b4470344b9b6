/*
 * Checks the way from HTML text to blocks, with the real parser in front of `blocksOf`. The first
 * table of cases compares the order and nesting of blocks in outline, the second the look of a
 * single run, and the last test sizes and alignment.
 */
import { expect, test } from 'vitest';
import { blocksOf, type Block } from '#/framework/components/richText/blocks';
import { parseHtml } from '#/framework/core/html';

/**
 * With 10 as the plain size the expected sizes are easy to reckon: `h2` is 14.
 */
const read = (html: string) => blocksOf(parseHtml(html), { fontSize: 10 });

/** Blocks as short lines: texts in their own words, all else by kind. */
const outline = (blocks: Block[]): unknown[] =>
  blocks.map((block) => {
    // The bar shows where one run ends and the next begins.
    if (block.kind === 'text') return block.runs.map(({ text }) => text).join('|');
    if (block.kind === 'item') return [block.marker, ...outline(block.blocks)];
    if (block.kind === 'quote') return ['>', ...outline(block.blocks)];
    if (block.kind === 'table') return block.rows.map((row) => row.map(({ blocks: cell }) => outline(cell).join()));
    return block.kind === 'rule' ? '---' : `${block.kind} ${block.url}`;
  });

test.each([
  ['plain text with its lines', '一\n  二', ['一\n  二']],
  ['blanks as one', '<p> 一 <b> 二 </b>\n\n</p> <p>三</p>', ['一 |二', '三']],
  ['line ends', '<p>一<br>二<br></p><p><br></p>', ['一|\n|二', ' ']],
  ['a picture in the middle of a text', '<p>一<span><img src="a.png"></span>二</p>', ['一', 'picture a.png', '二']],
  ['lists in lists', '<ul><li>一<ol start="3"><li>二</li></ol></li></ul>', [['•', '一', ['3.', '二']]]],
  ['a quotation and a rule', '<blockquote>一</blockquote><hr>', [['>', '一'], '---']],
  ['a table', '<table><tbody><tr><th>一</th><td>二<br>三</td></tr></tbody></table>', [[['一', '二|\n|三']]]],
  ['a video by its source', '<video><source src="a.mp4"></video><video></video><img>', ['video a.mp4']],
])('lays out %s', (_what, html, blocks) => {
  expect(outline(read(html))).toEqual(blocks);
});

// 12pt is 12 * 4 / 3 = 16, and font size 5 is 1.4 times 10. Values that cannot be read leave the
// plain look.
test.each([
  ['<b>x</b>', { fontWeight: 'bold' }],
  ['<h2>x</h2>', { fontSize: 14, fontWeight: 'bold' }],
  ['<span style="font-size: 12pt; COLOR: #f00">x</span>', { fontSize: 16, color: '#f00' }],
  ['<font color="red" size="5">x</font>', { color: 'red', fontSize: 14 }],
  ['<u><s>x</s></u>', { textDecorationLine: 'line-through' }],
  ['<span style="color: var(--x); font-size: huge">x</span>', {}],
  ['<b><span style="font-weight: normal">x</span></b>', { fontWeight: 'normal' }],
])('%s looks like that', (html, style) => {
  const [block] = read(html);
  // Properties that a case does not name are not compared.
  expect(block).toMatchObject({ runs: [{ text: 'x', style: { fontSize: 10, ...style } }] });
});

test('pictures keep the size they were given, and words their side', () => {
  expect(read('<img src="a" width="300" height="200px"><img src="b" style="width: 50%">')).toEqual([
    { kind: 'picture', url: 'a', width: 300, height: 200 },
    { kind: 'picture', url: 'b', width: '50%' },
  ]);
  // The paragraph inherits its side from the element around it.
  expect(read('<div align="center"><p>x</p></div>')).toMatchObject([{ align: 'center' }]);
});
