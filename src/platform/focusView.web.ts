import type { TextInput, View } from 'react-native';

/** Moves the focus to a control, which a browser scrolls into sight by itself if it can take it. */
export function focusView(view: View | TextInput): void {
  const element = view as unknown as HTMLElement;
  element.scrollIntoView({ block: 'center' });
  element.focus({ preventScroll: true });
}
