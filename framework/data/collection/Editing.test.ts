/*
 * Checks how the rows of a data set are edited on the phone: added, removed, ordered, restored,
 * and validated before a save. Nearly all cases open a data set of one-letter rows, edit it and
 * read the rows back as one string, so that an expected order is a word such as "abcxy". No case
 * may reach the server, since the container's request fails with an error.
 */
import { describe, expect, it, vi } from 'vitest';
import type { Collection } from '../Collection';
import type { DataSetConfig } from '../DataSetConfig';
import { DataSetContainer } from '../DataSetContainer';
import type { Row } from '../entity';

/**
 * Each letter of `names` becomes one loaded row, and '' opens an empty data set. `config` is
 * spread last, so a case can replace the fields or the data.
 */
const open = (config: DataSetConfig = {}, names = 'abc') => {
  const container = new DataSetContainer({ request: () => expect.fail('no request expected') });
  const data = [...names].map((F) => ({ F }));
  return container.createDataSet({ id: 'D', fields: ['F'], data, ...config }) as Collection;
};
const shown = (dataSet: Collection) => dataSet.data.map((row) => row.F).join('');
const rows = (names: string) => [...names].map((F) => ({ F }));

describe('adding and removing', () => {
  // Rows added at a position go in one after another at the same index, so y pushes x back. A
  // position beyond the end becomes the last index: with three rows 10 turns into 2, x gives
  // "abxc" and y then "abyxc".
  it.each<[string, (dataSet: Collection) => unknown, string]>([
    ['at the end', (dataSet) => dataSet.add(rows('xy')), 'abcxy'],
    ['at a place', (dataSet) => dataSet.add(rows('xy'), { at: 0 }), 'yxabc'],
    ['beyond the end', (dataSet) => dataSet.add(rows('xy'), { at: 10 }), 'abyxc'],
    ['koUnshift', (dataSet) => dataSet.data.koUnshift(rows('xy')), 'yxabc'],
    ['koSplice', (dataSet) => dataSet.data.koSplice(1, 1, { F: 'x' }), 'axc'],
    ['koShift', (dataSet) => dataSet.data.koShift(), 'bc'],
    ['some', (dataSet) => dataSet.remove([dataSet.data[0], dataSet.models[2]]), 'b'],
    ['all', (dataSet) => dataSet.removeAll(), ''],
  ])('%s', (_case, edit, expected) => {
    const dataSet = open();
    edit(dataSet);
    expect(shown(dataSet)).toBe(expected);
    // `data` and `models` run in parallel, so an edit has to reach both, also one made through the
    // array's own ko methods.
    expect(dataSet.models.map((record) => record.data.F).join('')).toBe(expected);
    expect(dataSet.getDirty()).toBe(true);
  });

  it('moves the current record on to the next row, the one before, or none', () => {
    const dataSet = open();
    dataSet.setCurRecord(dataSet.data[1]);
    dataSet.remove(dataSet.data[1]);
    expect(dataSet.curRecord.F).toBe('c');
    // This takes out c, which is current and last, so the row before it takes over.
    dataSet.remove(dataSet.data[1]);
    expect(dataSet.curRecord.F).toBe('a');
    dataSet.remove(dataSet.data[0]);
    expect(dataSet.curRecordIsNull()).toBe(true);
    // With no rows left, `remove` returns early and must not throw.
    dataSet.remove({ F: 'a' });
  });

  it('can be refused', () => {
    const dataSet = open();
    // `add` and `remove` clear `cancel` before they announce the step, so it counts only when a
    // listener sets it during the event.
    for (const event of ['beforeadd', 'beforeremove']) dataSet.on(event, () => (dataSet.cancel = true));
    expect(dataSet.add({})).toBeUndefined();
    expect(dataSet.remove(dataSet.data)).toBeUndefined();
    expect(shown(dataSet)).toBe('abc');

    // Operations without insert, delete and update make the data set readonly. Then both methods
    // throw, where a refusal by a listener returns undefined.
    const readonly = open({ operation: ['oquery'] });
    expect(() => readonly.add({})).toThrow('D数据集只读,无法添加数据!');
    expect(() => readonly.remove(readonly.data[0])).toThrow('D数据集只读,无法删除数据!');
  });
});

it('makes a row of the first value written while there is none', () => {
  const dataSet = open({}, '');
  const early = dataSet.curRecord;
  // Null makes no row. The first real value does, and the next one goes into that same row, not
  // into a second.
  early.F = null;
  expect(dataSet.getCount()).toBe(0);
  early.F = 'x';
  early.F = 'y';
  expect(shown(dataSet)).toBe('y');
  expect(dataSet.curRecord).toBe(dataSet.data[0]);
});

it('goes back to the loaded rows', () => {
  const dataSet = open();
  dataSet.add({ F: 'x' });
  dataSet.data[0].F = 'A';
  dataSet.remove(dataSet.data[1]);
  // The position is read before the rows are restored: c stands at 1 in "Acx", so the row at 1
  // afterwards, b, becomes current.
  dataSet.reset(dataSet.data[1]);
  expect(shown(dataSet)).toBe('abc');
  expect(dataSet.curRecord.F).toBe('b');
  expect(dataSet).toMatchObject({ removed: [] });
  expect(dataSet.getDirty()).toBe(false);
  // `isRaw` keeps a copy of the added rows, which `reset` adds again after the loaded ones. The x
  // above was added without it and is gone.
  dataSet.add({ F: 'raw' }, { isRaw: true });
  dataSet.reset();
  expect(shown(dataSet)).toBe('abcraw');
});

it('moves rows and numbers them', () => {
  const dataSet = open({ fields: ['F', 'N'], element: { eleInputOrder: { field: 'N' } } });
  // The three moves lead from "abc" over "cba" and "bac" back to "abc".
  dataSet.swapIndex(0, 2);
  dataSet.moveBottom(dataSet.data[0]);
  dataSet.models[1].moveUp();
  expect(shown(dataSet)).toBe('abc');
  dataSet.moveTop(dataSet.data[1]);
  expect(dataSet.data.map(({ F, N }) => F + N)).toEqual(['b0', 'a1', 'c2']);
});

describe('checks before a save', () => {
  // Changes the first row after loading, validates, and returns the announced error, or undefined
  // if the checks pass. A failure must be announced exactly once.
  const failure = (config: DataSetConfig, change: Row) => {
    const dataSet = open(config);
    const announced = vi.fn();
    dataSet.on('validateerror', (_dataSet, error) => announced(error));
    Object.assign(dataSet.data[0], change);
    const passed = dataSet.validate();
    expect(announced).toHaveBeenCalledTimes(passed ? 0 : 1);
    return announced.mock.calls[0]?.[0];
  };
  const name = { F: { label: '名称', required: true, length: 50 } };

  // A wide character counts as two towards `length`: 25 make 50 and just fit, 26 make 52.
  it.each<[string, DataSetConfig, Row, string | undefined]>([
    ['a required value', { fields: name }, { F: '' }, '名称不能为空'],
    ['25 wide characters', { fields: name }, { F: '健'.repeat(25) }, undefined],
    ['26 wide characters', { fields: name }, { F: '健'.repeat(26) }, '名称输入的字符超出'],
    ['a rule', { validateList: [{ expr: (_, row) => row.F !== 'x', exprMsg: (_, row) => `${row.F}?` }] }, { F: 'x' }, 'x?'],
    ['a rule without words', { validateList: [{ expr: () => false }] }, { F: 'x' }, undefined],
  ])('%s', (_case, config, change, message) => {
    expect(failure(config, change)?.result.message).toBe(message);
  });

  it('pass over a long text that the server has sent, and no new one', () => {
    const F = '健'.repeat(26);
    const dataSet = open({ fields: { ...name, G: {} }, data: [{ F }] });
    // Writing G makes the record one that is checked, while F still holds its loaded text. The
    // same text in an added row fails.
    dataSet.data[0].G = 'x';
    expect(dataSet.validate()).toBe(true);
    dataSet.add({ F });
    expect(dataSet.validate()).toBe(false);
  });

  it('pass over records that nobody touched', () => {
    expect(failure({ fields: { G: { required: true }, F: {} } }, {})).toBeUndefined();
    expect(failure({ fields: { G: { required: true }, F: {} }, isCheckAllRec: true }, {}).errorType).toBe('cannot be empty');
  });
});

it('announces changed flags of fields alone', () => {
  const dataSet = open({ fields: { A: { required: true }, B: {} } });
  const changes = vi.fn();
  dataSet.on('fieldrequiredchange', (_dataSet, fields, flag) => changes(fields.map((field: Row) => field.name), flag));
  // A is already required and "missing" is no field, so the event names B alone. The second call
  // changes nothing and announces nothing.
  dataSet.setFieldRequired(['A', 'B', 'missing'], true);
  dataSet.setFieldRequired(['A', 'B'], true);
  expect(changes.mock.calls).toEqual([[['B'], true]]);
});
