/** Leads keyboards and screen readers into what has come up above the place where they were. */
export { focusView as takeFocus } from './focusView';
