import { AccessibilityInfo, type TextInput, type View } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';

/**
 * Moves the focus to a control: that of the keyboard, which comes up, to an input, that of a screen reader
 * to others.
 */
export function focusView(view: View | TextInput): void {
  if (!('isFocused' in view)) {
    AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
    return;
  }
  // The back button hides the keyboard and leaves the focus. Who has the focus can't be given it.
  if (view.isFocused() && !KeyboardController.isVisible()) view.blur();
  view.focus();
}
