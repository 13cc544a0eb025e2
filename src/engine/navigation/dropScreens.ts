import { CommonActions, type NavigationState } from '@react-navigation/native';
import type { RouteName } from './routeParams';

/** To be dispatched: takes all screens of the name out from among the others. */
export const dropScreens =
  (name: RouteName) =>
  (state: NavigationState): CommonActions.Action => {
    const routes = state.routes.filter((route) => route.name !== name);
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
  };
