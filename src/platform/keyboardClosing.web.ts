import type { ScrollViewProps } from 'react-native';

/** Here it would take the focus from whoever types each time that the list moves by itself. */
export const keyboardDismissMode: ScrollViewProps['keyboardDismissMode'] = 'none';

/** A browser leaves the field by itself, and clicks all that surrounds it along with the field. */
export const closeKeyboardBeside: (() => void) | undefined = undefined;
