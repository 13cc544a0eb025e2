import { Fragment, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { keyboardDismissMode } from '@/platform/keyboardClosing';
import { FlatList } from '../layout/FlatList';
import { ScrollView } from '../layout/ScrollView';
import type { SelectOption } from './SelectOption';
import { SHEET_LIST_PADDING_V } from './sheetPolicy';

type OptionListProps = {
  options: readonly SelectOption[];
  row: (option: SelectOption) => ReactNode;
  /** The sheet has its height whatever it shows. */
  isFilling: boolean;
};

/** The rows of a sheet's options, over its whole height or as high as they are. */
export function OptionList({ options, row, isFilling }: OptionListProps) {
  if (isFilling) {
    return (
      <FlatList
        data={options}
        keyExtractor={(option) => option.value}
        renderItem={({ item }) => <>{row(item)}</>}
        initialNumToRender={20}
        windowSize={5}
        safeAreaBottom={false}
        keyboardDismissMode={keyboardDismissMode}
        contentContainerStyle={styles.rows}
        style={styles.filling}
      />
    );
  }

  // Scrolls only when the sheet can't be as high as its rows: more may come while it is open.
  return (
    <ScrollView
      bounces={false}
      keyboardDismissMode={keyboardDismissMode}
      contentContainerStyle={styles.rows}
      style={styles.wrapping}
    >
      {options.map((option) => (
        <Fragment key={option.value}>{row(option)}</Fragment>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  rows: { paddingVertical: SHEET_LIST_PADDING_V },
  filling: { flex: 1 },
  wrapping: { flexGrow: 0, flexShrink: 1 },
});
