/*
 * Draws the real panel components with made-up figures, turned to the face that is asked for. The
 * currency is the customer's own, from the store.
 */
import { StyleSheet, View } from 'react-native';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/hooks';
import { CD } from '../homeMetrics';
import { CardRow } from '../panel/CardRow';
import { CardsDue } from '../panel/IndexCDRovuv';
import { AccountFigures } from '../panel/IndexCDTessary';
import { type Face, PanelFaces } from '../panel/PanelFaces';

/**
 * The amount due serves both as the total and as that of the single card, so the two agree.
 */
const SAMPLE = { due: 328.5, limit: 2500, balance: 1860.4 };

type PanelIllustrationProps = { face: Face; width: number };

/** What the panel will look like once the customer has a card and an account. */
export function PanelIllustration({ face, width }: PanelIllustrationProps) {
  const { t } = useLocalization();
  const currency = useAppSelector(({ global }) => global.homeCurrency);
  // The cast hides that just two fields are filled. If CardRow comes to read another one, it gets
  // undefined here and the type checker won't tell.
  const card = { currency, statementDueAmount: SAMPLE.due } as CreditCardRecord;
  return (
    <View aria-hidden style={[styles.panel, { width }]}>
      <PanelFaces
        front={face}
        width={width}
        cardLength={1}
        cards={
          <>
            <CardsDue value={SAMPLE.due} currency={currency} />
            <CardRow card={card} name={t('home_guide_sample_card')} width={width} />
          </>
        }
        account={
          <AccountFigures account={{ availableBalance: SAMPLE.limit, balance: SAMPLE.balance }} />
        }
      />
    </View>
  );
}

/**
 * Cut at the height that the guide reserves for it, so nothing runs into the speech below.
 */
const styles = StyleSheet.create({
  panel: { height: CD.minH, overflow: 'hidden', pointerEvents: 'none' },
});
