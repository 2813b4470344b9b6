import { globSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { expect, test } from 'vitest';

/** Pages are wired by names: whatever a page speaks of has to be there. */
const read = (pattern: string) =>
  globSync(pattern, { cwd: join(import.meta.dirname, '..') })
    .filter((file) => !file.endsWith('.test.ts'))
    .map((file) => ({ file, text: readFileSync(join(import.meta.dirname, '..', file), 'utf8') }));

const sources = read('pages/**/*.{ts,tsx}');
const funcs = sources.filter(({ file }) => file.includes('/func/'));
const framework = read('framework/**/*.{ts,tsx}');

const found = (texts: { text: string }[], pattern: RegExp) =>
  new Set(texts.flatMap(({ text }) => [...text.matchAll(pattern)].map((match) => match.slice(1).find(Boolean)!)));

/**
 * `id="MbText_x"`, `id: 'MbText_x'`, one of two in `id={…}`, and the data sets and push nodes that a page declares, also
 * those that it names first: `const dataset = 'MbDataSet_x'`. A form that saves brings its bar, named like its data set.
 */
const ids = new Set([
  ...found(sources, /\b[iI]d(?:="|: ')(\w+)["']/g),
  ...[...found(sources, /\bid=\{([^}]+)\}/g)].flatMap((choice) => choice.match(/\w+_\w+/g) ?? []),
  ...found(sources, /^(?:export )?const \w+ = '(MbDataSet_\w+)'/gm),
  ...found(sources, /^\s+(Mb(?:DataSet|PushData)_\w+): (?:\{|open)/gm),
  ...found(sources, /[{,] (Mb(?:DataSet|PushData)_\w+): (?:\{|open)/g),
  ...[...found(sources, /<MbForm dataset="MbDataSet_(\w+)" showSaveBtn/g)].map((end) => `MbFlowBar_${end}`),
]);
const endsOf = (list: string[]) => new Set(list.map((id) => id.slice(id.lastIndexOf('_') + 1)));
const ends = endsOf([...ids]);
const controls = endsOf([...ids].filter((id) => !/^Mb(DataSet|PushData)_/.test(id)));

const unknown = (texts: typeof sources, pattern: RegExp, isKnown: (name: string) => boolean) =>
  texts.flatMap(({ file, text }) =>
    [...new Set([...text.matchAll(pattern)].map((match) => match[1]))]
      .filter((name) => !isKnown(name))
      .map((name) => `${name} in ${file}`),
  );

test('controls, data sets and push nodes that pages speak of exist', () => {
  expect(unknown(sources, /\b(Mb[A-Z]\w+_\w{4,})\b/g, (id) => ids.has(id))).toEqual([]);
});

test('every handler answers an event of something that is there', () => {
  const events = new Set([
    ...found(framework, /(?:fire|handles|raise|handle|flagged|forPageOnly)\('(\w+)'/g),
    ...found(framework, /^ {6}(\w+): \(.*\) => (?:void )?\{?$/gm),
  ]);
  const moments = ['initPage', 'didMount', 'didShow', 'didReturn', 'didHide', 'willUnmount'];
  const isKnown = (name: string) => {
    const [, event, end] = /^(.+?)_([^_]+)$/.exec(name)!;
    return events.has(event) && (event.startsWith('on') ? controls : ends).has(end);
  };
  expect(unknown(funcs, /^ {2}(?:async )?((?:on|after|before|begin|load|callback)\w*_\w+)[(:]/gm, isKnown)).toEqual([]);
  expect(unknown(funcs, /^ {2}(?:async )?__(\w+?)_\w+[(:]/gm, (moment) => moments.includes(moment))).toEqual([]);
});

test('what pages call on each other exists', () => {
  const handlers = found(funcs, /^ {2}(?:async )?(\w+)\(/gm);
  expect(unknown(sources, /callEventFunc\('(\w+)'/g, (name) => handlers.has(name))).toEqual([]);
});

test('every page that is named is there, and once', () => {
  const screens = sources.map(({ file }) => file).filter((file) => /\/view\/[^/]+\.tsx$/.test(file));
  const named = found([...sources, ...read('server/sample/*.ts')], /\bpage: '(\w+)'|\btoRouteName\('(\w+)'|\?open=(\w+)/g);
  const meant = [...named].map((name) => [name, screens.filter((file) => basename(file, '.tsx') === name)]);
  // Two pages may bear one name as long as nobody calls them by it alone: neither would open.
  expect(meant.filter(([, pages]) => pages.length !== 1)).toEqual([]);
});
