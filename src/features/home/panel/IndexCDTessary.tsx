/*
 * Fills the account face in one of three ways: the figures of an open account, a loading or retry
 * face while nothing is known, or an invitation to open one. All of it is keyed by the home
 * currency, so changing that currency can change which of the three appears. One tap handler
 * serves both the figures and the invitation and picks the destination from the user's state. The
 * figures are built from small label and amount pieces that read the currency themselves.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { ArrowAddIcon } from '@/design/icons/applicationIcons';
import { ChevronRightIcon } from '@/design/icons/genericIcons';
import { radius } from '@/design/spacing';
import { routePush } from '@/engine/navigation/navigationRef';
import type { AccountLimitInfo } from '@/engine/store/records/accountRecords';
import type { MaybeNone, ServerAmount } from '@/engine/store/records/currency';
import type { RootState } from '@/engine/store/rootReducer';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { Button, Pressable, Text, useToast } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { UnknownFace } from './UnknownFace';

type IndexCDTessaryProps = {
  /** Of the cards in the home currency. */
  cardLength: number;
  /** It is being asked for the first time whether there is an account. */
  isFirstLoad: boolean;
  /** Whether its figures are on their way. */
  vaLoading: () => boolean;
  onRetry: () => void;
};

/** The stored-value account of the home currency, or the way to open it. */
export function IndexCDTessary({
  cardLength,
  isFirstLoad,
  vaLoading,
  onRetry,
}: IndexCDTessaryProps) {
  const { t } = useLocalization();
  const toast = useToast();
  const hasAccount = useAppSelector(isHomeAccountOpen);
  // Undefined alone means that nothing is known yet. A null entry counts as known and leads to the
  // invitation, not to the retry face.
  const isKnown = useAppSelector(
    ({ global, user }) => user.virtualAccountInfo[global.homeCurrency] !== undefined,
  );

  // The order of the checks matters. Identity comes first, even for an open account; then an open
  // account goes to its page. Loading is asked last, at the moment of the tap, so that nobody is
  // sent to the agreement page while the figures are still on their way.
  const onClickCard = () => {
    // Missing user information gives undefined, which is not 1, and so also leads to 'KYC'.
    if (UserInfoService.getInstance().getUserInfo()?.authorizedStatus !== 1) routePush('KYC');
    else if (hasAccount) routePush('TessaryIndex');
    else if (vaLoading()) toast.show({ title: t('common_wait') });
    else routePush('TessaryAgree');
  };

  // Tested before isKnown: once the account is marked open its face is drawn even if the figures
  // are still undefined.
  if (hasAccount) return <OpenAccount onPress={onClickCard} />;
  if (!isKnown) {
    return <UnknownFace isLoading={isFirstLoad} onRetry={onRetry} color="text-on-accent" />;
  }
  // The label of the button depends on whether there are cards, but its action is the same in both
  // cases.
  return (
    <View style={styles.invitation}>
      <Text variant="body-sm" color="text-on-accent" textAlign="center">
        {t('home_tessary_msg')}
      </Text>
      <Button
        variant="primary"
        leftIcon={<ArrowAddIcon width={16} color="icon-accent" />}
        textStyle={styles.label}
        style={styles.button}
        onPress={onClickCard}
      >
        {t(cardLength > 0 ? 'common_comfirm' : 'home_apply_now')}
      </Button>
    </View>
  );
}

const isHomeAccountOpen = ({ global, user }: RootState) => user.isUserOpenVA[global.homeCurrency];

/**
 * Both lookups use the same currency key, so the figures and the withheld flag belong to one
 * account. A missing VACardInfo entry turns into false and gives the layout without the withheld
 * amount.
 */
function OpenAccount({ onPress }: { onPress: () => void }) {
  const currency = useAppSelector(({ global }) => global.homeCurrency);
  const account = useAppSelector(({ user }) => user.virtualAccountInfo[currency]);
  const showsWithheld = useAppSelector(({ user }) =>
    Boolean(user.VACardInfo[currency]?.tenRovuvFlag),
  );
  return (
    <Pressable onPress={onPress} style={styles.account}>
      <AccountFigures account={account} showsWithheld={showsWithheld} />
    </Pressable>
  );
}

type AccountFiguresProps = {
  account: MaybeNone<AccountLimitInfo>;
  showsWithheld?: boolean;
};

/**
 * The account comes in as a prop, but Amount takes the currency from the store. A caller that
 * passes an account has to pass one in the home currency, or the figures get the wrong currency.
 * Without an account the labels stay and undefined is passed on as the value.
 */
export function AccountFigures({ account, showsWithheld = false }: AccountFiguresProps) {
  const { t } = useLocalization();
  return (
    <>
      <Figure label="home_available_spend_limit" value={account?.availableBalance} isMain />
      <View style={styles.divider} />
      {showsWithheld ? (
        <View style={styles.columns}>
          <Figure label="home_total_balance_s" value={account?.balance} />
          <Figure label="va_withhold" value={account?.withholdAmount} isRight />
        </View>
      ) : (
        <View style={styles.columns}>
          <Text variant="caption-md-400" color="text-on-accent">
            {t('home_total_balance_s')}
          </Text>
          <Amount value={account?.balance} />
        </View>
      )}
      <View style={styles.chip}>
        <Text variant="caption-md-500" color="text-on-accent">
          {t('home_enter')}
        </Text>
        <ChevronRightIcon width={12} color="icon-default" />
      </View>
    </>
  );
}

type FigureProps = {
  label: MessageKey;
  value: ServerAmount | undefined;
  isMain?: boolean;
  isRight?: boolean;
};

/**
 * The default of isRight is isMain. The available limit sets isMain and is therefore large and
 * right-aligned; the withheld amount sets isRight alone and is right-aligned but small.
 */
function Figure({ label, value, isMain = false, isRight = isMain }: FigureProps) {
  const { t } = useLocalization();
  return (
    <View style={isRight && styles.right}>
      <Text variant="caption-md-400" color="text-on-accent">
        {t(label)}
      </Text>
      <Amount value={value} isMain={isMain} />
    </View>
  );
}

/**
 * KnownAmount is given the value as it is, undefined included, so nothing here turns a missing
 * figure into zero.
 */
function Amount({ value, isMain = false }: Pick<FigureProps, 'value' | 'isMain'>) {
  const currency = useAppSelector(({ global }) => global.homeCurrency);
  return (
    <KnownAmount
      value={value}
      currency={currency}
      variant={isMain ? 'heading-md' : 'heading-xs'}
      color="text-on-accent"
      showTextShadow
    />
  );
}

/**
 * The chip is positioned absolutely, 10 above the lower edge, and takes no room from the figures.
 * It is a plain view: the tap belongs to the pressable around the whole face.
 */
const styles = StyleSheet.create({
  invitation: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    paddingBottom: 12,
  },
  button: { minWidth: 160, backgroundColor: colors.background.white },
  label: { color: colors.text.onAccent },
  account: { flex: 1, paddingTop: 6 },
  right: { alignItems: 'flex-end' },
  divider: {
    height: StyleSheet.hairlineWidth,
    marginVertical: 8,
    backgroundColor: 'rgba(255,255,255,0.5)',
  },
  columns: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  chip: {
    position: 'absolute',
    bottom: 10,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    height: 24,
    paddingHorizontal: 14,
    borderRadius: radius.full,
    backgroundColor: 'rgba(255,255,255,0.24)',
  },
});
