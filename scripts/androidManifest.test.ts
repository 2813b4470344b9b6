/*
 * Reads the first configChanges from Expo's introspected config, and expects some of the plugin's
 * settings there beside orientation, which the plugin itself does not add.
 */
import { execFileSync } from 'node:child_process';
import { expect, it } from 'vitest';

it('lets the app run on while letters, display and language change', () => {
  const manifest = execFileSync('node_modules/.bin/expo', ['config', '--type', 'introspect', '--json'], { encoding: 'utf8' });
  const changes = /"android:configChanges":"([^"]+)"/.exec(manifest)?.[1].split('|');
  expect(changes).toEqual(expect.arrayContaining(['fontScale', 'density', 'locale', 'layoutDirection', 'orientation']));
});
