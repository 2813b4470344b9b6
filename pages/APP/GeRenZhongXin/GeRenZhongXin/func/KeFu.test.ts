/*
 * Checks that the service address carries the login token only over https or to the project
 * server, and that the token survives the encoding.
 */
import { expect, test } from 'vitest';
import { AppConfig } from '#/framework/core/config';
import { UsUtils } from '#/framework/core/session';
import { siteAddress } from './KeFu';

/**
 * Left unencoded, `+` would be read as a space, and `&` would end the value.
 */
const token = 'a%b&c+d#e';

// In the last case the host merely begins with the server's name, so it gets no token.
test.each([
  ['https://service.example', token],
  ['http://mall.example:8080/customer-service', token],
  ['http://service.example', ''],
  ['http://mall.example.service.example', ''],
])('the site at %s is given the token "%s"', (serviceUrl, given) => {
  Object.assign(AppConfig, { serviceUrl, serviceOperator: 'mall', serverUrl: 'http://mall.example:8080', projectName: 'pelv/1' });
  UsUtils.lgToken = token;
  const [site, query] = siteAddress().split('/#/mobileservice?');
  const asked = new URLSearchParams(query);
  expect([site, ...asked.keys()]).toEqual([serviceUrl, 'operator', 'visType', 'data']);
  expect(JSON.parse(asked.get('data')!)).toEqual({ host: 'http://mall.example:8080', projectName: 'pelv/1', token: given });
});
