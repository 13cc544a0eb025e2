import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Box } from '@/kit/layout/Box';
import { Text } from '@/kit/text/Text';

export type Preview = {
  /** The state or the properties shown. */
  caption?: string;
  element: ReactNode;
};

/**
 * "cells": small components side by side, each above its caption. "rows": wide ones, each under its
 * caption. "cards": the same, on white.
 */
export type PreviewLayout = 'cells' | 'rows' | 'cards';

type PreviewCellsProps = { previews: readonly Preview[]; layout?: PreviewLayout };

const frames = { cells: PreviewCell, rows: PreviewRow, cards: PreviewCard };

export function PreviewCells({ previews, layout = 'rows' }: PreviewCellsProps) {
  const Frame = frames[layout];
  return (
    <View style={layout === 'cells' ? styles.cells : styles.rows}>
      {previews.map((preview, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a fixed list, whose captions may repeat
        <Frame key={index} {...preview} />
      ))}
    </View>
  );
}

/** A component over its caption. */
export function PreviewCell({ caption, element }: Preview) {
  return (
    <View style={styles.cell}>
      {element}
      <Caption textAlign="center">{caption}</Caption>
    </View>
  );
}

function PreviewRow({ caption, element }: Preview) {
  return (
    <View style={styles.row}>
      <Caption>{caption}</Caption>
      {element}
    </View>
  );
}

function PreviewCard({ caption, element }: Preview) {
  return (
    <Box card style={[styles.row, styles.card]}>
      <Caption>{caption}</Caption>
      {element}
    </Box>
  );
}

function Caption({ textAlign, children }: { textAlign?: 'center'; children?: string }) {
  if (children === undefined) return null;
  return (
    <Text variant="caption-sm-400" color="text-sec" textAlign={textAlign}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  cell: { alignItems: 'center', gap: 4 },
  rows: { gap: 16 },
  row: { gap: 8 },
  card: { paddingVertical: 16 },
});
