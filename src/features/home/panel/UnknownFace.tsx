import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { useLocalization } from '@/hooks';
import { Button, SkeletonText, Text } from '@/kit';

type UnknownFaceProps = { isLoading: boolean; onRetry: () => void };

/** What a coloured face of the panel shows while nobody knows what the customer has. */
export function UnknownFace({ isLoading, onRetry }: UnknownFaceProps) {
  const { t } = useLocalization();
  if (isLoading) return <SkeletonText lines={3} style={styles.placeholder} />;
  return (
    <View style={styles.failure}>
      <Text variant="subtitle-md" color="text-on-primary" textAlign="center">
        {t('common_load_failed')}
      </Text>
      <Button variant="primary" textStyle={styles.label} style={styles.button} onPress={onRetry}>
        {t('common_retry')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  placeholder: { paddingTop: 20, opacity: 0.5 },
  // The collapsed panel shows this much of a face.
  failure: { height: 140, alignItems: 'center', justifyContent: 'center', gap: 16 },
  button: { minWidth: 160, backgroundColor: colors.background.white },
  label: { color: colors.text.link },
});
