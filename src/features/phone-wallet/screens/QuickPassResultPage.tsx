/*
 * Turns the `status` route param into a success or error page whose single button goes back.
 */
import { ResultPage } from '@/forms/results/ResultPage';
import { useLocalization } from '@/hooks';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';

/** Tells whether the phone's wallet has taken the card. */
export function QuickPassResultPage({ navigation, route }: RouteScreenProps<'QuickPassesultPage'>) {
  const { t } = useLocalization();
  // Only the exact word `success` counts; absent params or another status show the failure.
  const isAdded = route.params?.status === 'success';
  return (
    <ResultPage
      status={isAdded ? 'success' : 'error'}
      title={t(isAdded ? 'quick_pass_add_result_success' : 'quick_pass_add_result_failed')}
      banner={null}
      btnTextSub={t('quick_pass_add_result_btn')}
      btnFunSub={() => navigation.goBack()}
    />
  );
}
