/*
 * Draws the top of the home page: the greeting, the bell, the amount that can be spent and the
 * currency switch. The home currency in the store picks both the amount and its symbol, so a
 * choice made in the switch shows here once the store has it. Loading and retrying belong to the
 * parent; whether the amount is hidden is the one state kept here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/design/colors';
import { EyeIcon, EyeOffIcon } from '@/design/icons/genericIcons';
import type { Currency } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useBubbleRoom } from '@/features/three-ds/offers/bubbleRoom';
import { useLocalization } from '@/hooks';
import { Button, IconButton, Text } from '@/kit';
import { getCurrencySymbol } from '@/kit/display/currencyObj';
import { KnownAmount } from '@/kit/display/KnownAmount';
import type { SetLayout } from '../homeLayout';
import { HOME_GUTTER } from '../homeMetrics';
import { spendLimitOf } from '../spendLimitOf';
import { useIsVip } from '../vipFlagContext';
import { CurrencySwitchHome } from './CurrencySwitchHome';
import { NotificationBell } from './NotificationBell';
import { SolvaneMark } from './SolvaneMark';

type IndexHeaderProps = {
  /** Empty unless the customer's identity is verified. */
  customerName: string;
  onCurrencyChange: (currency: Currency) => void;
  /**
   * Handed on to the currency switch, which enters its own position there.
   */
  setLayout: SetLayout;
  /** What can be spent is on its way. */
  figuresLoading: boolean;
  onRetry: () => void;
};

/** Greets the customer and shows what can be spent in the home currency. */
export function IndexHeader({
  customerName,
  onCurrencyChange,
  setLayout,
  figuresLoading,
  onRetry,
}: IndexHeaderProps) {
  // The header's top padding is this inset plus 12, so an inset of 47 gives 59 and keeps the
  // greeting clear of the status bar.
  const { top } = useSafeAreaInsets();
  const { t } = useLocalization();
  const isVip = useIsVip();
  // Lasts as long as the header is mounted; a new mount begins with the amount visible.
  const [isHidden, setHidden] = useState(false);
  const currency = useAppSelector(({ global }) => global.homeCurrency);
  const total = useAppSelector((state) => spendLimitOf(state, currency));
  // Only undefined stands for a missing total, so an amount of 0 is shown as such and offers no
  // retry. While figures load, a missing total isn't yet a failure and the eye button stays.
  const hasFailed = total === undefined && !figuresLoading;
  const color = isVip ? 'text-on-primary' : 'text-default';
  // A payment that waits for approval hangs under the bell.
  const bubble = useBubbleRoom();
  // The same spacer goes into both columns, so the caption on the left moves down along with what
  // is under the bell. Each column has a gap of 4, so a bubble of 40 adds 44. The comparison
  // matters: a bare 0 would be rendered as text outside a Text, which React Native doesn't allow.
  const room = bubble > 0 && <View style={{ height: bubble }} />;
  // The icon shows the present state, whereas the label of the button names what a tap will do.
  const EyeState = isHidden ? EyeOffIcon : EyeIcon;

  return (
    <View style={[styles.header, { paddingTop: top + 12 }]}>
      <View style={styles.topRow}>
        <View style={styles.greeting}>
          <Text variant="heading-sm" color={color} numberOfLines={1}>
            {customerName || t('common_hello_friend')}
          </Text>
          {room}
          <Text variant="caption-md-500" color={color} letterSpacing={0.4}>
            {t('home_max_spend')}
          </Text>
        </View>
        <View style={styles.corner}>
          <NotificationBell />
          {room}
          {isVip && <SolvaneMark />}
        </View>
      </View>
      <View style={styles.totalRow}>
        <View style={styles.total}>
          <Text variant="heading-sm" color={color} style={styles.symbol}>
            {getCurrencySymbol(currency)}
          </Text>
          <KnownAmount
            variant="heading-xxl"
            color={color}
            value={total}
            currency={currency}
            currencySymbolHide
            hideValue={isHidden}
          />
          {hasFailed ? (
            <Button variant="text" textStyle={isVip && styles.onPremium} onPress={onRetry}>
              {t('common_retry')}
            </Button>
          ) : (
            <IconButton
              size="sm"
              icon={<EyeState width={20} color={isVip ? 'icon-on-primary' : 'icon-default'} />}
              accessibilityLabel={t(isHidden ? 'home_amount_show' : 'home_amount_hide')}
              onPress={() => setHidden(!isHidden)}
            />
          )}
        </View>
        <CurrencySwitchHome onCurrencyChange={onCurrencyChange} setLayout={setLayout} />
      </View>
    </View>
  );
}

/**
 * The greeting may shrink, so a long name is cut to its one line instead of pushing the bell out.
 * The total row wraps, so the currency switch drops below a wide amount, with a gap of 8 between
 * them.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: HOME_GUTTER, paddingBottom: 16 },
  // As high as the corner is with the premium mark, which comes with the cards.
  topRow: { minHeight: 48, flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  greeting: { flexShrink: 1, gap: 4 },
  corner: { alignItems: 'flex-end', gap: 4 },
  totalRow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    rowGap: 8,
  },
  total: { flexDirection: 'row', alignItems: 'center' },
  symbol: { marginRight: 4, top: 3 },
  onPremium: { color: colors.text.onPrimary },
});
