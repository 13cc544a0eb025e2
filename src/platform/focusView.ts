import { AccessibilityInfo, Keyboard, type TextInput, type View } from 'react-native';

/** Moves the focus to a control. Only an input keeps the keyboard. */
export function focusView(view: View | TextInput): void {
  if ('isFocused' in view) {
    view.focus();
    return;
  }
  Keyboard.dismiss();
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}
