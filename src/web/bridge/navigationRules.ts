import type { NavigationState } from '@react-navigation/native';
import { CommonActions } from '@react-navigation/native';
import { isRecord } from '@/engine/utilities/isRecord';
import { NAV_ERR } from './bridgeProtocol';

/** The parameters that each route takes from a page, by route name. */
export type NavigationRules = Readonly<
  Record<string, { required: readonly string[]; optional: readonly string[] }>
>;

type NavigationError = (typeof NAV_ERR)[keyof typeof NAV_ERR];

/** 0 when the page may open the route. Without rules, any route is open to it. */
export function checkNavigation(
  route: unknown,
  params: unknown,
  rules?: NavigationRules,
): 0 | NavigationError {
  if (typeof route !== 'string' || route === '') return NAV_ERR.FORBIDDEN_ROUTE;
  if (!rules) return params === undefined || isRecord(params) ? 0 : NAV_ERR.INVALID_PARAMS;

  const rule = Object.hasOwn(rules, route) ? rules[route] : undefined;
  if (!rule) return NAV_ERR.FORBIDDEN_ROUTE;
  const { required, optional } = rule;
  if (params !== undefined && !isRecord(params)) return NAV_ERR.INVALID_PARAMS;
  const names = Object.keys(params ?? {});
  const isComplete = required.every((name) => names.includes(name));
  const isKnown = names.every((name) => required.includes(name) || optional.includes(name));
  return isComplete && isKnown ? 0 : NAV_ERR.INVALID_PARAMS;
}

/** Takes a screen out from below the others; nothing when it isn't there or stands alone. */
export function buildRemoveRouteAction(state: NavigationState, key: string | undefined) {
  const routes = state.routes.filter((route) => route.key !== key);
  if (routes.length === state.routes.length || routes.length === 0) return undefined;
  return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
}
