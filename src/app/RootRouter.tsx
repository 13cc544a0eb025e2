/*
 * Picks the set of screens by login status, holds the navigation container and starts the work
 * that runs beside it. Each change of the navigation state passes through `followScreen`, which
 * notes the visible screen, sets the status bar and reports the view. A required update hides the
 * container and leaves only the alert beside it.
 */
import {
  DefaultTheme,
  NavigationContainer,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { useIsLoggedIn } from '@/engine/user/useIsLoggedIn';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { reportFun } from '@/tracking/reportFun';
import { setActiveScreen } from '@/tracking/trackingContext';
import { firstRoute } from './firstRoute';
import { useIntentRouting } from './intents/useIntentRouting';
import { RootStack } from './RootStack';
import { generatorLinking } from './routes/generatorLinking';
import { protectedRoutes, publicRoutes, sharedRoutes } from './routes/routeSets';
import { tabStatusBarMap } from './routes/tabRoutes';
import { noteActiveRoute, startTransitionProbe } from './transitionProbe';
import { ForceUpdateAlert } from './updates/ForceUpdateAlert';
import { useVersionCheck } from './updates/useVersionCheck';
import { useAppBootstrap } from './useAppBootstrap';
import { useDateLocale } from './useDateLocale';
import { useLoginSession } from './useLoginSession';

const theme = {
  ...DefaultTheme,
  colors: {
    ...DefaultTheme.colors,
    primary: colors.text.default,
    text: colors.text.default,
    background: colors.background.default,
  },
};

/**
 * The one stack of screens: which there are, which comes first, and what goes on for as long as the
 * application shows any. The order of the hooks is the order in which they start their work.
 */
export function RootRouter() {
  const isLogin = useIsLoggedIn();
  // Shared routes are in the list signed in or out, so a screen among them stays known to the
  // stack when the login status changes.
  const routes = [...(isLogin ? protectedRoutes : publicRoutes), ...sharedRoutes];
  // Read once for each mounting and straight from the store, without subscribing: a later login
  // changes the routes, not this starting point.
  const [initialState] = useState(() => ({ routes: [{ name: firstRoute(appStore.getState()) }] }));

  useLoginSession();
  useIntentRouting(generatorLinking(routes));
  useEffect(startTransitionProbe, []);
  const requiredUpdate = useVersionCheck();
  useDateLocale();
  useAppBootstrap();

  // Hidden by style, not unmounted, so the container keeps its state. The alert has to stay
  // outside the `View`, or it would vanish with the screens.
  return (
    <>
      {/* Neither a key nor a screen reader gets to what a required update has closed. */}
      <View style={requiredUpdate ? styles.closed : styles.open}>
        <NavigationContainer
          ref={navigationRef}
          theme={theme}
          initialState={initialState}
          documentTitle={{ enabled: false }}
          onReady={() => noteScreen(navigationRef.getCurrentRoute()?.name ?? '')}
          onStateChange={(state) => followScreen(state, routes)}
        >
          <RootStack routes={routes} />
        </NavigationContainer>
      </View>
      <ForceUpdateAlert info={requiredUpdate} />
    </>
  );
}

function noteScreen(name: string): void {
  setActiveScreen(name);
  noteActiveRoute(name);
}

/**
 * Reports the tab rather than the `TabBar` around it: with the home tab selected, the view is
 * logged as `Home`.
 */
function followScreen(state: NavigationState | undefined, routes: readonly RouteEntry[]): void {
  const top = state?.routes.at(-1);
  if (!top) return;
  const name = top.name === 'TabBar' ? focusedTab(top.state) : top.name;
  noteScreen(name);

  const entry = routes.find(({ routeName }) => routeName === name);
  // The table of the tabs goes first, then the route's own entry; where neither names a tone, the
  // content of the bar is dark.
  const tone = tabStatusBarMap[name] ?? entry?.statusBar;
  StatusBar.setBarStyle(tone === 'light' ? 'light-content' : 'dark-content', true);
  reportFun('logEvent', {
    name: 'screen_view',
    params: { screen_class: name, screen_name: name },
  });
}

/** Empty until the tabs have a state. */
function focusedTab(tabs: NavigationState | PartialState<NavigationState> | undefined): string {
  // A partial state may lack its index, and then the first tab counts.
  return tabs?.routes[tabs.index ?? 0]?.name ?? '';
}

const styles = StyleSheet.create({ open: { flex: 1 }, closed: { display: 'none' } });
