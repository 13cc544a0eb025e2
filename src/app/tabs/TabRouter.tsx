import {
  type BottomTabNavigationProp,
  type BottomTabScreenProps,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import type { TabNavigationState } from '@react-navigation/native';
import { type ComponentType, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors, resolveColor } from '@/design/colors';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { trackHome } from '@/features/home/offers/trackHome';
import { getThreeDSController } from '@/features/three-ds/offers/getThreeDSController';
import { useLocalization } from '@/i18n/useLocalization';
import type { TabParamList } from '@/kit/navigation/TabEntry';
import { TAB_ACTIVE_COLOR, TAB_INACTIVE_COLOR, type TabName } from '@/kit/navigation/tabs';
import { getActiveScreen } from '@/tracking/trackingContext';
import { getRouteScreenComponent } from '../getRouteScreenComponent';
import { layOutScreen } from '../layOutScreen';
import { tabRoutes } from '../routes/tabRoutes';
import { TabIcon, TabLabel } from './TabItem';

const Tab = createBottomTabNavigator<TabParamList>();

/** The table has made sure that each screen fits its tab. */
type AnyTab = ComponentType<BottomTabScreenProps<TabParamList, TabName>>;

/** Free room between the tabs and the device's lower edge. */
const BOTTOM_SPACE = 10;

/** The tabs of those who are signed in. "Pay" is none: it opens a screen above them. */
export function TabRouter() {
  const insets = useSafeAreaInsets();
  const { t } = useLocalization();
  const followTab = useTabFollower();

  return (
    <Tab.Navigator
      screenLayout={layOutScreen}
      screenListeners={{ state: ({ data }) => followTab(data.state) }}
      safeAreaInsets={{ bottom: insets.bottom + BOTTOM_SPACE }}
      screenOptions={({ navigation, route }) => ({
        headerShown: false,
        tabBarStyle: styles.bar,
        tabBarLabelPosition: 'below-icon',
        tabBarActiveTintColor: resolveColor(TAB_ACTIVE_COLOR),
        tabBarInactiveTintColor: resolveColor(TAB_INACTIVE_COLOR),
        // The bar draws an icon twice, to fade between its two states: both follow the tab itself.
        tabBarIcon: () => <TabIcon tab={route.name} isFocused={isChosen(navigation, route)} />,
      })}
    >
      {tabRoutes.map(({ routeName, getComponent, tabBarLabel }) => (
        <Tab.Screen
          key={routeName}
          name={routeName}
          getComponent={() => getRouteScreenComponent(getComponent() as AnyTab, routeName)}
          options={{
            tabBarAccessibilityLabel: t(tabBarLabel),
            tabBarLabel: ({ focused }) => (
              <TabLabel tab={routeName} isFocused={focused} text={t(tabBarLabel)} />
            ),
          }}
          listeners={pressListeners[routeName]}
        />
      ))}
    </Tab.Navigator>
  );
}

/** Whether a tab is the chosen one, also while another screen covers them all. */
function isChosen({ getState }: BottomTabNavigationProp<TabParamList>, { key }: { key: string }) {
  const { index, routes } = getState();
  return routes[index]?.key === key;
}

/** Each change of tab looks for payments that wait for approval. */
function useTabFollower() {
  const lastTab = useRef<string>(undefined);

  return ({ index, routes }: TabNavigationState<TabParamList>) => {
    const tab = routes[index]?.name;
    if (lastTab.current && tab !== lastTab.current) lookForChallenges();
    lastTab.current = tab;
  };
}

const lookForChallenges = () => void getThreeDSController().pullPending('tab');

type PressListener = { tabPress: (event: { preventDefault: () => void }) => void };

const pressListeners: Partial<Record<TabName, PressListener>> = {
  Pay: {
    tabPress: (event) => {
      event.preventDefault();
      routeNavigate('PayStack');
      lookForChallenges();
    },
  },
  Profile: {
    tabPress: () => {
      if (getActiveScreen() !== 'Home') return;
      trackHome('personalCenterTabClick', { source_page: 'home' });
    },
  },
};

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    paddingTop: 5,
    borderTopWidth: 0,
    backgroundColor: colors.background.white,
  },
});
