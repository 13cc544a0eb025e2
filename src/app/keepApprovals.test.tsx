/*
 * Lets a screen beneath two open approvals navigate in five ways, and expects each to change only
 * what lies under them. The approvals must end up on top again, once each and in their old order.
 */
import { CommonActions, NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { navigationRef, routeGetState } from '@/engine/navigation/navigationRef';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { Application } from '@/testing/Application';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { RootStack } from './RootStack';

prepareScreenTests();

type Navigation = RouteScreenProps<'VAPay'>['navigation'];

/**
 * Filled when VAPay renders. Actions sent through it carry that route's key as their source, by
 * which keepApprovals counts the approvals above: two here, so the router sees a stack that ends
 * with VAPay.
 */
let navigation: Navigation;
function Paying(props: { navigation: Navigation }) {
  navigation = props.navigation;
  return null;
}
const Other = () => null;

/** As the outcome of an order does with the form that made it. */
const forget = (forgotten: string) =>
  navigation.dispatch(({ routes, ...state }) => {
    // The state given here includes the approvals, so the reset names them itself. They are
    // filtered out by key before being put back, or they would appear twice.
    const kept = routes.filter(({ name }) => name !== forgotten);
    return CommonActions.reset({ ...state, routes: kept, index: kept.length - 1 });
  });

it.each<[string, () => void, string[]]>([
  ['replace', () => navigation.replace('ResultPage'), ['TabBar', 'PayStack', 'ResultPage']],
  ['goBack', () => navigation.goBack(), ['TabBar', 'PayStack']],
  ['popTo', () => navigation.popTo('TabBar'), ['TabBar']],
  ['push', () => navigation.push('ResultPage'), ['TabBar', 'PayStack', 'VAPay', 'ResultPage']],
  ['reset', () => forget('PayStack'), ['TabBar', 'VAPay']],
])(
  'leaves the approval above a screen alone when that screen moves on by %s',
  async (_, go, left) => {
    // From bottom to top. ResultPage is registered below but not open, so that replace and push
    // have somewhere to go.
    const names = ['TabBar', 'PayStack', 'VAPay', 'ThreeDSResult', 'ThreeDSSheet'] as const;
    render(
      <NavigationContainer
        ref={navigationRef}
        initialState={{ routes: names.map((name) => ({ name })) }}
      >
        <RootStack
          routes={[
            { routeName: 'VAPay', getComponent: () => Paying },
            ...[...names, 'ResultPage' as const]
              .filter((name) => name !== 'VAPay')
              .map((routeName) => ({ routeName, getComponent: () => Other })),
          ]}
        />
      </NavigationContainer>,
      { wrapper: Application },
    );
    await pass();
    act(go);
    const open = routeGetState()?.routes.map(({ name }) => name);
    expect(open).toEqual([...left, 'ThreeDSResult', 'ThreeDSSheet']);
  },
);
