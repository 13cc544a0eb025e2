import { routeReplace } from '@/engine/navigation/navigationRef';
import { useLocalization } from '@/hooks';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';

/** For a page that was opened without anything it could repay: leads to the choice of an amount. */
export function NothingToRepay() {
  const { t } = useLocalization();
  return (
    <EmptyStatusPage action={{ label: t('repayment'), onPress: () => routeReplace('Repayment') }} />
  );
}
