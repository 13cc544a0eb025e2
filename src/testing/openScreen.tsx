import { NavigationContainer } from '@react-navigation/native';
import { render } from '@testing-library/react-native';
import { RootStack } from '@/app/RootStack';
import { protectedRoutes, sharedRoutes } from '@/app/routes/routeSets';
import { navigationRef, routeGetState } from '@/engine/navigation/navigationRef';
import type { RootRoutes, RouteName } from '@/engine/navigation/routeParams';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { Application } from './Application';
import { pass } from './prepareScreenTests';

type OpenRoute = { [Name in RouteName]: { name: Name; params?: RootRoutes[Name] } }[RouteName];

type ScreenArguments<Name extends RouteName> = undefined extends RootRoutes[Name]
  ? [params?: RootRoutes[Name], below?: OpenRoute[]]
  : [params: RootRoutes[Name], below?: OpenRoute[]];

/**
 * Opens a screen as the application does, wrapped and framed as its route entry says, above the
 * tabs or the routes given as `below`. All other routes can be gone to, but are stand-ins. The tabs
 * are a screen like others: `openScreen('TabBar', { screen: 'Home' })`.
 */
export async function openScreen<Name extends RouteName>(
  name: Name,
  ...[params, below = [{ name: 'TabBar' }]]: ScreenArguments<Name>
): Promise<void> {
  const routes = [...protectedRoutes, ...sharedRoutes].map((entry) =>
    entry.routeName === name ? entry : standIn(entry),
  );
  render(
    <NavigationContainer
      ref={navigationRef}
      initialState={{ routes: [...below, { name, params }] }}
    >
      <RootStack routes={routes} />
    </NavigationContainer>,
    { wrapper: Application },
  );
  await pass();
}

const Elsewhere = () => null;
const standIn = (entry: RouteEntry): RouteEntry => ({ ...entry, getComponent: () => Elsewhere });

/** The open routes, from the lowest to the one in front. */
export const openRoutes = () => routeGetState()?.routes ?? [];

export const frontRoute = () => openRoutes().at(-1);
