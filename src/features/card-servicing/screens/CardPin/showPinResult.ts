import { CommonActions } from '@react-navigation/native';
import { navigationRef, routeGetState } from '@/engine/navigation/navigationRef';
import type { RouteName } from '@/engine/navigation/routeParams';

/** What makes way for the result, from the top: the screens of the PIN and the card's services. */
const FLOW: readonly RouteName[] = ['CardSetPin', 'CardSetPinEntry', 'CardManagement'];

/**
 * Puts the result in the place of the flow that ends with this screen, so that the way back leads to
 * where the card's services were opened. Tells whether the screen was still there.
 */
export function showPinResult(confirmationKey: string): boolean {
  const state = routeGetState();
  if (!state) return false;
  const { routes } = state;
  const end = routes.findIndex(({ key }) => key === confirmationKey) + 1;
  if (end === 0) return false;

  const start = FLOW.reduce(
    (first, name) => (routes[first - 1]?.name === name ? first - 1 : first),
    end,
  );
  // A payment that waits for approval may lie above.
  const next = [...routes.slice(0, start), { name: 'CardPinRelust' }, ...routes.slice(end)];
  navigationRef.dispatch(CommonActions.reset({ ...state, index: next.length - 1, routes: next }));
  return true;
}
