/*
 * Offers top-ups, repayment and card linking for the account of the current currency. The rows are
 * drawn from the record in the store, but linking a card and topping up with assets look the
 * account up again on a press and decide by that answer. Top-ups go out through goToRoute, whereas
 * repayment and linking open their screens directly.
 */
import { useNavigation } from '@react-navigation/native';
import type { Ref } from 'react';
import { StyleSheet, type View } from 'react-native';
import { routePush } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { repaymentSlice } from '@/engine/store/slices/repaymentSlice';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization, useSubmit } from '@/hooks';
import { Text, useDialog, useToast, VStack } from '@/kit';
import { cardSurface } from '@/kit/layout/cardSurface';
import { type DigitalTopUp, digitalTopUpOf, linkedCardOf } from '../offers/cardTopUps';
import { useAccountRecord } from '../useAccountRecord';
import { RepaymentRow, TopUpRow } from './featureRows';
import { ENTRY, type EntryKind } from './useEntryGate';

type FeaturesProps = {
  /**
   * The gateways are passed for digital top-ups only; a bank top-up goes without them.
   */
  goToRoute: (kind: EntryKind, gateways?: DigitalTopUp) => void;
  /** The guide draws the rows again where they are. */
  topUpRowRef: Ref<View>;
  /**
   * Together with topUpRowRef it has to stay attached to the row itself, so that the guide can
   * find its place.
   */
  repaymentRowRef: Ref<View>;
};

/** What the customer can do with the account. */
export function Features({ goToRoute, topUpRowRef, repaymentRowRef }: FeaturesProps) {
  const { t } = useLocalization();
  const toast = useToast();
  const { showDialog, closeDialog } = useDialog();
  const navigation = useNavigation();
  const currency = useAppSelector(({ global }) => global.defaultCurrency);
  const account = useAppSelector(({ user }) => user.VACardInfo[currency]);
  // Decides how the row looks. Whether a press goes through is settled by topUpWithAssets.
  const digital = digitalTopUpOf(linkedCardOf(account));
  const findAccount = useAccountRecord();
  const linkedCardNumber = account?.creditCardNumber;

  const refuse = () =>
    showDialog({
      content: t('card_unavailable_alert'),
      confirmText: t('common_ok2'),
      hideCancelText: true,
      onOk: closeDialog,
    });

  const repay = () => {
    // Reads the store at the moment of the press, so consent given since the last render counts.
    // Without consent the repayment origin isn't set either.
    if (appStore.getState().user.unAgreementTessary) {
      routePush('TessaryAgree');
      return;
    }
    // Set before the route is pushed, so that the next screen finds it from its first render.
    appStore.dispatch(repaymentSlice.actions.setRepaymentFrom('TessaryIndex'));
    routePush('ChooseCardToPay');
  };

  const { submit: linkCard } = useSubmit(async () => {
    // A missing record is treated like an account without a card and leads on to the linking
    // screen. A card that was linked meanwhile gets a toast instead of a second linking.
    const { creditCardNumber } = (await findAccount(currency)) ?? {};
    if (!navigation.isFocused()) return;
    if (creditCardNumber) toast.show({ title: t('tessary_have_bound') });
    else routePush('LinkCreditCard');
  });

  // Takes the gateways from the fresh record and hands over that same result, so the next step
  // works with what was checked here. A card that is barred gets the dialog and goes nowhere.
  const { submit: topUpWithAssets } = useSubmit(async () => {
    const allowed = digitalTopUpOf(linkedCardOf(await findAccount(currency)));
    if (!navigation.isFocused()) return;
    if (allowed.isAllowed) goToRoute(ENTRY.digital, allowed);
    else refuse();
  });

  return (
    <VStack style={styles.section}>
      <Text variant="heading-xs">{t('tessary_features')}</Text>
      <VStack style={styles.panel}>
        <TopUpRow
          ref={topUpRowRef}
          isDigitalAllowed={digital.isAllowed}
          onBank={() => goToRoute(ENTRY.bank)}
          onDigital={topUpWithAssets}
        />
        <RepaymentRow
          ref={repaymentRowRef}
          linkedCardNumber={linkedCardNumber}
          onRepay={repay}
          onLink={linkCard}
        />
      </VStack>
    </VStack>
  );
}

const styles = StyleSheet.create({
  section: { gap: 8 },
  panel: { ...cardSurface, gap: 8, padding: 8 },
});
