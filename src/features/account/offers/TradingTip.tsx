/*
 * Shows a strip of warning lines for a payment channel, or nothing at all. A configured notice
 * switches the strip on for both channels, but its texts serve only fomoPay; the other channel has
 * one translated line.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { semanticColors } from '@/design/colors';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { Divider, kPagepad, Text } from '@/kit';

type TradingTipProps = { channel: 'fomoPay' | 'trapleA' };

/** What to mind when paying through an outside gateway, while the server has it shown. */
export function TradingTip({ channel }: TradingTipProps) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const notice = useAppConfig(({ prompt }) => prompt.fomopay);
  // Number lets both 1 and "1" switch it on. A missing notice becomes NaN, which hides the strip.
  if (Number(notice?.open) !== 1) return null;

  const lines = channel === 'fomoPay' ? notice?.[language] : [t('repayment_aaa_trading_tip')];
  // Covers a language without texts as well as an empty list, so no empty strip is drawn.
  if (!lines?.length) return null;
  return (
    <View style={styles.strip}>
      {lines.map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the server may send a line twice
        <Fragment key={index}>
          {index > 0 && <Divider />}
          <Text variant="body-sm" color="text-sec">
            {line}
          </Text>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    gap: 8,
    paddingHorizontal: kPagepad,
    paddingVertical: 12,
    backgroundColor: semanticColors['background-warning-subdued'],
  },
});
