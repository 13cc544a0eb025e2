/*
 * Puts the configured number of days into one of two translated sentences.
 */
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { useLocalization } from '@/hooks';
import { Text } from '@/kit';

type ReviewDaysProps = { intlKey: 'Partivo_success_tip' | 'Partivo_status1' };

/** Says within how many days an application is decided. */
export function ReviewDays({ intlKey }: ReviewDaysProps) {
  const { t } = useLocalization();
  const days = useAppConfig(({ installmentBearingDays }) => installmentBearingDays);
  // Handed to `t` as an element rather than a string, so that the number keeps its own size and
  // colour within the sentence.
  const day = (
    <Text key="day" variant="heading-sm" color="#FF8E40">
      {days}
    </Text>
  );
  return (
    <Text variant="body-md" textAlign="center">
      {t(intlKey, { day })}
    </Text>
  );
}
