/*
 * Compares by identity what the kit's entry exports, because a named export there would take
 * precedence over the keyboard package's star export.
 */
import * as keyboardPackage from 'react-native-keyboard-controller';
import { Button } from './buttons/Button';
import * as kit from './index';

test('screens get the kit, and the keyboard views of the package itself', () => {
  expect(kit.Button).toBe(Button);
  expect(kit.KeyboardAwareScrollView).toBe(keyboardPackage.KeyboardAwareScrollView);
  expect(kit.KeyboardStickyView).toBe(keyboardPackage.KeyboardStickyView);
  expect(kit).not.toHaveProperty('TextLang');
});
