import { StyleSheet } from 'react-native';
import { ChevronRightIcon, HStack, Link } from '@/kit';

/** Leads to where an account or a card can be made usable. */
export function WayToUse({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <HStack style={styles.way}>
      <Link onPress={onPress}>{label}</Link>
      <ChevronRightIcon width={16} color="icon-brand" />
    </HStack>
  );
}

const styles = StyleSheet.create({ way: { alignItems: 'center', gap: 2 } });
