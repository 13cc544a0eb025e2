/*
 * Lays out the choice of programmes above a button that proceeds with it. The form, the selection
 * and the sending belong to useChangeForm, and this page passes its control and situation on to
 * each option. A press on an option goes to select, and the new selection then returns to all of
 * them on the next render. The line about how often a change is possible reads the rules from the
 * store by itself.
 */
import { StyleSheet, View } from 'react-native';
import { pageAddress } from '@/engine/environment/pageAddress';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { Container, HStack, Pressable, Text } from '@/kit';
import { cardSurface } from '@/kit/layout/cardSurface';
import { FooterButton } from '@/kit/layout/FooterButton';
import { useCardRewards } from '../../useCardRewards';
import { BenefitOption } from './BenefitOption';
import { benefits, mediumDate, periodWord, withoutFullStop } from './changeSituation';
import { useChangeForm } from './useChangeForm';

/**
 * Keeps the count on the same line as the end of the title. It is written as an expression because
 * JSX drops white space around line breaks.
 */
const NO_BREAK_SPACE = '\u00A0';

export function ChangeForm({ card }: { card: CreditCardRecord }) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const { programme } = useCardRewards();
  const { control, situation, selected, select, isBusy, proceed } = useChangeForm(card);
  // Merely dims the button and does not disable it, so pressing it without a change can still
  // explain what to choose. With CASHBACK in effect, choosing nothing or CASHBACK dims it, and
  // MILES shows it in full.
  const isChange = selected !== undefined && selected !== programme;

  // The button is disabled when no change is allowed and none is pending. A pending change keeps
  // it active even if no other is allowed, because proceeding then tells the customer of the
  // request already made.
  return (
    <Container
      scroll="keyboard"
      scrollProps={{ bottomOffset: 100 }}
      contentContainerStyle={styles.page}
      footer={
        <FooterButton
          loading={isBusy}
          disabled={!situation.pending && !situation.isModifiable}
          onPress={proceed}
          style={!isChange && styles.dimmed}
        >
          {t('common_proceed2')}
        </FooterButton>
      }
    >
      <PeriodLine />
      <View style={styles.card}>
        <HStack style={styles.head}>
          <Text variant="heading-xxs" style={styles.title}>
            {t('card_change_benefits_title')}
            {NO_BREAK_SPACE}
            <Text color="text-sec">
              {t('card_change_benefits_subtitle', { count: benefits.length })}
            </Text>
          </Text>
          <Pressable
            hitSlop={10}
            onPress={() =>
              routeNavigate('WebviewPage', {
                url: pageAddress(`/h5/equity-rule?language=${language}`),
              })
            }
          >
            <Text variant="subtitle-sm" color="text-link">
              {t('card_change_benefits_more')}
            </Text>
          </Pressable>
        </HStack>
        {benefits.map((benefit) => (
          <BenefitOption
            key={benefit}
            benefit={benefit}
            situation={situation}
            selected={selected}
            isInEffect={benefit === programme}
            control={control}
            onSelect={() => select(benefit)}
          />
        ))}
      </View>
    </Container>
  );
}

/** How often the programme may be changed, and when it may be next. */
function PeriodLine() {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  // May be undefined, so each field is read with a guard and the line falls back to the plain tip
  // when no next date is known.
  const rules = useAppSelector(({ user }) => user.benefitsChangeInformation);
  const per = periodWord(rules?.frequency, language);
  // When a next date follows, the tip loses its full stop and the date text is appended, so the
  // two read as one sentence: '…per quarter, The next available modification date is Feb 1, 2027'.
  const tip = t('card_change_benefits_tip', { per });
  const nextDate = rules?.nextModifiableStartDate;

  return (
    <Text color="text-sec" textAlign="center">
      {nextDate
        ? withoutFullStop(tip) +
          t('card_change_benefits_tip_next_date', { date: mediumDate(nextDate, language) })
        : tip}
    </Text>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, paddingVertical: 16 },
  card: { ...cardSurface, gap: 12, padding: 16 },
  head: { alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1 },
  dimmed: { opacity: 0.5 },
});
