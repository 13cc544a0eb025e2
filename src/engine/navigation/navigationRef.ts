import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  StackActions,
} from '@react-navigation/native';
import { shallowEqual } from 'react-redux';
import type { RootRoutes, RouteArguments, RouteName } from './routeParams';

/**
 * The root navigation container, for code that runs outside any screen. The root router binds it;
 * until then a call through it changes nothing and leaves an error in the log.
 */
export const navigationRef = createNavigationContainerRef<RootRoutes>();

const TABS = 'TabBar' satisfies RouteName;

/** For so long a screen moves in, and the one below it still takes taps. */
const OPENING_MS = 500;

let lastPush: { key?: string; at: number } | undefined;

/**
 * Opens a new screen on top, even when one of that name is already shown. Of a double tap only the
 * first counts.
 */
export function routePush<Name extends RouteName>(
  name: Name,
  ...[params]: RouteArguments<Name>
): void {
  const top = topRoute();
  const isOpening = top?.key === lastPush?.key && Date.now() - (lastPush?.at ?? 0) < OPENING_MS;
  if (isOpening && top?.name === name && shallowEqual(top.params, params)) return;

  navigationRef.dispatch(StackActions.push(name, params));
  lastPush = { key: topRoute()?.key, at: Date.now() };
}

function topRoute() {
  return navigationRef.getRootState()?.routes.at(-1);
}

/** Puts the named screen in the place of the focused one. */
export function routeReplace<Name extends RouteName>(
  name: Name,
  ...[params]: RouteArguments<Name>
): void {
  navigationRef.dispatch(StackActions.replace(name, params));
}

/**
 * Puts the named screen in the place of the one with the key, for answers that come late: a payment to
 * approve may have opened above it meanwhile. Nothing happens if the customer has left it.
 */
export function replaceScreen<Name extends RouteName>(
  key: string,
  name: Name,
  ...[params]: RouteArguments<Name>
): void {
  actOn(key, StackActions.replace(name, params));
}

/** Takes the screen with the key away, on the same terms. */
export function leaveScreen(key: string): void {
  actOn(key, StackActions.pop());
}

function actOn(key: string, action: NavigationAction): void {
  if (!isScreenOpen(key)) return;
  navigationRef.dispatch({ ...action, source: key, target: navigationRef.getRootState()?.key });
}

/** Whether the customer hasn't left the screen with the key, whatever it shows by now. */
export function isScreenOpen(key: string): boolean {
  return openRoutes().some((route) => route.key === key);
}

/** Whether any screen of the name is open, whatever is in front of it. */
export function isRouteOpen(name: RouteName): boolean {
  return openRoutes().some((route) => route.name === name);
}

const openRoutes = () =>
  (navigationRef.isReady() ? navigationRef.getRootState()?.routes : undefined) ?? [];

export function routeNavigate<Name extends RouteName>(
  name: Name,
  ...[params]: RouteArguments<Name>
): void {
  navigationRef.dispatch(CommonActions.navigate(name, params));
}

/** Back to the home tab, from whatever is open above the tabs. */
export function routeHome(): void {
  navigationRef.dispatch(CommonActions.navigate(TABS, { screen: 'Home' }, { pop: true }));
}

/** 'restart' leaves nothing but the tabs below the screen. */
type NamedOpening = 'push' | 'replace' | 'navigate' | 'restart';

/**
 * Opens the screen that somebody outside the application names, with whatever parameters they give.
 * A name that no screen answers to is refused: nothing moves, the log tells it, and the answer is
 * false. The tabs stand only once, so their names lead back to them, unless a screen above them has the
 * same name.
 */
export function openNamedRoute(
  name: string,
  params?: object,
  opening: NamedOpening = 'push',
): boolean {
  const action = actionFor(name, params, opening);
  if (action) navigationRef.dispatch(action);
  else console.warn('[route] no screen has the name', name);
  return action !== undefined;
}

function actionFor(
  name: string,
  params: object | undefined,
  opening: NamedOpening,
): NavigationAction | undefined {
  const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  if (!state) return undefined;

  const names: readonly string[] = state.routeNames;
  // Without a target the tabs would take a name that is also one of theirs.
  if (names.includes(name)) return { ...openingOf(name, params, opening), target: state.key };

  const tabs: readonly string[] =
    state.routes.find((route) => route.name === TABS)?.state?.routeNames ?? [];
  return tabs.includes(name) ? actionFor(TABS, { screen: name, params }, opening) : undefined;
}

function openingOf(
  name: string,
  params: object | undefined,
  opening: NamedOpening,
): NavigationAction {
  if (opening === 'restart') {
    const routes = name === TABS ? [{ name, params }] : [{ name: TABS }, { name, params }];
    return CommonActions.reset({ index: routes.length - 1, routes });
  }
  if (name === TABS) return CommonActions.navigate(name, params, { pop: true });
  if (opening === 'push') return StackActions.push(name, params);
  if (opening === 'replace') return StackActions.replace(name, params);
  return CommonActions.navigate(name, params);
}

export function routeGetState() {
  return navigationRef.getRootState();
}
