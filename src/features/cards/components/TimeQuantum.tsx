import type { ColorText } from '@/design/colors';
import type { DateValue } from '@/engine/utilities/readDate';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { Text } from '@/kit';
import type { TextProps } from '@/kit/text/Text';
import { firstDayOf } from '../statementRules';

type TimeQuantumProps = Pick<TextProps, 'variant' | 'textAlign'> & {
  /** The closing date of the period before. */
  lastStatementDate?: DateValue;
  /** The closing date; the period still runs without one. */
  statementDate?: DateValue;
  /** Of the date library. */
  format?: string;
  textColor?: ColorText;
};

/** The first and the last day of a statement period. */
export function TimeQuantum({
  lastStatementDate,
  statementDate,
  format = 'LL',
  textColor = 'brand-blue',
  variant = 'body-sm',
  ...textProps
}: TimeQuantumProps) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  if (!lastStatementDate && !statementDate) return null;

  const write = (date: DateValue) => writeDate(date, format, language);
  const end = statementDate ? write(statementDate) : t('statement__present');
  return (
    <Text {...textProps} variant={variant} color={textColor}>
      {`${write(firstDayOf({ lastStatementDate, statementDate }))}~${end}`}
    </Text>
  );
}
