import { ResultPage } from '@/forms/results';
import { useLocalization } from '@/hooks';
import { Container } from '@/kit';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';

/**
 * Where payments, repayments, card operations and applications end. The screen that an operation ran
 * on says how it ended; whoever comes from a link has nothing that could have succeeded.
 */
export function ResultRoute({ route, navigation }: RouteScreenProps<'ResultPage'>) {
  const { t } = useLocalization();
  if (route.params?.title) return <ResultPage {...route.params} />;

  const leave = () =>
    navigation.canGoBack() ? navigation.goBack() : navigation.replace('TabBar', { screen: 'Home' });
  return (
    <Container>
      <EmptyStatusPage action={{ label: t('common_back'), onPress: leave }} />
    </Container>
  );
}
