/*
 * Stacks the badge, title, amount, subtitles and description of an outcome, and leaves out the
 * optional parts that are empty. `ResultPage` and `ResultUnderHeader` both wrap it and pass their
 * remaining properties on. One `currency` serves the main amount and is also the fallback for
 * amounts among the detail rows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextAmount, type TextAmountProps } from '@/kit/display/TextAmount';
import { Text } from '@/kit/text/Text';
import { ResultBadge, type ResultStatus } from './ResultBadge';
import { type ResultDescRow, ResultRows } from './ResultRows';

export interface ResultBlockProps
  extends Pick<TextAmountProps, 'currency' | 'isUpi' | 'showcurrencySymbol'> {
  /**
   * Success when left out, so a failed outcome must name its status.
   */
  status?: ResultStatus;
  /** In pixels. */
  badgeSize?: number;
  title?: string;
  /** In major units; a number 0 is not shown. */
  price?: number | string | null;
  titleSub?: string;
  customTitleSub?: ReactNode;
  desc?: string | readonly ResultDescRow[];
}

/** The outcome of an operation in short: picture, title, amount and what there is to say. */
export function ResultBlock({
  status = 'success',
  badgeSize,
  title,
  price,
  currency,
  isUpi,
  showcurrencySymbol = false,
  titleSub,
  customTitleSub,
  desc,
}: ResultBlockProps) {
  // The price is tested for truth: the number 0 hides the amount, while the string "0" is shown as
  // 0.00. The explicit null matters, since a bare 0 among the children of a `View` would be
  // rendered as text outside a `Text`.
  return (
    <View style={styles.block}>
      <ResultBadge status={status} size={badgeSize} />
      <View style={styles.titles}>
        <Text variant="heading-sm" textAlign="center">
          {title}
        </Text>
        {price ? (
          <TextAmount
            variant="heading-xxxl"
            value={Number(price)}
            currency={currency}
            isUpi={isUpi}
            showcurrencySymbol={showcurrencySymbol}
          />
        ) : null}
        {titleSub ? (
          <Text variant="body-md" color="text-sec" textAlign="center">
            {titleSub}
          </Text>
        ) : null}
        {customTitleSub}
      </View>
      <Description desc={desc} currency={currency} />
    </View>
  );
}

/**
 * A string becomes a centred paragraph and a list becomes rows. An empty string draws nothing.
 */
function Description({ desc, currency }: Pick<ResultBlockProps, 'desc' | 'currency'>) {
  if (!desc) return null;
  if (typeof desc !== 'string') return <ResultRows rows={desc} currency={currency} />;
  return (
    <Text color="text-sec" textAlign="center" style={styles.text}>
      {desc}
    </Text>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%', alignItems: 'center', padding: 20 },
  titles: { alignItems: 'center', gap: 8, marginTop: 24 },
  text: { marginTop: 16 },
});
