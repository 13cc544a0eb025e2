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

/**
 * What follows a route's name when it is opened. Names that come from outside (the server, a link),
 * and those of features that aren't there yet, take any record.
 */
export type RouteArguments<Name extends string> = Name extends RouteName
  ? undefined extends RootRoutes[Name]
    ? [params?: RootRoutes[Name]]
    : [params: RootRoutes[Name]]
  : [params?: object];
