import { describe, expect, it } from 'vitest';
import { Orders } from './Orders';
import { Params } from './Params';
import { Where } from './Where';

const conditions = (build: (where: Where) => void) => {
  const where = new Where();
  build(where);
  return where.conditions().map(({ name, sign, value, dataType }) => [name, sign, value, dataType].join(' '));
};

describe('conditions', () => {
  it.each<[string, (where: Where) => void, string[]]>([
    ['equality', (where) => where.eq('F', 'DD001'), ['F eq DD001 dbString']],
    ['no value asks for rows without one', (where) => where.gt('F', undefined), ['F isnull null dbString']],
    ['neither does the text null', (where) => where.eq('F', 'null'), ['F isnull null dbString']],
    ['a type', (where) => where.addCondition('F', 1, 'dbInt', 'gteq'), ['F gteq 1 dbInt']],
    ['dates become texts', (where) => where.lt('F', new Date(2024, 0, 2, 3, 4, 5)), ['F lt 2024-01-02 03:04:05 dbString']],
    ['functions are asked', (where) => where.def('F', () => 7), ['F eq 7 dbString']],
    ['a text with commas is a list', (where) => where.in('F', '1,2'), ['F in 1,2 dbString']],
    ['an empty list says nothing', (where) => where.notIn('F', []), []],
    ['the fifth argument of like covers', (where) => {
      where.eq('F', 1);
      where.like('F', 'a', 'dbText', true, true);
    }, ['F like a dbText']],
    ['covering leaves groups alone', (where) => {
      const group = new Where();
      group.eq('F', 1);
      where.addWhere(group);
      where.eq('F', 2, undefined, true);
    }, ['F eq 1 dbString', 'F eq 2 dbString']],
  ])('%s', (_case, build, expected) => expect(conditions(build)).toEqual(expected));

  it('travel as the server reads them', () => {
    const where = new Where();
    where.eq('FNUMBER', 'DD001');
    where.addWhere(new Where());
    const either = new Where({ join: 'or' });
    either.like('FNAME', '李');
    either.in('Fstate', ['1', '2']);
    where.addWhere(either);
    where.addWhere(either.copy());
    expect(where.toStr()).toBe(
      '{"join":"and","items":[' +
        '{"sign":"eq","name":"FNUMBER","tablefilter":false,"dataType":"dbString","value":"DD001","enabled":true},' +
        '{"join":"or","items":[' +
        '{"sign":"like","name":"FNAME","tablefilter":false,"dataType":"dbString","value":"李","enabled":true},' +
        '{"sign":"in","name":"Fstate","tablefilter":false,"dataType":"dbString","value":["1","2"],"enabled":true}]}]}',
    );
    expect(new Where().toStr()).toBe('null');
  });

  it('are read from configurations, with functions as values and fields named by reference', () => {
    const data = {
      join: 'or',
      items: [
        { sign: 'eq', name: '&[FNAME]', value: (row: any) => row.name },
        { sign: 'eq', name: "this.get('FCITY')", value: 'x' },
        { items: [{ sign: 'eq', name: 'FLOST', value: 1 }] },
        { join: 'and', items: null },
        { join: 'and', items: [{ sign: 'gt', name: 'FSUM', value: 1, dataType: 'dbInt' }] },
      ],
    };
    const where = new Where({ criterionData: data }, [{ name: '李' }]);
    expect(where.join).toBe('or');
    const read = where.conditions().map(({ name, value }) => [name, value]);
    expect(read).toEqual([['FNAME', '李'], ['FCITY', 'x'], ['FSUM', 1]]);
    expect(where.getConditionByKey('FSUM')?.dataType).toBe('dbInt');
  });
});

describe('a query parameter', () => {
  it('turns into the keys of a query', () => {
    const params = new Params({ returnTotal: false, orders: new Orders(), modelFilePath: 'M' });
    params.where.eq('F', 1);
    params.where.setPage(3, -1);
    params.orders!.addOrder('F', 'desc');
    params.slaveEntities = [new Params({ modelFilePath: 'S' })];
    const { __body, __slaveEntities, ...keys } = params.toStringWithKey();
    expect(keys).toEqual({ pageNum: -1, pageSize: -1, __returnCount: false, modelFilePath: 'M' });
    const orderBy = [{ name: 'F', type: 'desc' }];
    expect(JSON.parse(__body)).toEqual({ queryCdions: expect.objectContaining({ join: 'and' }), orderBy });
    expect(JSON.parse(__slaveEntities)).toEqual([{ __body: '{}', modelFilePath: 'S' }]);

    params.setPage(2, 10);
    expect(params.toStringWithKey()).toMatchObject({ pageNum: 2, pageSize: 10 });
  });

  it('is copied with all it holds, and then stands alone', () => {
    const params = new Params({ orders: new Orders({ orderData: [{ name: 'F' }] }) });
    params.where.eq('F', 1);
    const copy = params.copy();
    expect(copy.toStringWithKey()).toEqual(params.toStringWithKey());
    copy.where.eq('G', 1);
    copy.orders!.addAsc('G');
    expect(params.toStr()).not.toContain('"G"');
  });
});
