/*
 * Takes the time from the card's reward statistics and writes it, in the language of messages,
 * into a small translated line.
 */
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { Text } from '@/kit';
import { useCardRewards } from '../useCardRewards';

/** The time up to which the figures above it count what was paid. */
export function CountedUntil() {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const { statistics } = useCardRewards();
  // Without statistics or a time in them nothing is drawn, not even the margin.
  if (!statistics?.tranTime) return null;
  return (
    <Text variant="body-sm" color="text-disabled" style={{ marginTop: 8 }}>
      {t('card_overview_Deadline_date', {
        time: writeDate(statistics.tranTime, 'LL LTS', language),
      })}
    </Text>
  );
}
