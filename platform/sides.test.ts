/*
 * Checks by file name that the two sides of each service in this folder match, and that the
 * phone's `.ts` modules load.
 */
import { readdirSync } from 'node:fs';
import { expect, it } from 'vitest';

const files = readdirSync(import.meta.dirname).filter((name) => !name.includes('.test.'));
const ofPhone = files.filter((name) => !name.includes('.web.'));
const service = (name: string) => name.split('.')[0];

it('gives both sides of a service the same extension', () => {
  // The bundler tries "x.ts" before "x.web.tsx": a browser would get the phone's side.
  const crossed = files.filter((name) => {
    // For "x.web.tsx" this finds "x.ts", which is not "x.tsx", so the name is crossed. A service
    // without a phone side passes.
    const phone = ofPhone.find((other) => service(other) === service(name));
    return phone && phone !== name.replace('.web.', '.');
  });
  expect(crossed).toEqual([]);
});

it.each(ofPhone.filter((name) => name.endsWith('.ts')).map(service))('loads %s without a browser', async (name) => {
  await import(/* @vite-ignore */ `./${name}`);
});
