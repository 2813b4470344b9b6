/*
 * Checks what happens to single records, working through real data sets with no server behind
 * them. The tests follow a record from its defaults and rules on creation, through conversion,
 * events and refusal on writing, to the effects on other fields and rows. The last one covers
 * finding records by key. Most writes go through `dataSet.data`, whose rows pass assignments on to
 * the record, and `models` shows the record's side.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { UsUtils } from '#/framework/core/session';
import type { Collection } from './Collection';
import type { DataSetConfig } from './DataSetConfig';
import { DataSetContainer } from './DataSetContainer';
import { audit, bool, entity, int, text, type Row } from './entity';

/** Data sets that never reach a server. */
const open = (config: DataSetConfig, rows: Row[] = []) => {
  // Any request fails the test, so what passes here was done locally.
  const container = new DataSetContainer({ request: () => expect.fail('no request expected') });
  return container.createDataSet({ data: rows, ...config }) as Collection;
};

const eventsOf = (dataSet: Collection, ...names: string[]) => {
  const events: string[] = [];
  // All names share one array, so it shows the order of events across different names.
  for (const name of names) dataSet.on(name, () => events.push(name));
  return events;
};

describe('a new record', () => {
  const Case = entity('APP/Test/Cases', 'Case', 'Biz', {
    primary: ['FGUID'],
    sortFields: ['FM2'],
    fields: {
      FGUID: text('FGUID', { default: 'guid' }),
      FM1: int('申请金额'),
      FM2: int('退款金额'),
      Fopen: bool('公开'),
      ...audit('SYS_FOPERATOR', 'SYS_FORGID'),
    },
  });

  it('takes its defaults from the model, the page and the member', () => {
    // This has to stand before `add`, since the operator and organisation defaults are taken from
    // it.
    UsUtils.userInfo = { fuserid: 'U1', forgid: 'O1' };
    const dataSet = open({ model: Case, fields: { FM2: { default: (row) => row.FM1 } } });
    const [{ data }] = dataSet.add({ FM1: 5, Fother: 'x' })!;
    // `FM2` is 5 because the page's default copies `FM1`; `Fother` is not declared and is kept all
    // the same.
    expect(data).toMatchObject({ FM1: 5, FM2: 5, Fopen: false, SYS_FOPERATOR: 'U1', SYS_FORGID: 'O1+O1', Fother: 'x' });
    expect(data.FGUID.length).toBeGreaterThan(10);
    // The page's default was laid over a copy of the field, so the shared entity still has none.
    expect(Case.fields.FM2.default).toBeUndefined();
  });

  // The columns are the case, the rule, the existing rows, the new row and the expected value;
  // `at` is split off as the position. Added at the end, `prior` finds 'b'. At 0 there is no row
  // before, and the result is undefined rather than the expression's 'x'. Under `emptyExec` 0
  // counts as empty, while without a policy it is kept.
  it.each<[string, Row, Row[], Row, any]>([
    ['first row', { rule: 'first' }, [{ F: 'a' }, { F: 'b' }], {}, 'a'],
    ['row before', { rule: 'prior' }, [{ F: 'a' }, { F: 'b' }], {}, 'b'],
    ['row before the first', { rule: 'prior' }, [{ F: 'a' }], { at: 0 }, undefined],
    ['expression without rows', { rule: 'first' }, [], {}, 'x'],
    ['over an empty value', { execPolicy: 'emptyExec' }, [], { F: 0 }, 'x'],
    ['not over 0', {}, [], { F: 0 }, 0],
    ['over any value', { execPolicy: 'mustExec' }, [], { F: 'y' }, 'x'],
  ])('default: %s', (_case, rule, rows, { at, ...row }, expected) => {
    const dataSet = open({ fields: { F: { default: { exps: () => 'x', ...rule } } } }, rows);
    expect(dataSet.add(row, { at })![0].data.F).toBe(expected);
  });

  it('is not made from values that break a rule', () => {
    const dataSet = open({ fields: { F: { validateList: [{ expr: (value) => value < 10, exprMsg: () => '太大' }] } } });
    const errors = vi.fn();
    dataSet.on('fieldvalidateerror', (_nothing, _dataSet, _record, { result }) => errors(result.message));
    // 10 fails `value < 10` and is left out with an error; 9 passes, so a refused row does not
    // stop the rest.
    expect(dataSet.add([{ F: 10 }, { F: 9 }])).toHaveLength(1);
    expect(errors.mock.calls).toEqual([['太大']]);
  });
});

describe('writing a field', () => {
  // An empty text becomes null, not false. Trimming applies to `dbString` but leaves `dbText` as
  // typed, even with `autoTrim` on.
  it.each<[string, any, any]>([
    ['dbBoolean', '是', true],
    ['dbBoolean', 'no', false],
    ['dbBoolean', '', null],
    ['dbBoolean', 2, false],
    ['bool', 1, true],
    ['dbString', ' a ', 'a'],
    ['dbText', ' a ', ' a '],
  ])('%s %j becomes %j', (dbtype, value, expected) => {
    // The start value differs from every expected one, so a write that did nothing would show.
    const dataSet = open({ autoTrim: true, fields: { F: { dbtype } } }, [{ F: 'old' }]);
    dataSet.data[0].F = value;
    expect(dataSet.data[0].F).toBe(expected);
  });

  let dataSet: Collection;
  beforeEach(() => {
    // A new data set for each test keeps the refusing listener of one test out of the others.
    dataSet = open({ fields: { F: { validateList: [{ expr: (value) => value !== 'bad' }] } } }, [{ F: 'a' }]);
  });

  it('tells of it, and marks the record changed', () => {
    const events = eventsOf(dataSet, 'beforechange', 'afterchange', 'dirtychange');
    // Writing the value that is already there raises no event.
    dataSet.data[0].F = 'a';
    expect(events).toEqual([]);
    dataSet.data[0].F = 'b';
    expect(events).toEqual(['beforechange', 'dirtychange', 'afterchange']);
    expect(dataSet.models[0].getModify()).toEqual({ F: 'b' });
    // A field that was never declared can be written too and shows up in the serialised row.
    dataSet.data[0].other = 1;
    expect(JSON.parse(JSON.stringify(dataSet.data))).toEqual([{ F: 'b', other: 1 }]);
  });

  it('can be refused by a listener or a rule, and needs a name', () => {
    // No listener exists yet, so the rule alone refuses this. The 'b' below would pass the rule
    // and is stopped by `cancel`.
    dataSet.data[0].F = 'bad';
    dataSet.on('beforechange', (record) => (record.cancel = true));
    dataSet.data[0].F = 'b';
    expect(dataSet.data[0].F).toBe('a');
    expect(dataSet.getDirty()).toBe(false);
    expect(() => (dataSet.data[0][''] = 'x')).toThrow('x:设置值时字段不能为空');
  });
});

it('fills dependent fields anew, also through others, and sums over the rows', () => {
  const dataSet = open(
    {
      fields: {
        price: { dbtype: 'dbDouble', fireTarget: ['sum'] },
        sum: {
          default: (row) => row.price * 2,
          fireTarget: ['note'],
          summaryUpdates: [{ targetField: 'total', summaryType: 'sum' }],
        },
        note: { default: (row) => `=${row.sum}` },
        total: {},
      },
    },
    [{ sum: 0.1 }, { sum: 0.2 }, {}],
  );
  const [first] = dataSet.data;
  // 0.05 * 2 equals the present sum of 0.1; the second write then has to bring `sum` to 0.4 and,
  // through it, `note` and `total`.
  first.price = 0.05;
  first.price = 0.2;
  // The total is 0.4 + 0.2, with the empty third row adding nothing. Plain floating-point addition
  // gives 0.6000000000000001, so the exact 0.6 requires rounding.
  expect(first).toMatchObject({ sum: 0.4, note: '=0.4', total: 0.6 });
  // Dependence runs one way: writing `note` leaves `sum` alone.
  first.note = 'own';
  expect(first.sum).toBe(0.4);
});

it('holds one value of a redundant field for all rows', () => {
  const shop = { redundant: true, fireTarget: ['label'] };
  const dataSet = open({ fields: { shop, label: { default: (row) => `#${row.shop}` } } }, [{ shop: 'A' }, { shop: 'A' }]);
  // Written through the first row, the value must reach the second, refill the label in both, pass
  // to new rows and mark the second record modified.
  dataSet.data[0].shop = 'B';
  expect(dataSet.data.map(({ shop, label }) => shop + label)).toEqual(['B#B', 'B#B']);
  expect(dataSet.add({})![0].data.shop).toBe('B');
  expect(dataSet.models[1].getModify()).toMatchObject({ shop: 'B' });
});

it('is found by its row, key and id, among records with the same key too', () => {
  // The first two keys both read '123' when simply joined, so the parts must be kept apart. The
  // third row repeats the first key.
  const dataSet = open({ primary: ['A', 'B'], fields: ['A', 'B', 'C'] }, [
    { A: '1', B: '23' },
    { A: '12', B: '3' },
    { A: '1', B: '23', C: 'twin' },
  ]);
  const [first, second, twin] = dataSet.models;
  expect(dataSet.getModel({ A: '12', B: '3' })).toBe(second);
  expect(dataSet.getModel({ A: '1', B: '23' })).toBe(first);
  // Once the first record is gone, the same key must lead to its twin.
  dataSet.remove(first);
  expect(dataSet.getModel({ A: '1', B: '23' })).toBe(twin);
  // Changing a key field must move the record to its new key; the old one then finds nothing, as
  // no other record has it.
  twin.data.B = '4';
  expect(dataSet.getModel(twin.getPrimaryVal())).toBe(twin);
  expect(dataSet.getModel({ A: '1', B: '23' })).toBeUndefined();
  expect(dataSet.getModel(second.id)).toBe(second);
});
