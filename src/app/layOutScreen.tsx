import { type NavigationProp, type ParamListBase, useFocusEffect } from '@react-navigation/native';
import { type ReactElement, useCallback } from 'react';
import type { RouteName } from '@/engine/navigation/routeParams';
import { CoveredScreen } from '@/platform/coveredScreen';
import { setActiveScreen } from '@/tracking/trackingContext';
import { BelowBubble, type HeaderOptions } from './BelowBubble';
import { DrawingBoundary } from './DrawingBoundary';

/** Never in front by themselves: one of them is. */
const TABS = 'TabBar' satisfies RouteName;

type ScreenLayout = {
  route: { name: string };
  navigation: Pick<NavigationProp<ParamListBase>, 'getState' | 'canGoBack' | 'goBack'>;
  options: HeaderOptions & { headerShown?: boolean };
  children: ReactElement;
};

/**
 * For the navigators: what each screen lies in. It is known to be in front before its own effects
 * run, and its failures stay its own; where it has no header, the failure page leads back.
 */
export function layOutScreen({ route, navigation, options, children }: ScreenLayout): ReactElement {
  const isStacked = navigation.getState().type === 'stack';
  const lacksWayBack = options.headerShown === false && isStacked && navigation.canGoBack();
  return (
    <>
      {route.name !== TABS && <FrontScreen name={route.name} />}
      {isStacked && <CoveredScreen />}
      <BelowBubble name={route.name} header={options}>
        <DrawingBoundary name={route.name} onBack={lacksWayBack ? navigation.goBack : undefined}>
          {children}
        </DrawingBoundary>
      </BelowBubble>
    </>
  );
}

/** Stands before the screen, so that it hears of the focus first. */
function FrontScreen({ name }: { name: string }) {
  useFocusEffect(useCallback(() => setActiveScreen(name), [name]));
  return null;
}
