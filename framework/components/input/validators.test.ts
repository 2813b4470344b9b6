/*
 * Runs each named pattern over texts it must accept and texts it must refuse.
 */
import { expect, test } from 'vitest';
import { validators, type Validator } from '#/framework/components/input/validators';

// Only `url` and `domain` are found anywhere within a text; `phone` does so just for eleven digits
// in a row, which lets "+86 13800000000" pass.
test.each<[Validator, accepted: string[], refused: string[]]>([
  ['number', ['', '0123'], ['-1', '1.5', '12a']],
  ['n_int', ['0', '-12'], ['', '1.0', '+1']],
  ['n_float', ['-1.5', '2'], ['', '.5', '1.', '1e3']],
  ['phone', ['010-12345678', '12345678-12', '+86 13800000000'], ['12345', '0101-123']],
  ['mobile', ['13800000000', '16600000000', '19900000000'], ['12800000000', '1380000000', '138000000000', '1380000 0000']],
  ['email', ['a.b+c@mail.example.com'], ['a@example', '.a@example.com', 'a..b@example.com', 'a@example..com']],
  ['idCard', ['110101199001011', '11010119900101123x'], ['1101011990010112', 'x']],
  ['url', ['see https://example.com'], ['1://x', 'example.com']],
  ['domain', ['at www.example.com'], ['localhost']],
])('%s', (name, accepted, refused) => {
  // Comparing the leftover texts with an empty list makes a failure show which ones were
  // misjudged.
  expect(accepted.filter((text) => !validators[name].test(text))).toEqual([]);
  expect(refused.filter((text) => validators[name].test(text))).toEqual([]);
});
