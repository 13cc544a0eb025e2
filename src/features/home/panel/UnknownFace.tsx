import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { useLocalization } from '@/hooks';
import { Button, SkeletonText, Text } from '@/kit';
import { useFailureReason } from '@/kit/overlays/useFailureReason';

type UnknownFaceProps = {
  isLoading: boolean;
  onRetry: () => void;
  /** Of the texts, as the face has them. */
  color: 'text-on-primary' | 'text-on-accent';
};

/** What a coloured face of the panel shows while nobody knows what the customer has. */
export function UnknownFace({ isLoading, ...props }: UnknownFaceProps) {
  return isLoading ? <SkeletonText lines={3} style={styles.placeholder} /> : <Failure {...props} />;
}

function Failure({ onRetry, color }: Omit<UnknownFaceProps, 'isLoading'>) {
  const { t } = useLocalization();
  const reason = useFailureReason();
  return (
    <View style={styles.failure}>
      <Text variant="subtitle-md" color={color} textAlign="center">
        {t('common_load_failed')}
      </Text>
      {reason && (
        <Text variant="body-sm" color={color} textAlign="center" numberOfLines={2}>
          {reason}
        </Text>
      )}
      <Button variant="primary" textStyle={styles.label} style={styles.button} onPress={onRetry}>
        {t('common_retry')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  placeholder: { paddingTop: 20, opacity: 0.5 },
  // The collapsed panel shows this much of a face.
  failure: { height: 140, alignItems: 'center', justifyContent: 'center', gap: 12 },
  button: { minWidth: 160, backgroundColor: colors.background.white },
  label: { color: colors.text.link },
});
