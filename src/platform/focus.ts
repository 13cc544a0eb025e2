import type { ViewProps } from 'react-native';

/** Leads keyboards and screen readers into what has come up above the place where they were. */
export { focusView as takeFocus } from './focusView';

/**
 * For a control that the tab key of a browser is to pass by. On the phone it stays: what can't have the
 * focus can't be pressed by a switch or a braille display either.
 */
export const outsideTabOrder: Pick<ViewProps, 'tabIndex'> = {};
