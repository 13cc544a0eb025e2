import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CloseLineIcon } from '@/design/icons/genericIcons';
import { useLocalization } from '@/i18n/useLocalization';
import { Text } from '../text/Text';
import { kPagepad } from './layoutConstants';
import { Pressable } from './Pressable';

const BAR_HEIGHT = 50;

/** The bar of a view that covers a tab, over the brand colour: a tap anywhere on it closes the view. */
export function CloseBar({ title, onClose }: { title: string; onClose: () => void }) {
  const { t } = useLocalization();
  const { top } = useSafeAreaInsets();
  return (
    <Pressable
      accessibilityLabel={t('common_close')}
      onPress={onClose}
      style={[styles.bar, { paddingTop: top, height: top + BAR_HEIGHT }]}
    >
      <CloseLineIcon width={24} color="icon-on-primary" />
      <Text variant="heading-sm" color="text-on-primary" textAlign="center" style={styles.title}>
        {title}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: kPagepad },
  // As far from the right edge as the icon reaches in from the left one.
  title: { flex: 1, marginRight: 24 },
});
