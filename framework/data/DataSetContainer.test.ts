/*
 * Checks how a container orders, names, keys and finds its data sets, and what it asks of the
 * server. `Child` names `Parent` in its relation, which is what ties the two together in these
 * tests. `open` builds a container whose request fails the test, so a test that expects traffic
 * has to pass its own mock.
 */
import { expect, it, vi } from 'vitest';
import type { Collection } from './Collection';
import { DataSetContainer, type ContainerOptions } from './DataSetContainer';
import { entity, text } from './entity';
import type { FuncReply, RequestDescription } from '#/framework/core/request';

const Parent = entity('APP/Test/Sets', 'Parent', 'Biz', { id: 'Parent01', primary: [], fields: { FNAME: text('名称') } });
const Child = entity('APP/Test/Sets', 'Child', 'Biz', {
  id: 'Child01',
  primary: [],
  relation: { type: 'ONE_MANY', parentId: 'Parent', parentField: ['FNAME'], selfField: ['FPARENT'] },
  fields: { FPARENT: text('主') },
});

/**
 * The options are spread last, so a test's own `request` replaces the failing one.
 */
const open = (options: Partial<ContainerOptions> = {}) =>
  new DataSetContainer({ request: () => expect.fail('no request expected'), ...options });

it('creates parents first, and finds data sets by id and entity', () => {
  const container = open({ cacheKeyPrefix: () => 'p1_', pageSize: 5 });
  // The child is listed first on purpose: its `parentId` must pull the parent ahead of it.
  const sets = container.createDataSets([{ model: Child, aliasName: 'lines' }, { model: Parent }]);
  // Results go by alias where there is one, else by id. The container's map below uses prefix and
  // id instead, so `lines` is kept as `p1_Child01`.
  expect(Object.keys(sets)).toEqual(['Parent01', 'lines']);
  expect(sets.lines.className).toBe('ChildCollection');
  expect(sets.Parent01.pageSize).toBe(5);
  expect([...container._collectionMap.keys()]).toEqual(['p1_Parent01', 'p1_Child01']);
  // `Child` is no key in the map, so this lookup falls through to the search by entity id.
  expect(container.getDataSet('Child')).toBe(container.getDataSet('Child01'));
  expect(container.getDataSet('other')).toBeUndefined();
  expect(container.descendants(Parent.modelFile)).toEqual([Child.modelFile]);
  // With no parent in the container, the same model becomes an ordinary data set.
  expect(open().createDataSets([{ model: Child }]).Child01.className).toBe('Collection');
});

it('asks again for a configuration that it has not got', async () => {
  const request = vi.fn(async () => ({ success: false, msg: '稍后再试' }) as FuncReply);
  const container = open({ request });
  await expect(container.createDataSetByModelUrl('M')).rejects.toThrow('稍后再试');
  request.mockResolvedValue({ success: true, dataPack: { id: 'D', fields: ['F'] } });
  // The failed reply was not kept, so the first round asks again; the second uses the stored
  // configuration. One failure and one success make two requests.
  for (const _time of [1, 2]) expect((await container.createDataSetByModelUrl('M')).id).toBe('D');
  expect(request).toHaveBeenCalledTimes(2);
});

it('asks what the page may do, and leaves the shared model as it is', async () => {
  const policies = [{ modelFile: Parent.modelFile, operation: ['insert'], fields: { FNAME: { readonly: true } } }];
  const request = vi.fn(async (_request: RequestDescription) => ({ success: true, dataPack: policies }));
  const container = open({ request, policyUrl: '/data/policy' });
  const body = { modelPath: 'F', taskguid: 'U' };
  const sets = await container.remoteCreatePolicyDataSet(body, [{ model: Child }, { model: Parent }]);
  // The parent's file comes first although the child was listed first, since the files are
  // gathered after ordering.
  const data = { ...body, modelFilePaths: JSON.stringify([Parent.modelFile, Child.modelFile]) };
  expect(request.mock.calls[0][0]).toEqual({ url: '/data/policy', method: 'post', data });
  const parent = sets.Parent01 as Collection;
  expect([parent.allowAdd(), parent.allowRemove(), parent.allowUpdate(), parent.funcPath]).toEqual([true, false, false, 'F']);
  expect(parent.fieldIsReadonly('FNAME')).toBe(true);
  // The policy is merged into copies of the fields; written into the entity, it would reach every
  // data set that uses the model.
  expect(Parent.fields.FNAME.readonly).toBeUndefined();
  await expect(open().getPolicy({}, [])).rejects.toThrow('没有定义policyUrl');
});
