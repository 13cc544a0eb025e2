import type { RouteName } from '@/engine/navigation/routeParams';
import type { protectedRoutes, publicRoutes, sharedRoutes } from './routeSets';

type RouteTable = typeof protectedRoutes | typeof publicRoutes | typeof sharedRoutes;
type Registered = RouteTable[number]['routeName'];

type Forgotten = string extends Registered
  ? 'some table lacks "satisfies RouteEntry[]"'
  : Exclude<RouteName, Registered>;

/** An error here names declared routes that no table in `routeSets.ts` holds. */
({}) satisfies Record<Forgotten, 'is in no route table'>;
