/*
 * Holds the names, colours, label keys and pictures of the tabs as plain constants, looked up by
 * tab name.
 */
import type { ColorToken } from '@/design/colors';
import type { MessageKey } from '@/i18n/locales';

/** How the tab bar looks, also for the guides that draw one of its tabs again. */
export type TabName = 'Home' | 'Pay' | 'Receive' | 'Profile';

export const TAB_ACTIVE_COLOR: ColorToken = 'text-link';
export const TAB_INACTIVE_COLOR: ColorToken = 'text-default';

/**
 * `satisfies` makes a tab without a label a type error, while `as const` keeps the exact keys.
 * They follow no single pattern, so they can't be built from the tab's name.
 */
export const TAB_LABEL_KEYS = {
  Home: 'routeName_home',
  Pay: 'routeName_pay',
  Receive: 'home_receive',
  Profile: 'routeName_profile',
} as const satisfies Record<TabName, MessageKey>;

/**
 * The bundler resolves `require` at build time, so each path has to be written out as a literal.
 */
export const tabIcons = {
  Home: {
    active: require('../../../assets/tabs/home-active.png'),
    inactive: require('../../../assets/tabs/home.png'),
  },
  Pay: {
    active: require('../../../assets/tabs/pay-active.png'),
    inactive: require('../../../assets/tabs/pay.png'),
  },
  Receive: {
    active: require('../../../assets/tabs/receive-active.png'),
    inactive: require('../../../assets/tabs/receive.png'),
  },
  Profile: {
    active: require('../../../assets/tabs/profile-active.png'),
    inactive: require('../../../assets/tabs/profile.png'),
  },
} satisfies Record<TabName, { active: number; inactive: number }>;
