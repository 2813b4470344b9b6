/*
 * Starts a test server that keeps its tables in memory as plain arrays, and opens containers bound
 * to it. A query filters and pages a table, while a save changes the same arrays, so later queries
 * see what was saved. Queries and saves take their delays from one queue, in the order in which
 * they arrive.
 */
import { uriconfig } from '#/framework/core/config';
import { request } from '#/framework/core/request';
import { startServer } from '#/framework/core/server.fixture';
import { DataSetContainer, type ContainerOptions } from './DataSetContainer';
import { entity, text, type Row } from './entity';

/** Two entities for tests: orders and their lines. The server gives a new order its number. */
export const Order = entity('APP/Test/Orders', 'Order', 'Biz', {
  id: 'Order01',
  primary: ['FNUMBER'],
  fields: {
    FGUID: text('FGUID', { default: 'guid' }),
    FNUMBER: text('单号', { default: 'createNumber' }),
    Fname: text('名称'),
    Fstate: text('状态'),
  },
});

export const Line = entity('APP/Test/Orders', 'Line', 'Biz', {
  id: 'Line01',
  primary: ['FGUID'],
  relation: { type: 'ONE_MANY', parentId: 'Order01', parentField: ['FNUMBER'], selfField: ['FNUMBER'] },
  fields: { FGUID: text('FGUID', { default: 'guid' }), FNUMBER: text('单号'), Fgoods: text('商品') },
});

const children: Record<string, string> = { Order: 'Line' };
/**
 * Takes the word between the bar and the dot, so "a|Order.b" gives "Order". A path without such a
 * part throws.
 */
const entityOf = (modelFile: string) => modelFile.match(/\|(\w+)\./)![1];

/** A server that answers the generic data interface from plain rows, and remembers each body. */
export async function startDataServer(tables: Record<string, Row[]>) {
  const server = await startServer();
  const queries: Row[] = [];
  const saves: Row[] = [];
  /** Milliseconds before the answer to the next queries. */
  const delays: number[] = [];

  server.replies['/data/query'] = ({ body }) => {
    const query = JSON.parse(body);
    queries.push(query);
    const where = JSON.parse(query.__body ?? '{}').queryCdions;
    const found = (tables[entityOf(query.modelFilePath)] ?? []).filter((row) => meets(where, row));
    const { pageNum, pageSize } = query;
    // Page 2 of size 5 takes the rows at index 5 to 9. Size -1 takes all that were found.
    const rows = pageSize === -1 ? found : found.slice((pageNum - 1) * pageSize, pageNum * pageSize);
    const page = pageSize === -1 ? { pageNum: 1, pageSize: 1000 } : { pageNum, pageSize };
    const outParameter = { factRecordSize: query.__returnCount ? found.length : -1, ...page };
    return { after: delays.shift(), body: { success: true, status: 200, dataPack: { rows }, outParameter } };
  };

  server.replies['/data/save'] = ({ body }) => {
    const save = JSON.parse(body);
    saves.push(save);
    const outParameter: Record<string, Row[]> = {};
    // The list enters the reply while still empty, and store then fills that same array.
    for (const pack of JSON.parse(save.__body)) store(pack, (outParameter[entityOf(pack.modelFilePath)] = []));
    return { after: delays.shift(), body: { success: true, status: 200, outParameter } };
  };

  function store({ data, modelFilePath }: Row, answered: Row[], parent: Row = {}) {
    const name = entityOf(modelFilePath);
    const table = (tables[name] ??= []);
    for (const { $state, $old, $id, $index: _, [children[name]]: nested, ...values } of data as Row[]) {
      // A row with $old is looked up by its old FGUID, so it is found even if the key itself has
      // changed.
      const at = table.findIndex(({ FGUID }) => FGUID === ($old ?? values).FGUID);
      if ($state === 'rsDelete') {
        table.splice(at, 1);
        continue;
      }
      // Sent values win over stored ones, so a partial row keeps its other fields. The parent's
      // values win over both.
      const row = { ...table[at], ...values, ...parent };
      // This has to come before the nested rows are stored, since they take over the final number.
      // With two rows in the table, "NEW1" becomes "DD003".
      if (row.FNUMBER?.startsWith('NEW')) row.FNUMBER = `DD${String(table.length + 1).padStart(3, '0')}`;
      table.splice(at < 0 ? table.length : at, at < 0 ? 0 : 1, row);
      const answer: Row = { ...row, $id };
      if (nested) store(nested, (answer[children[name]] = []), { FNUMBER: row.FNUMBER });
      answered.push(answer);
    }
  }

  // The configuration is shared, so starting another server points it there.
  uriconfig.serverUrl = server.origin;
  const options = { request, queryUrl: `${server.origin}/data/query`, saveUrl: `${server.origin}/data/save` };
  const open = (more: Partial<ContainerOptions> = {}) => new DataSetContainer({ ...options, ...more });
  return { ...server, tables, queries, saves, delays, open };
}

function meets(where: Row | undefined, row: Row): boolean {
  if (!where) return true;
  // A group without items matches every row, unless it is joined by "or": then it matches none.
  const results = where.items.map((item: Row) => (item.items ? meets(item, row) : row[item.name] === item.value));
  return where.join === 'or' ? results.some(Boolean) : results.every(Boolean);
}
