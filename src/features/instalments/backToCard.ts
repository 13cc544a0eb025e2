import { StackActions } from '@react-navigation/native';
import { navigationRef, routeGetState } from '@/engine/navigation/navigationRef';
import type { RouteName } from '@/engine/navigation/routeParams';

const CARD: RouteName = 'CardDetail';

/** Back to the card that everything began with, or else to the first screen of all. */
export function backToCard(): void {
  const { routes } = routeGetState() ?? { routes: [] };
  const position = routes.findIndex(({ name }) => name === CARD);
  const above = routes.length - 1 - Math.max(position, 0);
  if (above > 0) navigationRef.dispatch(StackActions.pop(above));
}
