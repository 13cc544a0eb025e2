/*
 * Checks how `resolveTextRender` ranks its sources, by flattening its list of styles into the one
 * record that gets drawn, and how it merges classes apart from that.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { resolveTextRender, type TextRenderProps } from './resolveTextRender';

const options = { defaultVariant: 'body-sm', colorClass: 'text-text-default' } as const;
/**
 * Expected in each row; a row's own colour replaces this one, as it is spread later.
 */
const base = {
  includeFontPadding: false,
  textAlignVertical: 'center',
  color: colors.text.default,
};
const bodySmall = { fontSize: 12, lineHeight: 16, fontWeight: '400' };

function drawn(props: TextRenderProps) {
  return StyleSheet.flatten(resolveTextRender(props, options).style);
}

// Size 18 alone loses the line height of 16 but keeps weight 400. The string '18' is ignored as a
// size, so 12 on 16 stays.
test.each<[string, TextRenderProps, object]>([
  ['the default variant', {}, bodySmall],
  ['no variant', { variant: 'custom' }, {}],
  ['a size on its natural line', { fontSize: 18 }, { fontSize: 18, fontWeight: '400' }],
  [
    'a size on a given line',
    { fontSize: 18, lineHeight: 26 },
    { ...bodySmall, fontSize: 18, lineHeight: 26 },
  ],
  ['a size that is no number', { fontSize: '18' }, bodySmall],
  ['a line height alone', { lineHeight: 24 }, { ...bodySmall, lineHeight: 24 }],
  ['a token as colour', { color: 'text-sec' }, { ...bodySmall, color: colors.text.sec }],
  [
    'a literal colour',
    { color: 'rgba(144, 157, 170, 1)' },
    { ...bodySmall, color: 'rgba(144, 157, 170, 1)' },
  ],
  [
    'a style over the properties',
    { color: 'white', style: { color: 'red' } },
    { ...bodySmall, color: 'red' },
  ],
])('draws %s', (_, props, expected) => {
  expect(drawn(props)).toEqual({ ...base, ...expected });
});

// A colour class replaces the default one, while a size class such as `text-body-lg` leaves it in
// place.
test.each([
  [undefined, undefined],
  ['text-text-success', 'text-text-success'],
  ['text-body-lg mt-8', 'text-text-default text-body-lg mt-8'],
])('merges the classes %s over the default colour', (className, expected) => {
  expect(resolveTextRender({ className }, options).className).toBe(expected);
});
