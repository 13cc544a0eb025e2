/*
 * Checks the routes in the combinations in which they are registered: the protected or the public
 * table, each together with the shared one.
 */
import { ENV } from '@/engine/environment/env';
import { generatorLinking } from './generatorLinking';
import { protectedRoutes, publicRoutes, sharedRoutes } from './routeSets';

describe.each([
  ['signed in', protectedRoutes],
  ['signed out', publicRoutes],
])('the routes while %s', (_state, own) => {
  const routes = [...own, ...sharedRoutes];

  it('have names of their own, for the application and for links', () => {
    // A repeated route name collapses into one key of the map and a repeated link name into one
    // member of the set, so either leaves fewer names than routes.
    const linkNames = Object.values(generatorLinking(routes)).map((name) => name.toLowerCase());
    expect(new Set(linkNames).size).toBe(routes.length);
  });

  it.each(routes)('$routeName has a screen', ({ getComponent }) => {
    expect(getComponent()).toEqual(expect.any(Function));
  });
});

it('shows "Login" when a sign-out has emptied the stack', () => {
  expect(publicRoutes[0]?.routeName).toBe('Login');
});

it("leaves the developers' own screens out of production", () => {
  // Secures the premise of the check below, which says something about production only in this
  // mode.
  expect(ENV.appMode).toBe('prod');
  const names: string[] = sharedRoutes.map(({ routeName }) => routeName);
  expect(names.filter((name) => /^(DesignSystem|Dev)/.test(name))).toEqual([]);
});
