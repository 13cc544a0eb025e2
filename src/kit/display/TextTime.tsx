import type { Dayjs } from 'dayjs';
import type { ReactNode } from 'react';
import { type DateValue, readDate } from '@/engine/utilities/readDate';
import { today } from '@/engine/utilities/singaporeClock';
import { useLocalization } from '@/i18n/useLocalization';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { Text, type TextProps } from '../text/Text';

export interface TextTimeProps extends Omit<TextProps, 'children'> {
  /** What can't be read as a date shows as it came. */
  value?: DateValue;
  /** A format of the date library: "ll", "YYYY-MM-DD". The long date without one. */
  format?: string;
  /** Adds the time where no format is given. */
  showTime?: boolean;
  /** Says "Today" and "Yesterday" for those days. */
  semanticDate?: boolean;
  leftText?: ReactNode;
  rightText?: ReactNode;
}

/** A line never begins with the "PM" of a time. */
const BEFORE_HALF_OF_DAY = / (?=[AP]M$)/;

function relativeDay(time: Dayjs) {
  if (time.isSame(today(), 'day')) return 'text_time_today';
  if (time.isSame(today().subtract(1, 'day'), 'day')) return 'text_time_yesterday';
  return undefined;
}

/** A date, or a date with its time, as people of the current language write it. */
export function TextTime({
  value,
  format,
  showTime = false,
  semanticDate = false,
  leftText,
  rightText,
  color = 'text-default',
  ...textProps
}: TextTimeProps) {
  const { t } = useLocalization();
  const language = useMessageLanguage();

  if (!value) {
    return (
      <Text {...textProps} color={color}>
        -
      </Text>
    );
  }

  const time = readDate(value);
  const day = semanticDate && time ? relativeDay(time) : undefined;
  const written = writeDate(value, format || (showTime ? 'LL LTS' : 'LL'), language);
  return (
    <Text {...textProps} color={color}>
      {leftText || null}
      {day ? t(day) : written.replace(BEFORE_HALF_OF_DAY, '\u00a0')}
      {rightText || null}
    </Text>
  );
}
