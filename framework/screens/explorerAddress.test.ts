/*
 * Checks that a page address gets the project's name and is encoded at most once, and that a
 * choice in the address itself comes before the separate setting for the bar.
 */
import { expect, it } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import { explorerAddress, wantsNoBar } from '#/framework/screens/explorerAddress';

// The slash shows that `encodeURI` leaves such a name as it is.
uriconfig.projectName = 'pelv/1';

it.each([
  ['http://a.cn/x', 'http://a.cn/x?pn=pelv/1'],
  ['http://a.cn/隐私 条款?Fid=1', 'http://a.cn/%E9%9A%90%E7%A7%81%20%E6%9D%A1%E6%AC%BE?Fid=1&pn=pelv/1'],
  ['http://a.cn/%E9%9A%90?Fid=1', 'http://a.cn/%E9%9A%90?Fid=1&pn=pelv/1'],
  ['http://a.cn/100%', 'http://a.cn/100%?pn=pelv/1'],
])('opens %s as %s', (uri, address) => expect(explorerAddress(uri)).toBe(address));

// `navibar=show` beats the setting `hide`, and upper case does not matter.
it.each([
  ['http://a.cn/?NaviBar=hide&x=1', undefined, true],
  ['http://a.cn/?navibar=show', 'hide', false],
  ['http://a.cn/100%', 'hide', true],
  ['http://a.cn/', undefined, false],
])('%s with %s leaves the bar out: %s', (address, navibar, expected) => {
  expect(wantsNoBar(address, navibar)).toBe(expected);
});
