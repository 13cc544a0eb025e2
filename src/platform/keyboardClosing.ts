import { Keyboard, type ScrollViewProps } from 'react-native';

/** For a list: closes the keyboard as soon as a finger moves it. */
export const keyboardDismissMode: ScrollViewProps['keyboardDismissMode'] = 'on-drag';

/** For what surrounds a field: closes the keyboard at a tap beside it. */
export const closeKeyboardBeside: (() => void) | undefined = () => Keyboard.dismiss();
