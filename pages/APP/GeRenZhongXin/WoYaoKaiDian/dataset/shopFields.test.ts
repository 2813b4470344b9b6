/*
 * Checks that a shop's form keeps valid values and drops those that break a rule, by setting a
 * field on a row and reading it back.
 */
import { expect, it } from 'vitest';
import type { Collection } from '#/framework/data/Collection';
import { DataSetContainer } from '#/framework/data/DataSetContainer';
import { FranchiseShops } from '#/pages/APP/GeRenZhongXin/WoYaoJiaMeng/dataset/WoYaoJiaMeng';
import { shopFields } from './shopFields';

// Only the time of day counts: an end of 08:00 in 2027 is refused against a start of 09:00 in
// 2020, although its date is later. The two names have eight and nine characters, on either side
// of the limit.
it.each([
  ['FbusinessHoursEnd', '2027-03-05 08:00:00', false],
  ['FbusinessHoursEnd', '2027-03-05 09:00:00', true],
  ['FbusinessHoursStart', '2019-03-05 21:30:00', false],
  ['FbusinessHoursStart', '2027-03-05 18:00:00', true],
  ['Fname', '山野集太湖边小店', true],
  ['Fname', '山野集太湖边的小店', false],
  ['Ftel', '13800138000', true],
  ['Ftel', '12800138000', false],
])('a shop that has been open from nine to nine since 2020 takes %s %s: %s', (field, value, isTaken) => {
  // Any request fails the test, so the rules must decide without the server.
  const container = new DataSetContainer({ request: () => expect.fail('no request expected') });
  const hours = { FbusinessHoursStart: '2020-01-01 09:00:00', FbusinessHoursEnd: '2020-01-01 21:00:00' };
  const [shop] = (container.createDataSet({ model: FranchiseShops, fields: shopFields, data: [hours] }) as Collection).data;
  shop[field] = value;
  expect(shop[field] === value).toBe(isTaken);
});
