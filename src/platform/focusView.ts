import { AccessibilityInfo, codegenNativeCommands, type TextInput, type View } from 'react-native';

const nativeField = codegenNativeCommands<{ focus: (field: TextInput) => void }>({
  supportedCommands: ['focus'],
});

/**
 * Moves the focus to a control: that of the keyboard, which comes up, to an input, that of a screen reader
 * to others.
 */
export function focusView(view: View | TextInput): void {
  if (!('isFocused' in view)) {
    AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
    return;
  }
  // The back button or a visit to another application hides the keyboard and leaves the focus. Who has the
  // focus isn't given it again; the phone's own field brings up the keyboard all the same.
  if (view.isFocused()) nativeField.focus(view);
  else view.focus();
}
