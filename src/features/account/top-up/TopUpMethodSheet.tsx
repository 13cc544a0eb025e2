/*
 * Lists the digital-asset ways to top up in a bottom sheet: the token card first, then up to two
 * gateway cards. A gateway card needs both its flag from the parent and a channel record from the
 * shared data, while the token card needs at least one of its two channels. Presses that navigate
 * go through `leave`, which closes the sheet before the next screen opens. `TokenCard` gets
 * `leave` passed in, so its rows and its help follow the same order.
 */
import { StyleSheet } from 'react-native';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { routeNavigate, routePush } from '@/engine/navigation/navigationRef';
import { useUserInfo } from '@/engine/user/useUserInfo';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { BottomSheet, Notification, ScrollView, Text, WarningOutlineIcon } from '@/kit';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { TRADE_CHANNEL, useTradeChannel } from '@/services/shared-data/tradeChannels';
import { configuredNotice } from '../configuredNotice';
import { GatewayMark } from '../offers/GatewayMark';
import { isWalletPermitted } from '../offers/isWalletPermitted';
import { TokenMark } from '../offers/TokenMark';
import { useCreditingDialog } from '../offers/useCreditingDialog';
import { CardHeader, MethodCard } from './MethodCard';

type TopUpMethodSheetProps = {
  isOpen: boolean;
  onClose: () => void;
  tripleATopup: boolean;
  fomoPayTopup: boolean;
};

/** The ways to top up the account with digital assets that the server offers now. */
export function TopUpMethodSheet({
  isOpen,
  onClose,
  tripleATopup,
  fomoPayTopup,
}: TopUpMethodSheetProps) {
  const { t } = useLocalization();
  // Used without `leave`, because it opens an explanation and not a screen, so the sheet is not
  // asked to close.
  const explainCrediting = useCreditingDialog();
  const fomoPay = useTradeChannel(TRADE_CHANNEL.fomoPay);
  const tripleA = useTradeChannel(TRADE_CHANNEL.tripleA);

  // Builds a press handler and runs nothing during rendering. On the press `onClose` comes first
  // and `go` second, so the sheet does not stay open over the screen that was led to.
  const leave = (go: () => void) => () => {
    onClose();
    go();
  };
  // The literal type admits just these two channel numbers, so a further gateway has to be added
  // here before it compiles. `toGateway(3)` returns a handler that closes the sheet and then opens
  // the screen with `channelNo` 3.
  const toGateway = (channelNo: 3 | 7) =>
    leave(() => routeNavigate('TessaryDigitalAssets', { channelNo }));

  return (
    <BottomSheet isOpen={isOpen} onClose={onClose} title={t('reseive_choose_top_up_method2')}>
      <ScrollView contentContainerStyle={styles.methods}>
        <TokenCard leave={leave} />
        {fomoPayTopup && fomoPay && (
          <MethodCard
            header={
              <CardHeader
                mark={<GatewayMark gateway="fomoPay" />}
                title={t('repayment_credited_real_time')}
                note={t('repayment_credited_operated_fomo_pay')}
                help={<Help onPress={explainCrediting} />}
              />
            }
            maintenanceEndDate={fomoPay.maintenanceEndDate}
            onPress={toGateway(TRADE_CHANNEL.fomoPay)}
          />
        )}
        {tripleATopup && tripleA && (
          <MethodCard
            header={
              <CardHeader
                mark={<GatewayMark gateway="tripleA" />}
                title={t('repayment_credited_real_time')}
                note={t('repayment_aaa_tip2')}
              />
            }
            maintenanceEndDate={tripleA.maintenanceEndDate}
            onPress={toGateway(TRADE_CHANNEL.tripleA)}
          />
        )}
      </ScrollView>
    </BottomSheet>
  );
}

/** Tokens arrive at the account's own address, or from the customer's outside wallet. */
function TokenCard({ leave }: { leave: (go: () => void) => () => void }) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const phoneNumber = useUserInfo()?.phoneNumberDecode;
  const permitted = useAppConfig((config) => config.ormintOpenoff);
  const prompt = useAppConfig((config) => config.STAVELPrompt);
  const helpPage = useAppConfig((config) => config.ormintHelpWebUrl);
  const wallet = useTradeChannel(TRADE_CHANNEL.wallet);
  const token = useTradeChannel(TRADE_CHANNEL.token);
  // Stands after the hooks, since React needs them to run in the same order at each render. One
  // channel is enough to go on.
  if (!wallet && !token) return null;

  // Chosen from the configured prompt by message language; the error box is left out when this
  // comes back empty.
  const notice = configuredNotice(prompt, language);
  // An entry is either a row or a falsy value, and the filter below drops the latter. With both
  // channels present but a phone number that is not permitted, the list is `[false, token row]`
  // and one row is drawn. The wallet row comes first when both remain.
  const rows = [
    wallet &&
      isWalletPermitted(phoneNumber, permitted) && {
        key: 'wallet',
        icon: <TokenMark />,
        label: t('stavel_toastTitle'),
        onPress: leave(() => routeNavigate('STAVEL')),
      },
    token && {
      key: 'token',
      icon: <TokenMark />,
      label: t('stavel_title'),
      onPress: leave(() => routeNavigate('TessaryToken')),
    },
  ];

  // The card has one closing date for both rows: the wallet channel's if it has one, else the
  // token channel's. As no `onPress` is passed, the card itself is a plain view, and the help in
  // its header stays pressable during maintenance.
  return (
    <MethodCard
      header={
        <CardHeader
          title={t('stavel_token_msg')}
          note={t('stavel_instant_top_up')}
          help={<Help onPress={leave(() => routePush('WebviewPage', { url: helpPage }))} />}
        />
      }
      rows={rows.filter((row) => !!row)}
      maintenanceEndDate={wallet?.maintenanceEndDate || token?.maintenanceEndDate}
      notice={
        notice && (
          <Notification
            type="error"
            message={
              <Text variant="body-md" color="text-error">
                {notice}
              </Text>
            }
          />
        )
      }
    />
  );
}

/**
 * The icon carries no text, so the label is what a screen reader announces. Inside a pressable
 * card the inner pressable takes the touch, so asking for help does not also open the gateway.
 */
function Help({ onPress }: { onPress: () => void }) {
  const { t } = useLocalization();
  return (
    <DimmingPressable accessibilityLabel={t('common_help')} hitSlop={8} onPress={onPress}>
      <WarningOutlineIcon width={16} color="icon-secondary" />
    </DimmingPressable>
  );
}

const styles = StyleSheet.create({
  methods: { gap: 12, paddingHorizontal: 8, paddingBottom: 24 },
});
