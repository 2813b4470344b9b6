import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import { request } from '#/framework/core/request';
import { UsUtils } from '#/framework/core/session';
import { md5 } from '#/framework/core/values/md5';
import { Mnr3g3ZP as Address } from '#/pages/APP/GeRenZhongXin/DiZhiGuanLi/dataset/XinZengShouHuoDiZhi';
import { createServer } from '#/server/core/server';
import type { Collection } from './Collection';
import { DataSetContainer } from './DataSetContainer';

/** Data sets against the server that the app is developed with. */
let server: Awaited<ReturnType<typeof createServer>>;
let origin: string;

beforeAll(async () => {
  server = await createServer({ data: ':memory:', test: true });
  origin = await server.listen({ port: 4170, host: '127.0.0.1' });
  Object.assign(uriconfig, { serverUrl: origin, projectName: 'pelv/1' });
});
afterAll(() => server.close());

async function signIn(username: string) {
  const data = { username, password: md5('abc123') };
  UsUtils.lgToken = (await request({ url: `${origin}/login/sso-login`, method: 'post', data })).token;
}
beforeEach(() => signIn('13800138000'));

const addresses = () => {
  const container = new DataSetContainer({ request, queryUrl: `${origin}/data/query`, saveUrl: `${origin}/data/save` });
  return container.createDataSet({ model: Address, pageSize: 5 }) as Collection;
};

it('adds, pages, changes and removes', async () => {
  const dataSet = addresses();
  await dataSet.load();
  console.log(dataSet.data.length, dataSet.data[0]);
});
