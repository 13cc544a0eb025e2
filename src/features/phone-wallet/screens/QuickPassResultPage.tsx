import { StyleSheet } from 'react-native';
import { ResultBadge } from '@/forms/results';
import { useLocalization } from '@/hooks';
import { Button, Container, Text } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';

/** Tells whether the phone's wallet has taken the card. */
export function QuickPassResultPage({ navigation, route }: RouteScreenProps<'QuickPassesultPage'>) {
  const { t } = useLocalization();
  const isAdded = route.params?.status === 'success';
  return (
    <Container scroll contentContainerStyle={styles.page}>
      <ResultBadge status={isAdded ? 'success' : 'error'} />
      <Text variant="heading-sm" textAlign="center">
        {t(isAdded ? 'quick_pass_add_result_success' : 'quick_pass_add_result_failed')}
      </Text>
      <Button variant="secondary" size="lg" widthFull onPress={() => navigation.goBack()}>
        {t('quick_pass_add_result_btn')}
      </Button>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 24, paddingTop: 120, paddingBottom: 24 },
});
