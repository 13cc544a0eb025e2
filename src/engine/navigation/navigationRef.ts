import {
  CommonActions,
  createNavigationContainerRef,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import type { RouteArguments } from './routeParams';

/**
 * The root navigation container, for code that runs outside any screen. The root router binds it;
 * until then a call through it changes nothing and leaves an error in the log.
 */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** Opens a new screen on top, even when one of that name is already shown. */
export function routePush<Name extends string>(
  name: Name,
  ...[params]: RouteArguments<Name>
): void {
  navigationRef.dispatch(StackActions.push(name, params));
}

/** Puts the named screen in the place of the focused one. */
export function routeReplace<Name extends string>(
  name: Name,
  ...[params]: RouteArguments<Name>
): void {
  navigationRef.dispatch(StackActions.replace(name, params));
}

export function routeNavigate<Name extends string>(
  name: Name,
  ...[params]: RouteArguments<Name>
): void {
  navigationRef.dispatch(CommonActions.navigate(name, params));
}

export function routeGetState() {
  return navigationRef.getRootState();
}
