import { CommonActions, type NavigationState } from '@react-navigation/native';
import type { RouteName } from './routeParams';

/** To be dispatched: takes all screens of the name out from below the one with the key. */
export const dropScreens =
  (name: RouteName, below: string) =>
  (state: NavigationState): CommonActions.Action => {
    const end = state.routes.findIndex(({ key }) => key === below);
    const routes = state.routes.filter((route, index) => route.name !== name || index > end);
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
  };
