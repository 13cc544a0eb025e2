/*
 * Lists the token, wallet and gateway channels through which a receiver can be topped up, and
 * opens the page of the chosen one. Permissions come from the receiving card, or from the card
 * linked to the account, and go down to each entry as `isAllowed`; the channel records add the
 * maintenance state. A press travels back up as a channel number to the function from
 * `usePayment`, which checks the account's terms before it navigates. An entry may look veiled and
 * still work, because the look follows an announced maintenance and the press follows a current
 * one.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { routePush } from '@/engine/navigation/navigationRef';
import { AGREEMENT, type TradeChannel } from '@/engine/store/records/accountRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useUserInfo } from '@/engine/user/useUserInfo';
import { AlertText } from '@/features/account/offers/AlertText';
import { linkedCardOf, permissionsOf } from '@/features/account/offers/cardTopUps';
import { GatewayMark } from '@/features/account/offers/GatewayMark';
import { isWalletPermitted } from '@/features/account/offers/isWalletPermitted';
import { TokenMark } from '@/features/account/offers/TokenMark';
import { useCreditingDialog } from '@/features/account/offers/useCreditingDialog';
import { VaLimitBlur } from '@/features/account/offers/VaLimitBlur';
import { useLocalization } from '@/hooks';
import {
  ChevronRightIcon,
  Container,
  Divider,
  HStack,
  InfoHollowIcon,
  Pressable,
  QuestionOutlineIcon,
  Text,
  VStack,
} from '@/kit';
import { TextTime } from '@/kit/display/TextTime';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import {
  isUnderMaintenance,
  TRADE_CHANNEL,
  useTradeChannel,
} from '@/services/shared-data/tradeChannels';
import type { Receiver } from '../receiving';
import { useAccountTerms } from './useAccountTerms';

/**
 * The flag is split off in the component, so that what remains is exactly the receiver handed to
 * the terms check.
 */
type OrmintProps = Receiver & { isVaLimit: boolean };

/**
 * The channels that this tab can open. A member added here lands in the default branch of
 * `usePayment` until it has a case of its own.
 */
type PaymentChannel = (typeof TRADE_CHANNEL)['fomoPay' | 'token' | 'wallet' | 'tripleA'];

/** Receives digital assets, and money through outside gateways. */
export function Ormint({ isVaLimit, ...receiver }: OrmintProps) {
  // The account is looked up under the default currency, whatever the receiver is. It matters only
  // when the receiver is the account itself.
  const account = useAppSelector(({ global, user }) => user.VACardInfo[global.defaultCurrency]);
  const notice = useAppConfig(({ STAVELPrompt }) => STAVELPrompt);
  const fomoPay = useTradeChannel(TRADE_CHANNEL.fomoPay);
  const tripleA = useTradeChannel(TRADE_CHANNEL.tripleA);
  const { creditTabsFlag, selPayeeObj } = receiver;
  // A chosen card answers for itself; an account is judged by its linked card. Tokens have a
  // further condition below: with a card as receiver the token card is shown as not allowed, even
  // if `tokenTopup` is true.
  const allowed = permissionsOf(creditTabsFlag ? selPayeeObj : linkedCardOf(account));
  const paymentFun = usePayment(receiver);

  return (
    <VaLimitBlur isVisible={isVaLimit}>
      <Container scroll contentContainerStyle={styles.page}>
        <AlertText textObj={notice} style={styles.notice} />
        <TokenCard isAllowed={allowed.tokenTopup && !creditTabsFlag} onChoose={paymentFun} />
        {fomoPay && (
          <GatewayCard
            gateway="fomoPay"
            channel={fomoPay}
            isAllowed={allowed.fomoPayTopup}
            onPress={() => paymentFun(TRADE_CHANNEL.fomoPay)}
          />
        )}
        {tripleA && (
          <GatewayCard
            gateway="tripleA"
            channel={tripleA}
            isAllowed={allowed.tripleATopup}
            onPress={() => paymentFun(TRADE_CHANNEL.tripleA)}
          />
        )}
      </Container>
    </VaLimitBlur>
  );
}

/** Opens the page of a channel, once the terms that the account needs for it are accepted. */
function usePayment(receiver: Receiver) {
  const { t } = useLocalization();
  // One agreement covers all four channels, the gateways included.
  const letReceive = useAccountTerms(AGREEMENT.tokenTopUp);
  // Stays undefined for an account, which tells the digital assets page that no card was chosen.
  const creditCard = receiver.creditTabsFlag ? receiver.selPayeeObj : undefined;

  // For a card, or an account with its terms in order, the callback runs at once. Otherwise a
  // dialog leads to the terms and the callback is dropped, so the customer has to choose the
  // channel again afterwards.
  return (channelNo: PaymentChannel) =>
    letReceive(receiver, () => {
      // The token and wallet pages get no card, since their rows are disabled when a card
      // receives. The gateways share one page, which needs the channel number to tell them apart:
      // a press on tripleA pushes `TessaryDigitalAssets` with that number and the card, if any.
      switch (channelNo) {
        case TRADE_CHANNEL.token:
          return routePush('TessaryToken', { title: t('routeName_d_stavel') });
        case TRADE_CHANNEL.wallet:
          return routePush('STAVEL', { title: t('routeName_stavel') });
        default:
          return routePush('TessaryDigitalAssets', { creditCard, channelNo });
      }
    });
}

type TokenCardProps = { isAllowed: boolean; onChoose: (channel: PaymentChannel) => void };

/** Tokens come to the account's own address, or from the customer's outside wallet. */
function TokenCard({ isAllowed, onChoose }: TokenCardProps) {
  const { t } = useLocalization();
  const token = useTradeChannel(TRADE_CHANNEL.token);
  const wallet = useTradeChannel(TRADE_CHANNEL.wallet);
  const helpPage = useAppConfig(({ ormintHelpWebUrl }) => ormintHelpWebUrl);
  const permitted = useAppConfig(({ ormintOpenoff }) => ormintOpenoff);
  // The wallet row needs both this permission, which depends on the customer's phone number, and a
  // channel record.
  const hasWallet = isWalletPermitted(useUserInfo()?.phoneNumberDecode, permitted);
  // Has to stay below the hooks, which must run in the same order on every render. With one of the
  // two channels found, the card still appears.
  if (!token && !wallet) return null;

  const isGrey = !isAllowed || Boolean(wallet?.maintenanceEndDate);
  return (
    <View style={styles.card}>
      <Maintenance channel={token} />
      <HStack style={styles.title}>
        <Text variant="subtitle-sm" color={isGrey ? '#b4bcc4' : 'text-default'}>
          {t('stavel_token_msg')}
        </Text>
        <Text variant="body-sm" color="text-sec">
          {t('stavel_instant_top_up')}
        </Text>
        <Pressable
          accessibilityLabel={t('common_help')}
          hitSlop={8}
          onPress={() => routePush('WebviewPage', { url: helpPage })}
        >
          <QuestionOutlineIcon width={16} color="icon-secondary" />
        </Pressable>
      </HStack>
      {hasWallet && wallet && (
        <>
          <TokenRow
            label={t('stavel_toastTitle')}
            channel={wallet}
            isAllowed={isAllowed}
            onPress={() => onChoose(TRADE_CHANNEL.wallet)}
          />
          <Divider />
        </>
      )}
      {token && (
        <TokenRow
          label={t('stavel_title')}
          channel={token}
          isAllowed={isAllowed}
          onPress={() => onChoose(TRADE_CHANNEL.token)}
        />
      )}
    </View>
  );
}

/**
 * What a token row and a gateway card have in common. The channel is required here, so callers
 * check that it exists before they render an entry.
 */
type EntryProps = { channel: TradeChannel; isAllowed: boolean; onPress: () => void };

/** A maintenance that is only announced doesn't close a channel yet. */
const isUsable = ({ channel, isAllowed }: Omit<EntryProps, 'onPress'>) =>
  isAllowed && !isUnderMaintenance(channel);

function TokenRow({ label, channel, isAllowed, onPress }: EntryProps & { label: string }) {
  // The veil and the disabled state follow different rules. With a maintenance announced for
  // tomorrow the row is veiled because an end date is set, but it can still be pressed until the
  // maintenance begins. A row that isn't allowed is both veiled and disabled.
  return (
    <Veiled isVeiled={!isAllowed || Boolean(channel.maintenanceEndDate)}>
      <DimmingPressable
        disabled={!isUsable({ channel, isAllowed })}
        onPress={onPress}
        style={styles.row}
      >
        <TokenMark />
        <Text variant="subtitle-sm" style={styles.fill}>
          {label}
        </Text>
        <ChevronRightIcon width={16} color="icon-default" />
      </DimmingPressable>
    </Veiled>
  );
}

type GatewayCardProps = EntryProps & { gateway: 'fomoPay' | 'tripleA' };

/**
 * Unlike a token row, a gateway that the card doesn't allow gets no veil: its mark is dimmed to
 * half and its texts and arrow turn to secondary colours, while the press is disabled. The veil is
 * kept for a maintenance, announced or current.
 */
function GatewayCard({ gateway, channel, isAllowed, onPress }: GatewayCardProps) {
  const { t } = useLocalization();
  const isFomoPay = gateway === 'fomoPay';
  // Translation keys, resolved only where the text is drawn.
  const operator = isFomoPay ? 'repayment_credited_operated_fomo_pay' : 'repayment_aaa_tip2';
  return (
    <View style={styles.card}>
      <Maintenance channel={channel} />
      <Veiled isVeiled={Boolean(channel.maintenanceEndDate)}>
        <DimmingPressable
          disabled={!isUsable({ channel, isAllowed })}
          onPress={onPress}
          style={styles.row}
        >
          <VStack style={[styles.fill, styles.texts]}>
            <View style={!isAllowed && styles.barred}>
              <GatewayMark gateway={gateway} />
            </View>
            <HStack style={styles.title}>
              <Text variant="body-md" color={isAllowed ? 'text-default' : 'text-sec'}>
                {t('repayment_credited_real_time')}
              </Text>
              {isFomoPay && <CreditingHelp />}
            </HStack>
            <Text variant="body-sm" color="text-sec">
              {t(operator)}
            </Text>
          </VStack>
          <ChevronRightIcon width={16} color={isAllowed ? 'icon-default' : 'icon-secondary'} />
        </DimmingPressable>
      </Veiled>
    </View>
  );
}

function CreditingHelp() {
  const { t } = useLocalization();
  // The hook runs while rendering and its result is the press handler; it must not be moved into a
  // callback.
  return (
    <Pressable accessibilityLabel={t('common_help')} hitSlop={8} onPress={useCreditingDialog()}>
      <InfoHollowIcon width={16} color="icon-secondary" />
    </Pressable>
  );
}

/**
 * Accepts a missing channel because the token card also appears when only the wallet is offered.
 * The end date alone brings up the notice, so it is shown ahead of the maintenance as well as
 * during it.
 */
function Maintenance({ channel }: { channel: TradeChannel | undefined }) {
  const { t } = useLocalization();
  if (!channel?.maintenanceEndDate) return null;
  return (
    <View style={styles.maintenance}>
      <TextTime
        value={channel.maintenanceEndDate}
        showTime
        variant="body-sm"
        color="text-error"
        leftText={`${t('repayment_maintenance')} `}
      />
    </View>
  );
}

/**
 * The veil is drawn after the children, so it lies over them, and it fills this wrapper, which
 * takes its size from them. Its style lets touches through: disabling an entry is left to the
 * entry itself, and a veiled one can stay usable.
 */
function Veiled({ isVeiled, children }: { isVeiled: boolean; children: ReactNode }) {
  return (
    <View>
      {children}
      {isVeiled && <View style={styles.veil} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingVertical: 16 },
  notice: { margin: 0 },
  card: {
    gap: 8,
    padding: 16,
    borderWidth: 1,
    borderColor: colors.borderDivider.default,
    borderRadius: radius.s,
  },
  title: { flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 40 },
  fill: { flex: 1 },
  texts: { gap: 4 },
  barred: { opacity: 0.5 },
  maintenance: {
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: radius.xs,
    backgroundColor: '#fce7e9',
  },
  veil: {
    ...StyleSheet.absoluteFill,
    backgroundColor: 'rgba(255,255,255,0.7)',
    pointerEvents: 'none',
  },
});
