import type { ReactNode } from 'react';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useLocalization } from '@/hooks';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import { useCardOfScreen } from '../useCardOfScreen';

/** A page about the selected card. Whoever comes by a link or a push may have to choose one first. */
export function OfSelectedCard({ children }: { children: (card: CreditCardRecord) => ReactNode }) {
  const { t } = useLocalization();
  const card = useCardOfScreen();
  if (card) return children(card);
  return (
    <EmptyStatusPage
      type="no-card"
      intlKey="remitto_cash_sel_card"
      action={{ label: t('routeName_titleCard'), onPress: () => routeNavigate('Credit') }}
    />
  );
}
