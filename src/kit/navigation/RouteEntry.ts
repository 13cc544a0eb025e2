import type {
  NativeStackNavigationOptions,
  NativeStackScreenProps,
} from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { RootRoutes, RouteName } from '@/engine/navigation/routeParams';
import type { MessageKey } from '@/i18n/locales';

/** What the screen of a route is given: `navigation`, and `route` with its parameters. */
export type RouteScreenProps<Name extends RouteName> = NativeStackScreenProps<RootRoutes, Name>;

export type StatusBarTone = 'light' | 'dark';

/** How a screen is framed and reached, whatever it shows. */
export type RouteFrame = Pick<
  NativeStackNavigationOptions,
  'headerShown' | 'headerStyle' | 'presentation' | 'animation'
> & {
  /** The header shows its text. */
  title?: MessageKey;
  /** Without it, the header has the back button. */
  headerLeft?: NativeStackNavigationOptions['headerLeft'];
  headerRight?: NativeStackNavigationOptions['headerRight'];
  /** Counts only together with `presentation`. */
  gestureEnabled?: boolean;
  /** The tone of the status bar's content while the route is on top; dark unless told. */
  statusBar?: StatusBarTone;
  /** The name by which links and pushes know the route; its own in lower case unless told. */
  linking?: string;
};

/** Names among a route's parameters. */
type ParamNames<Name extends RouteName> = readonly (keyof NonNullable<RootRoutes[Name]>)[];

type RouteEntryOf<Name extends RouteName> = RouteFrame & {
  routeName: Name;
  /**
   * The parameters that a link may bring, none unless told. Anybody can write a link, on any web site,
   * so these can be no texts that the screen would show in the issuer's name, nor say what has happened.
   */
  linkParams?: ParamNames<Name> | 'all';
  /** The module of the screen is loaded when this is first called. */
  getComponent: () => ComponentType<RouteScreenProps<Name>>;
};

/** One entry of a route table. Its screen takes exactly the parameters that the route declares. */
export type RouteEntry = { [Name in RouteName]: RouteEntryOf<Name> }[RouteName];
