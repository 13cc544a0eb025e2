import { StyleSheet } from 'react-native';
import { Box, ListItem } from '@/kit';
import type { ListItemProps } from '@/kit/display/ListItem';

/** A card of rows with one look: what is set, how it stands, and a chevron where more opens. */
export function SettingCard({ rows }: { rows: readonly ListItemProps[] }) {
  return (
    <Box card style={styles.card}>
      {rows.map((row) => (
        <ListItem
          key={row.label}
          emphasis="left"
          trailing={row.onPress ? 'chevron' : 'none'}
          {...row}
          style={styles.row}
        />
      ))}
    </Box>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 4 },
  row: { minHeight: 52 },
});
