import { expect, test } from 'vitest';
import { BoymeRWV, FUWL2DNB } from '#/pages/APP/GeRenZhongXin/FaPiaoShenQing/dataset/KaiFaPiao';
import { Call } from './call';
import { openDatabase } from './database';
import { makePlans } from './plan';
import { query } from './query';
import { save } from './save';
import { view } from './view';

test('a new parent gives its number to the children that come with it', () => {
  const database = openDatabase(':memory:', () => {});
  const call = new Call({ database, now: '2027-01-02 10:00:00', member: 'm' });
  call.insert('member', { id: 'm', owner: 'm' });
  const plans = makePlans(database, [
    view(FUWL2DNB, { member: 'invoice' }, { writes: { insert: 'Fmoney Fheader', update: 'Fheader' } }),
    view(BoymeRWV, { member: 'invoice_line' }, { writes: { insert: 'ForderNo', delete: true } }),
  ]);
  const FNUMBER = 'NEW-YYMMDD-9999';
  const send = (...data: object[]) =>
    save(call, plans, { __body: JSON.stringify([{ data, modelFilePath: FUWL2DNB.modelFile }]) }).outParameter.FUWL2DNB;
  const lines = (...data: object[]) => ({ BoymeRWV: { modelFilePath: BoymeRWV.modelFile, data } });
  const stored = () => query(call, plans.get(FUWL2DNB.modelFile)!, { __zcQuery: true }).dataPack.rows;

  const [header] = send({
    FNUMBER, Fmoney: '19.99', Fheader: '甲', Fstate: '已出票', $id: 'h', $state: 'rsInsert',
    ...lines(...['D1', 'D2'].map((ForderNo) => ({ FNUMBER, ForderNo, $id: ForderNo, $state: 'rsInsert' }))),
  });
  // The state is not the page's to write.
  expect(header).toMatchObject({ FNUMBER: 'FP27010200001', Fmoney: 19.99, Fheader: '甲', Fstate: null, $id: 'h' });
  expect(header.BoymeRWV).toMatchObject([
    { FNUMBER: 'FP27010200001', ForderNo: 'D1', $id: 'D1' },
    { FNUMBER: 'FP27010200001', ForderNo: 'D2', $id: 'D2' },
  ]);

  send({
    Fheader: '乙', $state: 'rsUpdate', $old: header,
    ...lines({ ...header.BoymeRWV[0], $state: 'rsDelete' }, { ForderNo: 'D3', $state: 'rsInsert' }),
  });
  send({ FNUMBER, $state: 'rsInsert' });
  const orders = (row: any) => row.BoymeRWV.map((line: any) => line.ForderNo).sort();
  expect(stored().map((row) => [row.FNUMBER, row.Fheader, orders(row)]).sort()).toEqual([
    ['FP27010200001', '乙', ['D2', 'D3']],
    ['FP27010200002', null, []],
  ]);
});
