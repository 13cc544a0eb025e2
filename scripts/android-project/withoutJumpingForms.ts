import type { PackageChange } from './withChangedPackages';

/**
 * Every window that opens or closes tells the forms beneath it that the keyboard is down. One whose last
 * field was low on the screen would go back to where it was before that field's keyboard, so it does so
 * only when a keyboard was up.
 */
export const withoutJumpingForms: PackageChange = {
  file: 'react-native-keyboard-controller/src/components/KeyboardAwareScrollView/index.tsx',
  from: 'scrollPosition.value = scrollBeforeKeyboardMovement.value;',
  to: `scrollPosition.value =
              keyboardHeight.value > 0 ? scrollBeforeKeyboardMovement.value : position.value;`,
  fault: 'takes a form back when a choice is opened in it',
};
