/*
 * Compares the names listed in the text of `sides.ts` with the folder's `.web` files, since types
 * leave nothing to inspect at run time.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

test('the two sides of every module are compared', () => {
  const compared = readFileSync(join(__dirname, 'sides.ts'), 'utf8').match(/(?<=^ {2})\w+(?=:)/gm);
  const pairs = readdirSync(__dirname).flatMap((file) => file.match(/^\w+(?=\.web\.tsx?$)/) ?? []);
  expect(compared).toEqual(pairs.sort());
});
