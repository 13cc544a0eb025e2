/*
 * Draws the inside of an option sheet without opening one: a sheet header above the option rows,
 * once per selection type. Crossing two types with three states gives six rows, and nothing here
 * changes when they are pressed.
 */
import { StyleSheet } from 'react-native';
import { Option, type OptionProps } from '@/kit/choice/Option';
import { Box } from '@/kit/layout/Box';
import { VStack } from '@/kit/layout/VStack';
import { BottomSheetHeader } from '@/kit/overlays/BottomSheetHeader';
import { PreviewCells } from '../frame/PreviewCells';

const doNothing = () => {};

const types = [
  { type: 'single', caption: 'Type = Single · 右侧 ✓ 20' },
  { type: 'multi', caption: 'Type = Multi · 左侧方形勾选框 20' },
] as const;

/**
 * The label also serves as the React key, so it must stay unique within this list.
 */
const states: readonly OptionProps[] = [
  { label: 'State = Default', onPress: doNothing },
  { label: 'State = Selected', selected: true },
  { label: 'State = Disabled', disabled: true },
];

/** What a sheet of options is made of. */
export function OptionMatrix() {
  return (
    <Box card style={styles.card}>
      <BottomSheetHeader title="选项名称" onClose={doNothing} />
      <Box style={styles.rows}>
        <PreviewCells
          previews={types.map(({ type, caption }) => ({
            caption,
            element: (
              <VStack>
                {states.map((state) => (
                  <Option key={state.label} type={type} {...state} />
                ))}
              </VStack>
            ),
          }))}
        />
      </Box>
    </Box>
  );
}

/**
 * The card drops its own side padding so that the header reaches the edges; the rows get 8 back.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: 0, paddingVertical: 8 },
  rows: { paddingHorizontal: 8 },
});
