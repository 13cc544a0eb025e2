/*
 * Draws a card for a way to top up: an optional notice, a warning while maintenance lasts, a
 * header line and a list of rows. Whether `onPress` is given decides the outer element, either a
 * pressable card or a plain view whose rows take the presses. A maintenance end date closes both
 * kinds, switching off their presses and muting the colours of chevron and row labels.
 * `CardHeader` builds content for the header slot, which accepts other nodes too.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '@/hooks';
import { ChevronRightIcon, Divider, HStack, Notification, Text, VStack } from '@/kit';
import { TextTime } from '@/kit/display/TextTime';
import { cardSurface } from '@/kit/layout/cardSurface';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';

type MethodRow = { key: string; icon: ReactNode; label: string; onPress: () => void };

type MethodCardProps = {
  header: ReactNode;
  /** Makes the whole card a way to go; otherwise its rows are. */
  onPress?: () => void;
  /**
   * `key` is the React key of a row, so it must differ within one card. Left out, the list is
   * empty and the divider goes with it.
   */
  rows?: readonly MethodRow[];
  /** The card can't be used until then. */
  maintenanceEndDate?: string;
  notice?: ReactNode;
};

/** One way to top up, or several of a kind. */
export function MethodCard({
  header,
  onPress,
  rows = [],
  maintenanceEndDate,
  notice,
}: MethodCardProps) {
  const { t } = useLocalization();
  // The date is not compared with the clock here: a given date closes the card, even one that has
  // passed, until the caller stops passing it.
  const isClosed = Boolean(maintenanceEndDate);
  // The same element serves the header line and the rows. The header line shows it just when the
  // card as a whole can be pressed.
  const chevron = (
    <ChevronRightIcon width={16} color={isClosed ? 'icon-secondary' : 'icon-default'} />
  );

  const content = (
    <>
      {notice}
      {isClosed && (
        <Notification
          type="warning"
          message={
            <TextTime
              value={maintenanceEndDate}
              showTime
              variant="body-md"
              leftText={`${t('repayment_maintenance')} `}
            />
          }
        />
      )}
      <HStack style={styles.line}>
        <View style={styles.fill}>{header}</View>
        {onPress && chevron}
      </HStack>
      {rows.length > 0 && <Divider />}
      {rows.map((row) => (
        <DimmingPressable
          key={row.key}
          disabled={isClosed}
          hitSlop={6}
          onPress={row.onPress}
          style={styles.row}
        >
          {row.icon}
          <Text
            variant="subtitle-md"
            color={isClosed ? 'text-sec' : 'text-default'}
            numberOfLines={1}
            style={styles.fill}
          >
            {row.label}
          </Text>
          {chevron}
        </DimmingPressable>
      ))}
    </>
  );
  // A screen reader takes a card that can be pressed for one thing, and finds no rows in it.
  if (!onPress) return <View style={styles.card}>{content}</View>;
  return (
    <DimmingPressable
      accessibilityRole="button"
      disabled={isClosed}
      onPress={onPress}
      style={styles.card}
    >
      {content}
    </DimmingPressable>
  );
}

type CardHeaderProps = { mark?: ReactNode; title: string; note?: string; help?: ReactNode };

export function CardHeader({ mark, title, note, help }: CardHeaderProps) {
  return (
    <VStack style={styles.header}>
      {mark}
      <HStack style={styles.title}>
        <Text variant="heading-xs">{title}</Text>
        {help}
      </HStack>
      {note && (
        <Text variant="caption-md-400" color="text-ter">
          {note}
        </Text>
      )}
    </VStack>
  );
}

/**
 * `fill` takes the width left over and so pushes the chevron to the right edge. Rows are 24 high
 * and 12 apart, and their `hitSlop` of 6 reaches half that gap, so neighbouring touch areas meet
 * (6 + 6 = 12) without overlapping. A larger slop or a smaller gap would make them overlap.
 */
const styles = StyleSheet.create({
  card: { ...cardSurface, gap: 12, padding: 16 },
  line: { alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 24 },
  header: { gap: 4 },
  title: { alignItems: 'center', gap: 6 },
});
