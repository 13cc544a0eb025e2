import { StyleSheet } from 'react-native';

/** What the rows of a selection sheet have in common. */
export const optionRowStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    width: '100%',
    paddingHorizontal: 8,
    paddingVertical: 12,
  },
  fill: { flex: 1 },
});
