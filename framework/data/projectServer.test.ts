import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import { request } from '#/framework/core/request';
import { UsUtils } from '#/framework/core/session';
import { md5 } from '#/framework/core/values/md5';
import { AddressBook as Address } from '#/pages/APP/GeRenZhongXin/DiZhiGuanLi/dataset/XinZengShouHuoDiZhi';
import { InvoiceLines as Line, WholeInvoices as Invoice } from '#/pages/APP/GeRenZhongXin/FaPiaoShenQing/dataset/KaiFaPiao';
import { createServer } from '#/server/core/server';
import { view } from '#/server/core/view';
import type { ChildCollection } from './ChildCollection';
import type { Collection } from './Collection';
import { DataSetContainer } from './DataSetContainer';

/** Data sets against the server that the app is developed with. */
let server: Awaited<ReturnType<typeof createServer>>;
let origin: string;

// Invoices here are free of the rules that tie real ones to paid orders.
vi.mock('#/server/core/modules', async (importOriginal) => {
  const original = await importOriginal<typeof import('#/server/core/modules')>();
  const isOther = ({ entity }: { entity: object }) => entity !== Invoice && entity !== Line;
  async function loadModules() {
    const modules = await original.loadModules();
    const writes = { insert: 'all', update: 'all', delete: true };
    const invoices = [view(Invoice, { member: 'invoice' }, { writes }), view(Line, { member: 'invoice_line' }, { writes })];
    return { ...modules, views: [...modules.views.filter(isOther), ...invoices] };
  }
  return { loadModules };
});

beforeAll(async () => {
  server = await createServer({ data: ':memory:', test: true });
  origin = await server.listen({ port: 4170, host: '127.0.0.1' });
  Object.assign(uriconfig, { serverUrl: origin, projectName: 'pelv/1' });
}, 30_000);
afterAll(() => server?.close());

async function signIn(username: string) {
  const data = { username, password: md5('abc123') };
  UsUtils.lgToken = (await request({ url: `${origin}/login/sso-login`, method: 'post', data })).token;
}
beforeEach(() => signIn('13800138009'));

const container = () =>
  new DataSetContainer({ request, queryUrl: `${origin}/data/query`, saveUrl: `${origin}/data/save`, pageSize: 5 });

it('pages through addresses, changes and removes them, and shows them to their member alone', async () => {
  const addresses = container().createDataSet({ model: Address }) as Collection;
  const streets = Array.from({ length: 12 }, (_, index) => `健康路${index}号`);
  const common = { Fconsignee: '新人', Fphone: '13800138009', Fprovince: '上海市', Fcity: '上海市', Fcounty: '徐汇区' };
  addresses.add(streets.map((Faddress) => ({ ...common, Faddress })));
  await addresses.save();
  expect(addresses.getDirty()).toBe(false);

  await addresses.load();
  while (addresses.getCount() % 5 === 0) {
    addresses.lastParam!.setPage(addresses.pageIndex + 1, addresses.pageSize);
    await addresses.load(addresses.lastParam, { append: true });
  }
  expect(addresses.data.map((row) => row.Faddress).sort()).toEqual(streets.sort());

  const [changed, removed] = addresses.data;
  changed.Fdefault = true;
  addresses.remove(removed);
  await addresses.save();
  await addresses.reload();
  expect(addresses.data).toHaveLength(5);
  expect(addresses.data[0]).toMatchObject({ Faddress: changed.Faddress, Fdefault: true });
  expect(addresses.getModel(removed.FGUID)).toBeUndefined();

  await signIn('13800138007');
  await addresses.reload();
  expect(addresses.data.filter((row) => streets.includes(row.Faddress))).toEqual([]);
});

it('saves a parent with its children, and changes both', async () => {
  const open = () => {
    const sets = container().createDataSets([{ model: Invoice }, { model: Line }]);
    return { invoices: sets[Invoice.id!] as Collection, lines: sets[Line.id!] as ChildCollection };
  };
  const { invoices, lines } = open();
  const header = { Fmoney: 19.9, Ftype: '电子普通发票', Fcontent: '礼品卡', FheaderType: '个人', Fheader: '甲', Femail: 'a@b.c' };
  invoices.add(header);
  lines.add([{ ForderNo: 'D1' }, { ForderNo: 'D2' }]);
  await invoices.save();
  const { FNUMBER } = invoices.data[0];
  expect(FNUMBER).toMatch(/^FP\d+$/);
  expect(lines.data.map((row) => [row.FNUMBER, row.ForderNo])).toEqual([[FNUMBER, 'D1'], [FNUMBER, 'D2']]);

  const later = open();
  const loaded = new Promise((resolve) => later.lines.on('afterload', resolve));
  await later.invoices.load({ FNUMBER });
  await loaded;
  later.invoices.data[0].Fheader = '乙';
  later.lines.remove(later.lines.data.find((row) => row.ForderNo === 'D1'));
  later.lines.add({ ForderNo: 'D3' });
  await later.invoices.save();

  const nested = open();
  nested.invoices.zcQuery = true;
  await nested.invoices.load({ FNUMBER });
  expect(nested.invoices.data[0].Fheader).toBe('乙');
  expect(nested.lines.data.map((row) => row.ForderNo).sort()).toEqual(['D2', 'D3']);

  nested.invoices.data[0].Fmoney = 'nothing';
  await expect(nested.invoices.save()).rejects.toMatchObject({ success: false });
  expect(nested.invoices.getDirty()).toBe(true);
  await nested.invoices.reload();
  expect(nested.invoices.data[0].Fmoney).toBe(19.9);
});
