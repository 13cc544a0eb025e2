/*
 * Shows the account's personal code, with or without a fixed amount, and lets it be saved as a
 * picture. `usePersonalCode` supplies the code with its amount and state, while `useCodeSide` fits
 * it to the room left by the actions below. Setting an amount happens on another page; clearing it
 * writes 0 to the receive slice. An amount of 0 stands for one that the payer enters.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { RecordIcon } from '@/design/icons/applicationIcons';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { receiveSlice } from '@/engine/store/slices/receiveSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { VaLimitBlur } from '@/features/account/offers/VaLimitBlur';
import { useLocalization } from '@/hooks';
import { Center, Container, HStack, Link, ListItem, Spinner, Text, VStack } from '@/kit';
import { CodeCard } from '@/kit/display/CodeCard';
import { CodeLogo } from '@/kit/display/CodeLogo';
import { QrCode } from '@/kit/display/QrCode';
import { TextAmount } from '@/kit/display/TextAmount';
import { useFailureReason } from '@/kit/overlays/useFailureReason';
import { ChannelMaintenance } from '@/money/ChannelMaintenance';
import { useSaveFile } from '@/money/useSavePicture';
import { takeViewPicture } from '@/platform/viewPicture';
import { TRADE_CHANNEL, useTradeChannel } from '@/services/shared-data/tradeChannels';
import { useCodeSide } from './useCodeSide';
import { usePersonalCode } from './usePersonalCode';

/** The account has exceeded its limit. */
type VELKPayProps = { isVaLimit: boolean };

/** Shows the code by which other cardholders pay into the account with this application. */
export function VELKPay({ isVaLimit }: VELKPayProps) {
  const { t } = useLocalization();
  // The bar lies outside both the limit blur and the maintenance veil, so the transactions can be
  // reached whatever the state of the code.
  return (
    <View style={styles.fill}>
      <VaLimitBlur isVisible={isVaLimit}>
        <ChannelMaintenance channel={useTradeChannel(TRADE_CHANNEL.personalCode)} look="veil">
          <PersonalCode />
        </ChannelMaintenance>
      </VaLimitBlur>
      <View style={styles.bar}>
        <ListItem
          icon={<RecordIcon />}
          label={t('receive_velk_view_tran')}
          emphasis="left"
          trailing="chevron"
          onPress={() => routeNavigate('TessaryTransaction')}
        />
      </View>
    </View>
  );
}

/** The column's margins, the amount (counted also where there is none), two gaps and the card's padding. */
const GAPS = 20 + 40 + 32 + 32;

function PersonalCode() {
  const { t } = useLocalization();
  const dispatch = useAppDispatch();
  // Without a code, `isRefused` tells a failed request, which offers a retry, from one still
  // running, which shows the spinner.
  const { amount, currency, code, isRefused, tryAgain } = usePersonalCode();
  // Only the actions are measured; the amount has a fixed 40 within the 124 of `GAPS`, so setting
  // or clearing it doesn't resize the code. On a 360 by 520 area with actions of 80, the height
  // leaves 520 - 204 = 316 and the width 360 - 144 = 216, so the side is 216. A result under 200
  // is raised to 200, and the page scrolls.
  const { side, isMeasured, onAreaLayout, onBlockLayout } = useCodeSide(GAPS, ['actions']);
  // Rounded to whole units: a side of 216 gives 43.2, so the logo is 43 wide with a corner of
  // about 10.
  const logoSide = Math.round(side * LOGO_SHARE);
  const card = useRef<View>(null);
  // The ref is on the card alone, so the amount above it and the links below stay out of the
  // picture. The time is read when saving, which gives each saved picture its own name. The link
  // is disabled until there is a code, or the spinner could be saved instead.
  const { submit: save } = useSaveFile(() => takeViewPicture(card, `velkpay_${Date.now()}`));

  // The column's gap and padding are part of `GAPS`, so a change to either has to be made in both
  // places.
  return (
    <Container
      scroll
      scrollProps={{ onLayout: onAreaLayout }}
      contentContainerStyle={styles.column}
    >
      {amount !== 0 && (
        <View style={styles.amount}>
          <TextAmount value={amount} currency={currency} variant="heading-xxl" />
        </View>
      )}
      <View style={!isMeasured && styles.unmeasured}>
        <CodeCard ref={card} side={side} modules={25}>
          {code ? (
            <QrCode
              value={code}
              size={side}
              logo={<CodeLogo side={logoSide} corner={logoSide * LOGO_CORNER} />}
            />
          ) : (
            <Center style={[styles.placeholder, { width: side, height: side }]}>
              {isRefused ? <CodeMissing onRetry={tryAgain} /> : <Spinner />}
            </Center>
          )}
        </CodeCard>
      </View>
      <VStack onLayout={onBlockLayout('actions')} style={styles.actions}>
        <Text variant="body-sm" color="text-sec" textAlign="center">
          {t('receive_velk_tips1')}
        </Text>
        <HStack style={styles.links}>
          {amount === 0 ? (
            <Link onPress={() => routeNavigate('SetAmount')} textStyle={styles.link}>
              {t('receive_velk_set_amount')}
            </Link>
          ) : (
            <Link
              onPress={() => dispatch(receiveSlice.actions.setVelkPayAmount(0))}
              textStyle={styles.link}
            >
              {t('receive_velk_clear_amount')}
            </Link>
          )}
          <View style={styles.divider} />
          <Link isDisabled={!code} onPress={() => save()} textStyle={styles.link}>
            {t('velkpay_down_qr')}
          </Link>
        </HStack>
      </VStack>
    </Container>
  );
}

function CodeMissing({ onRetry }: { onRetry: () => void }) {
  const { t } = useLocalization();
  // May have nothing to tell; a general loading message then stands in.
  const reason = useFailureReason();
  return (
    <>
      <Text variant="body-md" color="text-sec" textAlign="center">
        {reason ?? t('common_load_failed')}
      </Text>
      <Link onPress={onRetry}>{t('common_retry')}</Link>
    </>
  );
}

/**
 * Shares, not lengths: the logo's of the code's side, and the corner's of the logo's side.
 */
const LOGO_SHARE = 0.2;
const LOGO_CORNER = 0.24;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // The white around a large code reaches below it.
  amount: { zIndex: 1 },
  column: { alignItems: 'center', gap: 16, paddingVertical: 10 },
  unmeasured: { opacity: 0 },
  placeholder: { gap: 12 },
  actions: { alignItems: 'center', gap: 12 },
  links: { alignItems: 'center', gap: 20 },
  divider: { width: 1, height: 14, backgroundColor: colors.borderDivider.strong },
  link: { fontSize: 14 },
  bar: {
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: colors.borderDivider.default,
    backgroundColor: colors.background.white,
  },
});
