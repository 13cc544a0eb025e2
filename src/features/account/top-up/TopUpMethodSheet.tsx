import { StyleSheet } from 'react-native';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { routeNavigate, routePush } from '@/engine/navigation/navigationRef';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useUserInfo } from '@/engine/user/useUserInfo';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { BottomSheet, Notification, Text, useDialog, VStack, WarningOutlineIcon } from '@/kit';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { configuredNotice } from '../configuredNotice';
import { GatewayMark } from '../offers/GatewayMark';
import { isWalletPermitted } from '../offers/isWalletPermitted';
import { TokenMark } from '../offers/TokenMark';
import { CardHeader, MethodCard } from './MethodCard';

const CHANNEL = { fomoPay: 3, token: 4, wallet: 6, tripleA: 7 } as const;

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
  const channels = useAppSelector(({ repayment }) => repayment.tradeChannelList);
  const offered = (channelNo: number) => channels.find((one) => one.channelNo === channelNo);
  const fomoPay = fomoPayTopup ? offered(CHANNEL.fomoPay) : undefined;
  const tripleA = tripleATopup ? offered(CHANNEL.tripleA) : undefined;

  const leave = (go: () => void) => () => {
    onClose();
    go();
  };
  const toGateway = (channelNo: 3 | 7) =>
    leave(() => routeNavigate('TessaryDigitalAssets', { channelNo }));

  return (
    <BottomSheet isOpen={isOpen} onClose={onClose} title={t('reseive_choose_top_up_method2')}>
      <VStack style={styles.methods}>
        <TokenCard leave={leave} />
        {fomoPay && (
          <MethodCard
            header={
              <CardHeader
                mark={<GatewayMark gateway="fomoPay" />}
                title={t('repayment_credited_real_time')}
                note={t('repayment_credited_operated_fomo_pay')}
                help={<CreditingHelp />}
              />
            }
            maintenanceEndDate={fomoPay.maintenanceEndDate}
            onPress={toGateway(CHANNEL.fomoPay)}
          />
        )}
        {tripleA && (
          <MethodCard
            header={
              <CardHeader
                mark={<GatewayMark gateway="tripleA" />}
                title={t('repayment_credited_real_time')}
                note={t('repayment_aaa_tip2')}
              />
            }
            maintenanceEndDate={tripleA.maintenanceEndDate}
            onPress={toGateway(CHANNEL.tripleA)}
          />
        )}
      </VStack>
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
  const channels = useAppSelector(({ repayment }) => repayment.tradeChannelList);
  const tokenChannels = channels
    .filter(({ channelNo }) => channelNo === CHANNEL.token || channelNo === CHANNEL.wallet)
    .sort((one, other) => other.channelNo - one.channelNo);
  if (tokenChannels.length === 0) return null;

  const notice = configuredNotice(prompt, language);
  const rows = {
    [CHANNEL.wallet]: {
      key: 'wallet',
      icon: <TokenMark />,
      label: t('stavel_toastTitle'),
      onPress: leave(() => routeNavigate('STAVEL')),
    },
    [CHANNEL.token]: {
      key: 'token',
      icon: <TokenMark />,
      label: t('stavel_title'),
      onPress: leave(() => routeNavigate('TessaryToken')),
    },
  };
  const hasWallet = isWalletPermitted(phoneNumber, permitted);

  return (
    <MethodCard
      header={
        <CardHeader
          title={t('stavel_token_msg')}
          note={t('stavel_instant_top_up')}
          help={<Help onPress={leave(() => routePush('WebviewPage', { url: helpPage }))} />}
        />
      }
      rows={tokenChannels
        .filter(({ channelNo }) => channelNo === CHANNEL.token || hasWallet)
        .map(({ channelNo }) => rows[channelNo as keyof typeof rows])}
      maintenanceEndDate={
        tokenChannels.find((channel) => channel.maintenanceEndDate)?.maintenanceEndDate
      }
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

function CreditingHelp() {
  const { t } = useLocalization();
  const { showDialog, closeDialog } = useDialog();
  return (
    <Help
      onPress={() =>
        showDialog({
          title: t('repayment_credited_real_time_title'),
          content: t('repayment_credited_real_time_tips'),
          confirmText: t('common_comfirm'),
          hideCancelText: true,
          onOk: closeDialog,
        })
      }
    />
  );
}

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
