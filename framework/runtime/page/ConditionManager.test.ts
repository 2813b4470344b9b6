/*
 * Checks how `ConditionManager` keeps the conditions of several parties apart and joins them in a
 * new query on each request. The tests look at the result as flat name and value pairs, as text,
 * or as a tree where the nesting matters.
 */
import { expect, test } from 'vitest';
import { Params } from '#/framework/data/Params';
import { Where } from '#/framework/data/Where';
import { ConditionManager } from '#/framework/runtime/page/ConditionManager';

const eq = (name: string, value: any) => {
  const where = new Where();
  where.eq(name, value);
  return where;
};
const asked = (conditions: ConditionManager) =>
  conditions
    .getCondition()
    .where.conditions()
    .map(({ name, value }) => `${name}=${value}`);

test('every party sets and removes its own condition only', () => {
  const conditions = new ConditionManager();
  expect(conditions.getCondition().toJSON()).toEqual({});

  conditions.addCondition('list', { Fstate: '1' });
  conditions.addFilterCondition(eq('FNAME', 'tea'));
  conditions.addPushCondition(new Params({ where: eq('FGUID', 'a') }));
  conditions.addCondition('search', { FCITY: 'Wuxi' });
  // The order is fixed: pushed, filter, custom, then the named ones in the order they were added,
  // whatever the order of the calls.
  expect(asked(conditions)).toEqual(['FGUID=a', 'FNAME=tea', 'Fstate=1', 'FCITY=Wuxi']);

  conditions.addFilterCondition(eq('FNAME', 'rice'));
  conditions.removeCondition('list');
  // An empty record stores nothing under 'search', so the name no longer adds to the query.
  conditions.addCondition('search', {});
  expect(asked(conditions)).toEqual(['FGUID=a', 'FNAME=rice']);
});

test('asking again, or adding to an answer, changes nothing that is stored', () => {
  const conditions = new ConditionManager();
  conditions.addPushCondition({ FGUID: 'a' });
  conditions.addCondition('list', { Fstate: '1' });
  const before = conditions.getCondition().toStr();
  // Changes only the answer: the first stored tree is copied before the others are added to it.
  conditions.getCondition().where.eq('extra', 'x');
  expect(conditions.getCondition().toStr()).toBe(before);
});

test('values of a record are typed by their kind, as the server expects it', () => {
  const conditions = new ConditionManager();
  conditions.addCustomCondition({ name: 'tea', open: true, count: 3 });
  const types = conditions.getCondition().where.conditions().map(({ dataType }) => dataType);
  // The type is looked up by `typeof`, so the number 3 goes out as 'dbString'. The comparison is
  // exact, including the space at the end of 'dbBoolean '.
  expect(types).toEqual(['dbString', 'dbBoolean ', 'dbString']);
});

test('alternatives stay together beside other conditions', () => {
  const either = new Where({ join: 'or' });
  either.eq('FNAME', 'tea');
  either.eq('FNAME', 'rice');
  const conditions = new ConditionManager();
  // The "or" tree becomes one item of an "and" tree. Were its two names merged into the outer
  // level, a row would have to match both.
  conditions.addCustomCondition(either);
  conditions.addCondition('list', { Fstate: '1' });
  expect(conditions.getCondition().where.toJSON()).toMatchObject({
    join: 'and',
    items: [{ join: 'or', items: [{ value: 'tea' }, { value: 'rice' }] }, { join: 'and' }],
  });
});
