import { StyleSheet } from 'react-native';
import { ListItem, type ListItemProps, valueVariant } from './ListItem';
import { TextTime, type TextTimeProps } from './TextTime';

type TimeItemProps = Pick<ListItemProps, 'label' | 'size' | 'isCompact'> &
  Pick<TextTimeProps, 'value' | 'format' | 'showTime'>;

/** The row of a date, or of a date with its time. */
export function TimeItem({ label, size, isCompact, ...time }: TimeItemProps) {
  const value = (
    <TextTime {...time} variant={valueVariant(size)} textAlign="right" style={styles.value} />
  );
  return <ListItem label={label} size={size} isCompact={isCompact} value={value} />;
}

const styles = StyleSheet.create({ value: { flexShrink: 1 } });
