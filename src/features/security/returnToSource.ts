import { StackActions } from '@react-navigation/native';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';

/** Where a payment-password journey began: the name of a route, or the very screen in the stack. */
export type JourneySource = string | { key: string; name: string };

/**
 * Ends a payment-password journey. All its screens leave the stack; whatever it began from is on top
 * again, or else the payment settings.
 */
export function returnToSource(
  navigation: RouteScreenProps<'PwdVerify'>['navigation'],
  source: JourneySource = 'PaySetting',
): void {
  const { routes, routeNames } = navigation.getState();
  const position = routes.findIndex(({ key }) => typeof source === 'object' && key === source.key);
  if (position >= 0) {
    navigation.pop(routes.length - 1 - position);
    return;
  }
  const name = routeNames.find((known) => known === source) ?? 'PaySetting';
  navigation.dispatch(StackActions.popTo(name));
}
