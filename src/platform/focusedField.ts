import type { TextStyle } from 'react-native';

/**
 * For the field that has the focus. Password managers, and what offers codes from text messages, hear only
 * of a field that was laid out since its page or window came up, which takes a change of its size.
 */
export const focusedFieldStyle: Pick<TextStyle, 'marginEnd'> = { marginEnd: 1 };
