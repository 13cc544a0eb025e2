import type { RouteEntry } from '@/kit/navigation/RouteEntry';

/** The name by which links and pushes know each route, by route name. */
export type LinkMap = Readonly<Record<string, string>>;

export function generatorLinking(
  routes: readonly Pick<RouteEntry, 'routeName' | 'linking'>[],
): LinkMap {
  return Object.fromEntries(
    routes.map(({ routeName, linking }) => [routeName, linking ?? routeName.toLowerCase()]),
  );
}
