import { StyleSheet } from 'react-native';
import { ResultBadge } from '@/forms/results/ResultBadge';
import { useLocalization } from '@/hooks';
import { Button, Container, Text } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';

/** Tells that the card has its new PIN. */
export function CardPinRelust({ navigation }: RouteScreenProps<'CardPinRelust'>) {
  const { t } = useLocalization();
  return (
    <Container scroll contentContainerStyle={styles.page}>
      <ResultBadge status="success" size={80} />
      <Text variant="heading-sm" textAlign="center">
        {t('card_pinSuccessfully')}
      </Text>
      <Text color="text-sec" textAlign="center">
        {t('card_useNewPin')}
      </Text>
      <Button
        variant="primary"
        size="lg"
        widthFull
        onPress={() => navigation.goBack()}
        style={styles.button}
      >
        {t('common_confirm')}
      </Button>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 16, paddingTop: 64, paddingBottom: 24 },
  button: { marginTop: 16 },
});
