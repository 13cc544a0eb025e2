import type { RouteEntry } from '@/kit/navigation/RouteEntry';

/** Everything about a card. The routes still to come stand in `app/routes/upcomingRoutes.ts`. */
export const cardRouteList = [] satisfies RouteEntry[];

/** What was paid with a card. */
export const statementRouteList = [] satisfies RouteEntry[];
