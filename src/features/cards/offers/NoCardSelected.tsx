import { routeNavigate } from '@/engine/navigation/navigationRef';
import { useLocalization } from '@/hooks';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';

/** Stands on a page about the selected card for whoever comes by a link or a push without one. */
export function NoCardSelected() {
  const { t } = useLocalization();
  return (
    <EmptyStatusPage
      type="no-card"
      intlKey="remitto_cash_sel_card"
      action={{ label: t('routeName_titleCard'), onPress: () => routeNavigate('Credit') }}
    />
  );
}
