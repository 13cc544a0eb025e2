import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { colors } from '@/design/colors';
import { resolveTextStyle } from '@/design/typography';
import type { RootRoutes, RouteName } from '@/engine/navigation/routeParams';
import type { Translate } from '@/i18n/translate';
import { useLocalization } from '@/i18n/useLocalization';
import { HeaderBackButton } from '@/kit/layout/HeaderBackButton';
import type { RouteEntry, RouteFrame, RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { textFontOf } from '@/platform/textFont';
import { getRouteScreenComponent } from './getRouteScreenComponent';
import { keepApprovals } from './keepApprovals';
import { layOutScreen } from './layOutScreen';
import { transitionProbeListeners, withTransitionProbe } from './transitionProbe';

const Stack = createNativeStackNavigator<RootRoutes>();

const { fontSize, fontWeight } = resolveTextStyle('heading-sm');

/** A length of browsers alone, which the types don't know. */
const AS_WIDE_AS_CONTENT = 'max-content' as 'auto';

/** The phone's own header keeps to its edges, and its title off the buttons; the browser's has to be told. */
const browserHeader = {
  headerLeftContainerStyle: { paddingStart: 16, minWidth: AS_WIDE_AS_CONTENT },
  headerTitleContainerStyle: { flexShrink: 1 },
  headerRightContainerStyle: { paddingEnd: 16, minWidth: AS_WIDE_AS_CONTENT },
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
  headerTitleStyle: { fontFamily: textFontOf(fontWeight), fontSize, fontWeight },
  headerTintColor: colors.text.default,
};

/** The screens of these routes, each wrapped and framed as its entry says. */
export function RootStack({ routes }: { routes: readonly RouteEntry[] }) {
  const { t } = useLocalization();

  return (
    <Stack.Navigator
      screenLayout={layOutScreen}
      screenOptions={screenOptions}
      screenListeners={transitionProbeListeners}
      UNSTABLE_router={keepApprovals}
    >
      {routes.map((entry) => (
        <Stack.Screen
          key={entry.routeName}
          name={entry.routeName}
          getComponent={() => screenOf(entry)}
          options={frameOptions(entry, t)}
        />
      ))}
    </Stack.Navigator>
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
