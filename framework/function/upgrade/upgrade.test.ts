/*
 * Checks that upgrade dialogs keep each other out and that a package is handed on only if its
 * digest and link are acceptable. The downloads run against a test server with one route.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { startServer } from '#/framework/core/server.fixture';
import { md5 } from '#/framework/core/values/md5';
import { UpgradeDialogBox } from '#/framework/function/upgrade/upgradeDialog';
import { fetchPackage } from '#/framework/function/upgrade/upgradePackage';
import { layers } from '#/framework/runtime/overlays/overlays';
import { files } from '#/platform/files';

// The dialog module needs only these two names from React Native, so plain values let it load
// outside the app.
vi.mock('react-native', () => ({ View: 'View', StyleSheet: { create: (styles: any) => styles } }));

let server: Awaited<ReturnType<typeof startServer>>;
beforeAll(async () => {
  server = await startServer();
  server.replies['/app.apk'] = { body: 'package' };
});
afterAll(() => server.close());

it('shows one upgrade dialog at a time', () => {
  // The two boxes share one module-wide flag. The second never gets an overlay, so its `change`
  // and `close` leave the first box's layer alone.
  const [upgrade, hotUpdate] = [new UpgradeDialogBox(), new UpgradeDialogBox()];
  upgrade.open('new version');
  upgrade.open('new version');
  hotUpdate.open('new scripts');
  hotUpdate.change('50%');
  hotUpdate.close();
  expect(layers.get()).toHaveLength(1);
  upgrade.close();
  expect(layers.get()).toEqual([]);
  hotUpdate.open('new scripts');
  expect(layers.get()).toHaveLength(1);
});

it('hands on a package only when it is the one announced', async () => {
  const new_download_link = `${server.origin}/app.apk`;
  // The upper-case digest must match too, so the comparison ignores case.
  const path = await fetchPackage({ new_download_link, md5: md5('package').toUpperCase() }, () => {});
  expect(await files.readText(path)).toBe('package');
  await expect(fetchPackage({ new_download_link, md5: md5('another') }, () => {})).rejects.toThrow('announced');
  // After the mismatch, the file of the earlier good download is gone as well.
  expect(await files.exists(path)).toBe(false);
});

it('fetches no package over an open connection', async () => {
  await expect(fetchPackage({ new_download_link: 'http://example.com/app.apk' }, () => {})).rejects.toThrow('safe');
});
