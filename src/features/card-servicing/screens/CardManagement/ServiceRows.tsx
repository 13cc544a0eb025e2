/*
 * Shows the services of a card and decides from its block status which of them can be pressed. A
 * block by the customer shuts the fee waiver, PIN and partner wallet rows but leaves the freeze
 * row, which then unblocks; a block that isVelkBlocked reports shuts that row too. Blocking runs
 * through a dialog, the request, a note in the store, a toast and a reload of the list, in that
 * order. Unblocking is handed in by the parent.
 */
import { CARD_BLOCK_FLAG, isUserFrozen, isVelkBlocked } from '@/engine/configuration/cardBlockFlag';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { routeNavigate, routeReplace } from '@/engine/navigation/navigationRef';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import {
  AddressDialog,
  type AddressDialogTexts,
  linkWallet,
} from '@/features/account/offers/AddressDialog';
import { loadBoundWallet, useBoundWallet } from '@/features/account/offers/useBoundWallet';
import { WalletConnectProvider } from '@/features/account/offers/WalletConnectProvider';
import {
  useLocalization,
  useOutcome,
  useRefreshOperations,
  useRequestToast,
  useSignWallet,
  useSubmit,
} from '@/hooks';
import { useDialog, useToast } from '@/kit';
import { RowCard } from '@/kit/display/RowCard';
import { buildSettings } from '@/platform/buildSettings';
import { isRefusal } from '@/services/requests/errorPolicy';
import { postQuietly } from '@/services/requests/postQuietly';
import { noteCardBlock } from '@/services/shared-data/cardData';
import { blockCard, fetchCardBlock } from '../../api';

type ServiceRowsProps = { card: CreditCardRecord; status: number; onUnblock: () => void };

/** The services of a card, each in a box of its own. */
export function ServiceRows({ card, status, onUnblock }: ServiceRowsProps) {
  const { t } = useLocalization();
  // Compared strictly with the number 0 below: a setting that is missing or a text still shows the
  // row.
  const feeWaiverConfig = useAppConfig((config) => config.feeWaiverConfig);
  const hasControls = useAppConfig((config) => config.openTransactionControls);
  const requestFeeWaiver = useFeeWaiver();
  const { isBusy, freezeCard } = useFreezeCard(card);
  // Two grades of being shut: isLocked holds for every status but NORMAL, isBlocked only for those
  // that isVelkBlocked picks. Transaction controls and replacement use the second, so a customer
  // who has blocked the card can still open them.
  const isLocked = status !== CARD_BLOCK_FLAG.NORMAL;
  const isBlocked = isVelkBlocked(status);

  return (
    <>
      {feeWaiverConfig !== 0 && (
        <OpsRow label={t('card_fee_waiver_bare')} disabled={isLocked} onPress={requestFeeWaiver} />
      )}
      <OpsRow
        label={t('card_forgotPIN')}
        disabled={isLocked}
        onPress={() => routeNavigate('CardResetPin')}
      />
      {Boolean(hasControls) && (
        <OpsRow
          label={t('card_magnetic_stripe')}
          disabled={isBlocked}
          onPress={() => routeNavigate('TransactionControls')}
        />
      )}
      <OpsRow
        label={t('card_magnetic_freeze')}
        value={isUserFrozen(status) || isBlocked ? t('card_frozen') : undefined}
        disabled={isBlocked || isBusy}
        onPress={isUserFrozen(status) ? onUnblock : freezeCard}
      />
      {card.cardProductNo !== buildSettings.replacementExcludedProductCode && (
        <OpsRow
          label={t('card_magnetic_replacement')}
          disabled={isBlocked}
          onPress={() => routeReplace('CardMagneticReplacement')}
        />
      )}
      {buildSettings.partnerWalletProductCodes.includes(card.cardProductNo ?? '') && (
        <PartnerWallet disabled={isLocked} />
      )}
    </>
  );
}

/** Adds the card to the customer's outside wallet, whose address becomes theirs on the way. */
function PartnerWallet({ disabled }: { disabled: boolean }) {
  const { t } = useLocalization();
  const signWallet = useSignWallet();
  const { post } = useRequestToast();
  // If this has arrived by the time of the press, the press needs no request of its own.
  const { data: binding } = useBoundWallet({ on: 'mount' });
  // A load that fails throws out of the await, so linkWallet isn't reached and the dialog can't
  // claim that no address is linked. The next press tries the load again.
  const { submit: link } = useSubmit(async () => {
    // Until the server has said so, nobody may be told that they have no address.
    if (!binding) await loadBoundWallet(post);
    linkWallet(signWallet);
  });

  return (
    <WalletConnectProvider>
      <OpsRow label={t('card_imtoken_add_card')} disabled={disabled} onPress={link} />
      <AddressDialog signWallet={signWallet} texts={walletTexts} />
    </WalletConnectProvider>
  );
}

const walletTexts: AddressDialogTexts = {
  Sameaddress: { content: 'check_address_management_same', confirm: 'common_confirm' },
  Differentaddress: { content: 'check_address_management_is_different', confirm: 'common_confirm' },
  '': { content: 'check_address_not_bound', confirm: 'common_confirm' },
};

type OpsRowProps = { label: string; value?: string; disabled: boolean; onPress: () => void };

const OpsRow = (row: OpsRowProps) => <RowCard rows={[row]} />;

function useFreezeCard({ customerCardInfoId, cardNo }: CreditCardRecord) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { showDialog } = useDialog();
  const toast = useToast();
  const { refreshData } = useRefreshOperations();
  const { settle } = useOutcome();

  const isFrozen = async () => {
    // This is a check behind the scenes, so it goes through postQuietly and not through the post
    // that belongs to the toasts.
    const { cardBlockFlag } = await fetchCardBlock(postQuietly, cardNo);
    // The flag may come as a text, hence Number. Only a block by the customer counts as made; a
    // card under another kind of block gives false.
    return isUserFrozen(Number(cardBlockFlag));
  };
  // Treats a refusal as success if the card is already blocked: with a flag of 2 it returns
  // normally, with 1 it throws the refusal on. A failure that isn't a refusal is thrown without
  // asking. If the question itself fails, that counts as not blocked, and the caller gets the
  // first failure rather than the second.
  const send = async () => {
    try {
      await blockCard(post, cardNo);
    } catch (failure) {
      // It may be refused as done before.
      if (!isRefusal(failure) || !(await isFrozen().catch(() => false))) throw failure;
    }
  };

  const { isBusy, submit: block } = useSubmit(async () => {
    // With isMade a request that got no answer can be settled by asking how the card stands,
    // instead of counting as failed.
    await settle({ send, isMade: isFrozen });
    // Noted before the list is reloaded, so the status and the action of the freeze row change at
    // once. If settling fails, neither this line nor the success toast is reached.
    noteCardBlock(customerCardInfoId, CARD_BLOCK_FLAG.USER_FROZEN);
    toast.show({ title: t('card_freeze_success') });
    // The list may take long, and the card can be unblocked meanwhile.
    refreshData('creditCardList').catch(() => {});
  });

  // Sends nothing until the customer confirms. From then on isBusy keeps the row disabled, so a
  // second block can't be started while the first is on its way.
  const freezeCard = () =>
    showDialog({
      title: t('card_freeze_tip_title'),
      content: t('card_freeze_tip_content'),
      confirmText: t('card_freeze_tip_confirm'),
      // The dialog doesn't wait for the answer.
      onOk: () => void block(),
    });
  return { isBusy, freezeCard };
}

/** Fees are waived in a chat, to which the page of questions leads. */
function useFeeWaiver(): () => void {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  // Nothing is requested from the server here: confirming only opens the web page.
  return () =>
    showDialog({
      title: t('fee_waiver_dialog_title'),
      content: t('fee_waiver_dialog_content'),
      confirmText: t('common_got_it3'),
      onOk: () => routeNavigate('WebviewPage', { url: EXTERNAL_URLS.support.faq }),
    });
}
