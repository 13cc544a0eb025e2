import { CommonActions, StackActions } from '@react-navigation/native';
import { navigationRef, routeGetState, routeHome } from '@/engine/navigation/navigationRef';
import type { RootRoutes, RouteName } from '@/engine/navigation/routeParams';
import type { BindingOrigin } from '../routes';

/** How the customer left the result: with an active card, without one, or after activating it. */
export type WayOn = 'continued' | 'skipped' | 'activated';

const WEB_PAGE: RouteName = 'WebviewPage';

/** Goes on with what the customer was about to do before the card was linked. */
export function leadOn(from: BindingOrigin, way: WayOn, product?: string): void {
  if (from === 'campaign') backToCampaign();
  else if (way === 'skipped') backToCashHub();
  else {
    backToCashHub({
      resumeAt: Date.now(),
      resumeProduct: product,
      ...(way === 'activated' && { resumeAfterActivation: true }),
    });
  }
}

/** The hub still knows what the customer wanted there; it opens anew where none is open. */
function backToCashHub(params?: RootRoutes['CashCentre']): void {
  const hub: RouteName = 'CashCentre';
  navigationRef.dispatch(CommonActions.navigate(hub, params, { pop: true }));
}

function backToCampaign(): void {
  const { routes } = routeGetState() ?? { routes: [] };
  const page = routes.map(({ name }) => name).lastIndexOf(WEB_PAGE);
  if (page < 0) routeHome();
  else navigationRef.dispatch(StackActions.pop(routes.length - 1 - page));
}
