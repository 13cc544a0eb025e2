import {
  DefaultTheme,
  NavigationContainer,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { type ComponentType, useEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { colors } from '@/design/colors';
import { resolveTextStyle } from '@/design/typography';
import { navigationRef } from '@/engine/navigation/navigationRef';
import type { RootRoutes, RouteName } from '@/engine/navigation/routeParams';
import { appStore } from '@/engine/store/appStore';
import { useIsLoggedIn } from '@/engine/user/useIsLoggedIn';
import type { Translate } from '@/i18n/translate';
import { useLocalization } from '@/i18n/useLocalization';
import { HeaderBackButton } from '@/kit/layout/HeaderBackButton';
import type { RouteEntry, RouteFrame, RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { reportFun } from '@/tracking/reportFun';
import { setActiveScreen } from '@/tracking/trackingContext';
import { firstRoute } from './firstRoute';
import { getRouteScreenComponent } from './getRouteScreenComponent';
import { useIntentRouting } from './intents/useIntentRouting';
import { generatorLinking } from './routes/generatorLinking';
import { protectedRoutes, publicRoutes, sharedRoutes } from './routes/routeSets';
import { tabStatusBarMap } from './routes/tabRoutes';
import {
  noteActiveRoute,
  startTransitionProbe,
  transitionProbeListeners,
  withTransitionProbe,
} from './transitionProbe';
import { ForceUpdateAlert } from './updates/ForceUpdateAlert';
import { useVersionCheck } from './updates/useVersionCheck';
import { useAppBootstrap } from './useAppBootstrap';
import { useDateLocale } from './useDateLocale';
import { useLoginSession } from './useLoginSession';

const Stack = createNativeStackNavigator<RootRoutes>();

const theme = {
  ...DefaultTheme,
  colors: {
    ...DefaultTheme.colors,
    primary: colors.text.default,
    text: colors.text.default,
    background: colors.background.default,
  },
};

const { fontSize, fontWeight } = resolveTextStyle('heading-sm');

/** The phone's own header keeps its buttons off the edges; the browser's has to be told. */
const browserHeader = {
  headerLeftContainerStyle: { paddingStart: 16 },
  headerRightContainerStyle: { paddingEnd: 16 },
};

const screenOptions: NativeStackNavigationOptions = {
  ...browserHeader,
  headerBackButtonMenuEnabled: false,
  headerBackButtonDisplayMode: 'minimal',
  headerBackTitle: '',
  headerBackVisible: false,
  headerShadowVisible: false,
  headerTitleAlign: 'center',
  // The family that texts have without naming one; the header would take another.
  headerTitleStyle: { fontFamily: 'System', fontSize, fontWeight },
  headerTintColor: colors.text.default,
};

/**
 * The one stack of screens: which there are, which comes first, and what goes on for as long as the
 * application shows any. The order of the hooks is the order in which they start their work.
 */
export function RootRouter() {
  const { t } = useLocalization();
  const isLogin = useIsLoggedIn();
  const routes = [...(isLogin ? protectedRoutes : publicRoutes), ...sharedRoutes];
  const [initialState] = useState(() => ({ routes: [{ name: firstRoute(appStore.getState()) }] }));

  useLoginSession();
  useIntentRouting(generatorLinking(routes));
  useEffect(startTransitionProbe, []);
  const requiredUpdate = useVersionCheck();
  useDateLocale();
  useAppBootstrap();

  return (
    <>
      <NavigationContainer
        ref={navigationRef}
        theme={theme}
        initialState={initialState}
        documentTitle={{ enabled: false }}
        onReady={() => noteScreen(navigationRef.getCurrentRoute()?.name ?? '')}
        onStateChange={(state) => followScreen(state, routes)}
      >
        <Stack.Navigator screenOptions={screenOptions} screenListeners={transitionProbeListeners}>
          {routes.map((entry) => (
            <Stack.Screen
              key={entry.routeName}
              name={entry.routeName}
              getComponent={() => screenOf(entry)}
              options={frameOptions(entry, t)}
            />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
      <ForceUpdateAlert info={requiredUpdate} />
    </>
  );
}

/** The table has made sure that each screen takes what its own route brings. */
type AnyScreen = ComponentType<RouteScreenProps<RouteName>>;

function screenOf({ getComponent, routeName }: RouteEntry) {
  const screen = getComponent() as AnyScreen;
  return withTransitionProbe(getRouteScreenComponent(screen, routeName), routeName);
}

function frameOptions(frame: RouteFrame, t: Translate): NativeStackNavigationOptions {
  const { headerShown, headerLeft, headerRight, headerStyle, presentation, animation } = frame;
  return {
    title: t(frame.title),
    headerShown,
    headerLeft: headerLeft ?? (() => <HeaderBackButton />),
    headerRight,
    headerStyle,
    presentation,
    animation,
    gestureEnabled: presentation && frame.gestureEnabled,
  };
}

function noteScreen(name: string): void {
  setActiveScreen(name);
  noteActiveRoute(name);
}

function followScreen(state: NavigationState | undefined, routes: readonly RouteEntry[]): void {
  const top = state?.routes.at(-1);
  if (!top) return;
  const name = top.name === 'TabBar' ? focusedTab(top.state) : top.name;
  noteScreen(name);

  const entry = routes.find(({ routeName }) => routeName === name);
  const tone = tabStatusBarMap[name] ?? entry?.statusBar;
  StatusBar.setBarStyle(tone === 'light' ? 'light-content' : 'dark-content', true);
  reportFun('logEvent', {
    name: 'screen_view',
    params: { screen_class: name, screen_name: name },
  });
}

/** Empty until the tabs have a state. */
function focusedTab(tabs: NavigationState | PartialState<NavigationState> | undefined): string {
  return tabs?.routes[tabs.index ?? 0]?.name ?? '';
}
