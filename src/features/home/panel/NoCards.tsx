/*
 * Shown in place of the card list when there are no cards to show: a sentence and the buttons
 * below it. The sentence depends on whether pirelCardLength is above zero, and the same test
 * inside the buttons hides the add button. Each press is tracked before it navigates.
 */
import { StyleSheet, View } from 'react-native';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import type { ByCurrency } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { Text } from '@/kit';
import { useWindowRect } from '@/kit/layout/useWindowRect';
import { trackCardApplication } from '@/tracking/trackCardApplication';
import type { SetLayout } from '../homeLayout';
import { CARD_ENTRY, trackHome } from '../offers/trackHome';
import { goApplyCard } from './goApplyCard';
import { NoCardButtons } from './NoCardButtons';

/** In Chinese the sentence names the card, not the currency. */
const chineseCardNames: ByCurrency<string> = { SGD: '新币卡', USD: '美金卡' };

export function NoCards({ setLayout }: { setLayout: SetLayout }) {
  const { t } = useLocalization();
  const lang = useMessageLanguage();
  const currency = useAppSelector(({ global }) => global.homeCurrency);
  const hasPirelCards = useAppSelector(({ global }) => global.pirelCardLength > 0);
  // Reports where the buttons are in the window, both the y and the whole rectangle. The props go
  // on a view with collapsable={false}, because Android may otherwise drop a view that merely
  // wraps others and leave nothing to measure.
  const buttons = useWindowRect((rect) => setLayout({ addCardButtomY: rect.y, addCardRect: rect }));

  const addCard = () => {
    trackHome('addCardClick');
    routeNavigate('EnterCardInfo');
  };
  const applyForCard = () => {
    trackCardApplication('homeClickApplyEntry', CARD_ENTRY);
    goApplyCard();
  };

  return (
    <View style={styles.content}>
      <Text variant="subtitle-md" color="text-on-primary" textAlign="center">
        {hasPirelCards
          ? t('home_no_tip', { currency: lang === 'en' ? currency : chineseCardNames[currency] })
          : t('home_nocard_tip')}
      </Text>
      <View {...buttons} collapsable={false}>
        <NoCardButtons onAdd={addCard} onApply={applyForCard} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ content: { gap: 20 } });
