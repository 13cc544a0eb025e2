import type { ScrollViewProps } from 'react-native';

/** For a list: closes the keyboard as soon as a finger moves it. */
export const keyboardDismissMode: ScrollViewProps['keyboardDismissMode'] = 'on-drag';
