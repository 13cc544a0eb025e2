import dayjs, { type ConfigType, type Dayjs } from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import type { ReactNode } from 'react';
import { dateLocales } from '@/i18n/dateLanguage';
import { useLocalization } from '@/i18n/useLocalization';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { Text, type TextProps } from '../text/Text';

dayjs.extend(localizedFormat);

export interface TextTimeProps extends Omit<TextProps, 'children'> {
  /** Server dates come as texts ("2024-03-05 14:30:00") and are read in local time. */
  value?: ConfigType;
  /** A format of the date library: "ll", "YYYY-MM-DD". The long date without one. */
  format?: string;
  /** Adds the time where no format is given. */
  showTime?: boolean;
  /** Says "Today" and "Yesterday" for those days. */
  semanticDate?: boolean;
  leftText?: ReactNode;
  rightText?: ReactNode;
}

function relativeDay(time: Dayjs) {
  const now = dayjs();
  if (time.isSame(now, 'day')) return 'text_time_today';
  if (time.isSame(now.subtract(1, 'day'), 'day')) return 'text_time_yesterday';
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
  const time = value ? dayjs(value).locale(dateLocales[language]) : undefined;

  if (!time?.isValid()) {
    return (
      <Text {...textProps} color={color}>
        -
      </Text>
    );
  }

  const day = semanticDate ? relativeDay(time) : undefined;
  return (
    <Text {...textProps} color={color}>
      {leftText || null}
      {day ? t(day) : time.format(format || (showTime ? 'LL LTS' : 'LL'))}
      {rightText || null}
    </Text>
  );
}
