import { AccessibilityInfo, type TextInput, type View } from 'react-native';

/** Moves the focus to a control: that of the keyboard to an input, that of a screen reader to others. */
export function focusView(view: View | TextInput): void {
  if ('isFocused' in view) view.focus();
  else AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}
