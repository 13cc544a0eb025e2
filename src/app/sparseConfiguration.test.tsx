/*
 * Opens screens while the cached configuration has been updated with an empty object for each
 * record of the initial one. The hook does this before every test; a row of the table then gives a
 * route and perhaps its parameters, and the test passes once something is drawn.
 */
import { screen } from '@testing-library/react-native';
import type { AppConfig } from '@/engine/configuration/appConfig';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { initialAppConfig } from '@/engine/configuration/initialAppConfig';
import type { RootRoutes, RouteName } from '@/engine/navigation/routeParams';
import { isRecord } from '@/engine/utilities/isRecord';
import { enterRewards } from '@/testing/enterRewards';
import { openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';

prepareScreenTests();

/** Every record that the server may send, with nothing in it. */
const emptyRecords = Object.entries(initialAppConfig)
  .filter(([, value]) => isRecord(value))
  .map(([key]) => [key, {}]);

beforeEach(() => {
  enterRewards();
  // Plain values stay out of the update: an initial { a: 1, b: { c: 2 } } hands over { b: {} }
  // alone.
  appConfigCache.update(Object.fromEntries(emptyRecords) as Partial<AppConfig>);
});

/**
 * Indexing the mapped type by RouteName yields a union, so no row can pair one route with the
 * parameters of another.
 */
type Opening = { [Name in RouteName]: { name: Name; params?: RootRoutes[Name] } }[RouteName];

const openings: Opening[] = [
  { name: 'TabBar' },
  { name: 'TabBar', params: { screen: 'Pay' } },
  { name: 'TabBar', params: { screen: 'Receive' } },
  { name: 'CashProgram' },
  { name: 'QuickPass' },
  { name: 'SetAmount' },
  { name: 'STAVEL' },
  { name: 'TessaryDigitalAssets' },
  { name: 'TessaryGuide' },
  { name: 'TessaryIndex' },
  { name: 'TessaryToken' },
  { name: 'MarktingRuleView' },
];

it.each(openings)(
  'whatever a configuration leaves out, $name is drawn',
  async ({ name, params }) => {
    await openScreen(name, params as never);
    expect(screen.toJSON()).not.toBeNull();
  },
);
