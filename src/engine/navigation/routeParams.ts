/**
 * Every declared route of the root stack with its parameters. A feature declares its own beside its
 * route table, and the whole application knows them, without importing the feature:
 *
 *     declare global {
 *       namespace ReactNavigation {
 *         interface RootParamList {
 *           CardDetail: { cardId: string };
 *           CardList: undefined;
 *         }
 *       }
 *     }
 */
export type RootRoutes = {
  [Name in keyof ReactNavigation.RootParamList]: ReactNavigation.RootParamList[Name];
};

export type RouteName = keyof RootRoutes;

/** What follows a route's name when it is opened. */
export type RouteArguments<Name extends RouteName> = undefined extends RootRoutes[Name]
  ? [params?: RootRoutes[Name]]
  : [params: RootRoutes[Name]];
