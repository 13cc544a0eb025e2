import { StackActions } from '@react-navigation/native';
import {
  navigationRef,
  routeGetState,
  routeHome,
  routeNavigate,
} from '@/engine/navigation/navigationRef';
import type { RouteName } from '@/engine/navigation/routeParams';
import type { BindingOrigin } from '../routes';

/** How the customer left the result: with an active card, without one, or after activating it. */
export type WayOn = 'continued' | 'skipped' | 'activated';

const WEB_PAGE: RouteName = 'WebviewPage';

/** Goes on with what the customer was about to do before the card was linked. */
export function leadOn(from: BindingOrigin, way: WayOn, product?: string): void {
  if (from === 'campaign') backToCampaign();
  else if (way === 'skipped') routeNavigate('CashCentre');
  else {
    routeNavigate('CashCentre', {
      resumeAt: Date.now(),
      resumeProduct: product,
      ...(way === 'activated' && { resumeAfterActivation: true }),
    });
  }
}

function backToCampaign(): void {
  const { routes } = routeGetState() ?? { routes: [] };
  const page = routes.map(({ name }) => name).lastIndexOf(WEB_PAGE);
  if (page < 0) routeHome();
  else navigationRef.dispatch(StackActions.pop(routes.length - 1 - page));
}
