import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { Box } from '../layout/Box';
import { Divider } from '../layout/Divider';
import { ListItem, type ListItemProps } from './ListItem';

type Row = ListItemProps & { label: string };

/** A card of rows with a line between them. A row that opens something has a chevron. */
export function RowCard({ rows }: { rows: readonly Row[] }) {
  return (
    <Box card style={styles.card}>
      {rows.map((row, index) => (
        <Fragment key={row.label}>
          {index > 0 && <Divider />}
          <ListItem
            emphasis={row.onPress ? 'left' : 'right'}
            trailing={row.onPress ? 'chevron' : 'none'}
            {...row}
            style={styles.row}
          />
        </Fragment>
      ))}
    </Box>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 4 },
  row: { minHeight: 52 },
});
