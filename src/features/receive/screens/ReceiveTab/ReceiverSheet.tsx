/*
 * Lists the accounts and cards in one radio group and turns a tap into the next receiving state. A
 * usable row closes the sheet and hands that state to onReceive. An account without accepted terms
 * leads to consent instead, and a card that waits for activation links to the card screen. Which
 * accounts appear, and whether a row can be used, is worked out from the store and the helpers in
 * receiving.
 */
import { StyleSheet } from 'react-native';
import { isWaiting } from '@/engine/configuration/cardActivation';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { Currency } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { AccountName } from '@/features/account/offers/AccountName';
import { FundsRow } from '@/features/account/offers/FundsRow';
import { WayToUse } from '@/features/account/offers/WayToUse';
import { useLocalization } from '@/hooks';
import { BottomSheet, RadioGroup, ScrollView, useDialog } from '@/kit';
import {
  canReceive,
  cardKey,
  isAccountUsable,
  type Receiving,
  receiveOnAccount,
  receiveOnCard,
  receiverKey,
} from '../../receiving';
import { ReceivingCard } from './ReceivingCard';

type ReceiverSheetProps = {
  isOpen: boolean;
  onClose: () => void;
  receiving: Receiving;
  onReceive: (next: Receiving) => void;
  onAskForTerms: (currency: Currency) => void;
};

/** Everything that money can arrive on: the accounts, then the cards. */
export function ReceiverSheet({
  isOpen,
  onClose,
  receiving,
  onReceive,
  onAskForTerms,
}: ReceiverSheetProps) {
  const { t } = useLocalization();
  const cards = useAppSelector(({ creditCard }) => creditCard.creditCardList);
  const accounts = useOfferedAccounts();
  // Wraps an action into a press handler that closes the sheet first, so the sheet is not left
  // open over the screen or form that the action brings up.
  const leave = (go: () => void) => () => {
    onClose();
    go();
  };

  // The group marks the row whose value equals receiverKey of the present receiver. Account rows
  // use their currency as the value and card rows use cardKey, so these have to agree with what
  // receiverKey returns. A card is given the present position to start from, whereas an account is
  // built from its record alone.
  return (
    <BottomSheet isOpen={isOpen} onClose={onClose} title={t('repayment_choose_receive')}>
      <ScrollView>
        <RadioGroup value={receiverKey(receiving.receiver)} style={styles.rows}>
          {accounts.map((currency) => (
            <AccountRow
              key={currency}
              currency={currency}
              onReceive={(next) => {
                // Closed by hand, because handlers made by leave take no argument and this one has
                // to pass on the next state.
                onClose();
                onReceive(next);
              }}
              onAskForTerms={leave(() => onAskForTerms(currency))}
              onEnable={leave(() => routeNavigate('TessaryAgree', { currency, backType: 'back' }))}
            />
          ))}
          {cards.map((card) => (
            <CardRow
              key={card.customerCardInfoId}
              card={card}
              onPress={leave(() => onReceive(receiveOnCard(card, receiving.position)))}
              onActivate={leave(() => routeNavigate('Credit'))}
            />
          ))}
        </RadioGroup>
      </ScrollView>
    </BottomSheet>
  );
}

/** Customers of both currencies are offered the account that they haven't opened yet, too. */
function useOfferedAccounts(): Currency[] {
  const options = useAppSelector(({ global }) => global.currencyOptions);
  const isMultiCurrency = useAppSelector(({ global }) => Boolean(global.multiCurrencyFlag));
  const accounts = useAppSelector(({ user }) => user.VACardInfo);
  // The order follows the currency options. If the options are SGD and USD and only SGD has an
  // account id, a multi-currency customer gets both rows and anyone else gets SGD alone. A
  // currency without a record counts as not opened.
  return options
    .map(({ ocurrency }) => ocurrency)
    .filter((currency) => isMultiCurrency || accounts[currency]?.accountId);
}

type AccountRowProps = {
  currency: Currency;
  onReceive: (next: Receiving) => void;
  onAskForTerms: () => void;
  onEnable: () => void;
};

function AccountRow({ currency, onReceive, onAskForTerms, onEnable }: AccountRowProps) {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  const isUsable = useAppSelector((state) => isAccountUsable(state, currency));
  const account = useAppSelector(({ user }) => user.VACardInfo[currency]);

  // Without accepted terms a tap only opens the dialog, and the sheet stays open until the
  // customer confirms there. A usable account is passed on only if its record has an id; otherwise
  // the tap does nothing.
  const choose = () => {
    if (!isUsable) {
      showDialog({ content: t('receive_tessary_agreementTxt'), onOk: onAskForTerms });
    } else if (account?.accountId) {
      onReceive(receiveOnAccount(account));
    }
  };

  // There are two ways to the terms. The row itself goes through the dialog to the form inside the
  // tab, while the enable link opens the separate agreement screen with this currency.
  return (
    <FundsRow
      name={<AccountName currency={currency} />}
      note={isUsable ? undefined : t('receive_tessary_agreementTxt')}
      value={currency}
      wayToUse={!isUsable && <WayToUse label={t('common_enable')} onPress={onEnable} />}
      onPress={choose}
    />
  );
}

type CardRowProps = { card: CreditCardRecord; onPress: () => void; onActivate: () => void };

function CardRow({ card, onPress, onActivate }: CardRowProps) {
  const { t } = useLocalization();
  // One answer drives both the disabled look and the missing press handler, so they can't
  // disagree. The activation link is decided separately by isWaiting.
  const isUsable = canReceive(card);
  return (
    <FundsRow
      name={<ReceivingCard card={card} />}
      amount={{
        label: `${t('receive_out_amount')} `,
        value: card.statementDueAmount,
        currency: card.currency,
      }}
      value={cardKey(card)}
      wayToUse={
        isWaiting(card, 'cardActivateFlag') && (
          <WayToUse label={t('card_to_activate')} onPress={onActivate} />
        )
      }
      isDisabled={!isUsable}
      onPress={isUsable ? onPress : undefined}
    />
  );
}

const styles = StyleSheet.create({
  rows: { paddingHorizontal: 8, paddingBottom: 16 },
});
