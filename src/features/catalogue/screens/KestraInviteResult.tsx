import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { ResultBlock } from '@/forms/results/ResultBlock';
import { useLocalization } from '@/hooks';
import { Button, Container } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';

/** Confirms that the invitation to an add-on card was accepted. */
export function KestraInviteResult({ navigation }: RouteScreenProps<'KestraInviteResult'>) {
  const { t } = useLocalization();
  return (
    <Container safeAreaBottom style={styles.page}>
      <ResultBlock
        title={t('home_kestra_invite_submitted_title')}
        desc={t('home_kestra_invite_submitted_desc')}
      />
      <Button variant="primary" size="lg" onPress={() => navigation.navigate('ApplicationStatus')}>
        {t('home_kestra_invite_progress_btn')}
      </Button>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    justifyContent: 'space-between',
    paddingVertical: 16,
    backgroundColor: colors.background.white,
  },
});
