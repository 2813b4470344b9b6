import { registerHooks } from 'node:module';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';

/** How much longer a data set takes to load, read and edit 10,000 records than the same work on plain arrays. */

// Node has neither phone nor browser: like the unit tests, it takes the browser's side of platform/.
registerHooks({
  resolve(specifier, context, next) {
    const from = specifier.startsWith('.') ? context.parentURL : specifier;
    if (from?.includes('/platform/')) {
      try {
        return next(`${specifier}.web`, context);
      } catch {
        // Most services have no file of their own for the browser.
      }
    }
    return next(specifier, context);
  },
});

const { DataSetContainer } = await import('#/framework/data/DataSetContainer');
const { ShopOrders: Order } = await import('#/pages/APP/GeRenZhongXin/DianPuDingDan/dataset/DianPuDingDan');

const count = 10_000;
const fields = Object.entries(Order.fields);
const answer = JSON.stringify({
  success: true,
  status: 200,
  dataPack: {
    rows: Array.from({ length: count }, (_, index) =>
      Object.fromEntries(fields.map(([name, { dbtype }]) => [name, dbtype === 'dbString' ? `${name} ${index}` : index])),
    ),
  },
  outParameter: { factRecordSize: count, pageNum: 1, pageSize: 1000 },
});

type Rows = Record<string, any>[];

const dataSet = new DataSetContainer({ request: async () => JSON.parse(answer) }).createDataSet({ model: Order });
const loads = {
  async dataSet(): Promise<Rows> {
    await dataSet.load();
    return dataSet.data;
  },
  plain: async (): Promise<Rows> => JSON.parse(answer).dataPack.rows,
};

/** Reading looks at two fields of every row, editing changes one. */
const steps = {
  read: (rows: Rows) => rows.reduce((sum, row) => sum + row.Fmoney + row.FNUMBER.length, 0),
  edit: (rows: Rows) => rows.forEach((row, index) => (row.FcancelNote = `${row.FcancelNote}${index}`)),
};

setFlagsFromString('--expose-gc');
const collectGarbage: () => void = runInNewContext('gc');

async function measure(load: () => Promise<Rows>) {
  // Garbage that one side has left behind must not slow the other one down.
  collectGarbage();
  const times = [performance.now()];
  const rows = await load();
  times.push(performance.now());
  for (const step of [steps.read, steps.edit]) {
    step(rows);
    times.push(performance.now());
  }
  return times.slice(1).map((time, index) => time - times[index]);
}

const rounds: [dataSet: number[], plain: number[]][] = [];
for (let round = 0; round < 15; round++) rounds.push([await measure(loads.dataSet), await measure(loads.plain)]);

const median = (values: number[]) => values.sort((one, other) => one - other)[values.length >> 1];
const ratios = ['loading', 'reading', 'editing'].map((name, step) => {
  const [ours, plain] = [0, 1].map((side) => median(rounds.map((round) => round[side][step])));
  return `${name} ${(ours / plain).toFixed(1)}`;
});
console.log(`data set of 10,000 records to plain arrays: ${ratios.join(', ')}`);
