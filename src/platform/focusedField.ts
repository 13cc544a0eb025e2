import { StyleSheet, type TextStyle } from 'react-native';

/**
 * For the field that has the focus. Password managers, and what offers codes from text messages, hear only
 * of a field that was laid out since its page or window came up. So it moves by a pixel: with another
 * width, a text of several lines could break them elsewhere.
 */
export const focusedFieldStyle: Pick<TextStyle, 'top'> = { top: StyleSheet.hairlineWidth };
