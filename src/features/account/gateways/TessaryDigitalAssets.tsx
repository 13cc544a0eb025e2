/*
 * Lets a customer type an amount and hands it to the gateway chosen for this visit. The screen
 * first settles the channel, from the route or from what the server offers, and then shows the
 * form. A confirmed amount has to pass the consent and user checks, and for one gateway a reminder
 * too, before the ordering hook gets it. The keypad's state is shared through the global slice,
 * and the fee terms through the repayment slice. The keypad holds the confirm button, so the form
 * opens it again whenever another try must be possible.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { Pressable, StyleSheet, type View } from 'react-native';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { appStore } from '@/engine/store/appStore';
import { type CreditCardRecord, currencyOf } from '@/engine/store/records/cardRecords';
import type { Currency } from '@/engine/store/records/currency';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { repaymentSlice } from '@/engine/store/slices/repaymentSlice';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { AgreementCheckbox } from '@/forms/agreements/AgreementCheckbox';
import { FormPriceInput, useKeypadRoom } from '@/forms/form';
import { useLoad, useLocalization, useRefreshOperations } from '@/hooks';
import { Box, Container, type ScrollView, Text, VStack } from '@/kit';
import { AmountItem } from '@/kit/display/AmountItem';
import { getCurrencySymbol } from '@/kit/display/currencyObj';
import { LoadedPage } from '@/kit/display/LoadedPage';
import type { ShakeHandle } from '@/kit/display/ShakeAnimation';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { fetchGatewayFee } from '@/money/gatewayCalls';
import { useAmountLimits } from '@/money/useAmountLimits';
import { useCurrencyOfScreen } from '@/money/useCurrencyOfScreen';
import { ReminderTexts } from '../offers/ReminderTexts';
import { TradingTip } from '../offers/TradingTip';
import { TrapleAImportantReminder } from '../offers/TrapleAImportantReminder';
import { chargeOf, chooseGateway, GATEWAY, type GatewayChannel } from './gatewayOrder';
import { useGatewayOrder } from './useGatewayOrder';

/** Takes an amount that an outside gateway is to charge: for the account, or for the card it names. */
export function TessaryDigitalAssets({ route }: RouteScreenProps<'TessaryDigitalAssets'>) {
  const { channelNo, creditCard } = route.params ?? {};
  const accountCurrency = useCurrencyOfScreen();
  // A card brings its own currency, which goes before the one of the screen.
  const currency = creditCard ? currencyOf(creditCard) : accountCurrency;
  const { joinData } = useRefreshOperations();
  const load = useLoad(async () => {
    // Reads the store anew at each call, so that the choice below sees the list that joinData has
    // just brought and not the empty one from before.
    const offered = () => appStore.getState().repayment.tradeChannelList;
    // A link may lead here before anything else has asked what is offered.
    if (channelNo === undefined && offered().length === 0) await joinData('tradeChannel');
    return chooseGateway(channelNo, offered());
  });
  // An asked channel that is neither gateway, or an offer without either, gives undefined; the
  // page then loads but shows no form.
  return (
    <LoadedPage load={load}>
      {(channel) =>
        channel && <OrderForm channel={channel} card={creditCard} currency={currency} />
      }
    </LoadedPage>
  );
}

type OrderFormProps = {
  channel: GatewayChannel;
  card: CreditCardRecord | undefined;
  currency: Currency;
};

function OrderForm({ channel, card, currency }: OrderFormProps) {
  const { t } = useLocalization();
  // Decides between the two courses of the form: this gateway shows a charge and orders at once,
  // the other shows reminder texts and may ask once more.
  const isFomoPay = channel === GATEWAY.fomoPay;
  const noMoreReminders = useAppSelector(({ repayment }) => repayment.noMoreReminders);
  const quickAmounts = useAppConfig(({ recommendPrice }) => recommendPrice.OrmintFomopay);
  const checkInput = useAmountLimits(useAppConfig(({ priceLimit }) => priceLimit.fomopay));
  const keypad = useKeypadOpening();
  const [hasAgreed, setAgreed] = useState(false);
  const [isReminding, setReminding] = useState(false);
  // The amount last confirmed, not the one being typed. After confirming 50, typing on to 500
  // clears it, so the charge below doesn't show figures for another amount.
  const [amount, setAmount] = useState<number>();
  const agreement = useRef<ShakeHandle>(null);
  const page = useRef<ScrollView>(null);
  const amountLine = useRef<View>(null);
  const paddingBottom = useKeypadRoom(page, amountLine);
  const navigation = useNavigation();
  const { submit } = useGatewayOrder(card, currency);

  // Waits for submit, because its work ends by closing the keypad; opened any earlier, the keypad
  // would be shut again.
  const order = async (confirmed: number) => {
    await submit({ channel, amount: confirmed });
    // Whoever is here, or comes back, hasn't paid. The keypad has the only button for another try.
    if (navigation.isFocused()) keypad.openAgain();
    else keypad.openOnReturn();
  };

  // The checks run from the amount to the consent to the user, and the first that fails ends the
  // attempt without an order.
  const confirm = (confirmed: number) => {
    // Stored before the checks, since the charge shows it even without consent, and the reminder's
    // own confirmation later reads the amount from here.
    setAmount(confirmed);
    if (confirmed === 0) return;
    if (!hasAgreed) return agreement.current?.shake();
    if (!UserInfoService.getInstance().getUserInfo()?.userId) return;
    // The reminder only opens here; the order then starts from its onConfirm, unless the customer
    // has asked for no more reminders.
    if (isFomoPay || noMoreReminders) void order(confirmed);
    else setReminding(true);
  };

  return (
    <Container scroll scrollRef={page} gutter={false} contentContainerStyle={{ paddingBottom }}>
      <Pressable accessible={false} onPress={closeKeypad}>
        <TradingTip channel={isFomoPay ? 'fomoPay' : 'trapleA'} />
        <VStack style={styles.page}>
          <Box card style={styles.card}>
            <Text variant="subtitle-md">{t('reseive_top_up_amount')}</Text>
            <FormPriceInput
              ref={amountLine}
              currency={currency}
              recommendPrice={quickAmounts}
              autoFocus={keypad.opensItself}
              placeholder={t('receive_input_placeholder')}
              checkInput={checkInput}
              money2usa={currency === 'SGD'}
              onChange={(typed) =>
                setAmount((confirmed) => (typed === confirmed ? confirmed : undefined))
              }
              onConfirm={confirm}
            />
          </Box>
          {isFomoPay && <Charge amount={amount} currency={currency} />}
          <AgreementCheckbox
            type="fomo"
            shakeAnimationRef={agreement}
            onChange={(isTicked) => {
              // Only ticking opens the keypad. Taking the consent back leaves it as it is, and
              // confirm then shakes the checkbox.
              setAgreed(isTicked);
              if (isTicked) keypad.openAgain();
            }}
          />
          {!isFomoPay && (
            <VStack style={styles.card}>
              <Text variant="subtitle-md">{t('repayment_aaa_important_reminder')}</Text>
              <ReminderTexts />
            </VStack>
          )}
        </VStack>
      </Pressable>
      <TrapleAImportantReminder
        isOpen={isReminding}
        setIsOpen={setReminding}
        onConfirm={() => amount && void order(amount)}
      />
    </Container>
  );
}

/**
 * Clears the flag in the store alone; useKeypadOpening notices the change and withdraws its wish
 * to open.
 */
const closeKeypad = () => {
  appStore.dispatch(globalSlice.actions.setCustomKeyboardAction(false));
};

/**
 * The keypad opens by itself at first, after the consent and after a vain order, and never because it
 * was closed.
 */
function useKeypadOpening() {
  const isOpen = useAppSelector(({ global }) => global.customKeyboardAction);
  const [wasOpen, setWasOpen] = useState(false);
  const [opensItself, setOpensItself] = useState(true);
  // Compares during rendering instead of in an effect, so React renders again before the input
  // gets an outdated autoFocus. Storing isOpen first ends the comparison and prevents an endless
  // loop.
  if (wasOpen !== isOpen) {
    setWasOpen(isOpen);
    // Going back to false matters for the next openAgain: setting true over true would change
    // nothing, and the keypad would stay shut.
    if (!isOpen) setOpensItself(false);
  }

  // A ref, as it is only read when the screen gains focus and needs no rendering of its own. The
  // first focus finds it false and does nothing.
  const isReturnAwaited = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (isReturnAwaited.current) setOpensItself(true);
      // Used up at once, so that a later return without a new order doesn't open the keypad.
      isReturnAwaited.current = false;
    }, []),
  );

  return {
    opensItself,
    openAgain: () => setOpensItself(true),
    openOnReturn: () => {
      isReturnAwaited.current = true;
    },
  };
}

type ChargeProps = { amount: number | undefined; currency: string };

/** What the card gateway adds to the amount, once it is known to take a fee. */
function Charge({ amount, currency }: ChargeProps) {
  const { t } = useLocalization();
  useLoad(async (post) => {
    const { userId } = UserInfoService.getInstance().getUserInfo() ?? {};
    const fee = await fetchGatewayFee(post, { userId: userId ?? undefined });
    // The terms go through the store, so those of an earlier visit can show until the new ones
    // arrive.
    appStore.dispatch(repaymentSlice.actions.setFomopayFee(fee));
  });
  const terms = useAppSelector(({ repayment }) => repayment.fomopayFee);
  // Terms with a percentage of zero hide the whole block, even if they name a minimum.
  if (terms.fee <= 0) return null;

  // With a fee of 3 percent and a minimum of 2, an amount of 50 gives 1.50, which is raised to 2,
  // for a total of 52; an amount of 100 gives 3 and 103. Before an amount is confirmed, both lines
  // stay without a value.
  const charge = amount === undefined ? undefined : chargeOf(amount, terms);
  const tip = t('repayment_fomo_fee_tips2', {
    fee: String(terms.fee),
    minNumber: `${getCurrencySymbol(currency)} ${terms.feeMinium}`,
  });
  return (
    <VStack style={styles.charge}>
      <AmountItem
        label={t('repayment_fomo_repay_amount')}
        value={charge?.total}
        currency={currency}
        isCompact
      />
      <AmountItem
        label={t('repayment_fomo_service_fee')}
        value={charge?.fee}
        currency={currency}
        isCompact
      />
      <Text variant="body-sm" color="text-sec">{`(${tip})`}</Text>
    </VStack>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, padding: 16 },
  card: { gap: 8 },
  charge: { gap: 8 },
});
