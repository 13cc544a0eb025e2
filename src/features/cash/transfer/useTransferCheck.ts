import { useNavigation } from '@react-navigation/native';
import type { DictEntry } from '@/engine/dictionary/dictionaryEntries';
import type { PayeeRecord } from '@/engine/store/records/accountRecords';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { Currency } from '@/engine/store/records/currency';
import { useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { useDialog } from '@/kit';
import type { RequestFailure } from '@/services/requests/errorPolicy';
import { checkTransfer, fetchTransferFee, TRANSFER_CURRENCY, type TransferFee } from '../api';

/** The transfer needs a document that supports it. */
const DOCUMENT_NEEDED = 10021500;

type Transfer = {
  payerCard: CreditCardRecord;
  payee: PayeeRecord;
  /** As it was typed. */
  amount: string;
  transferPurpose: DictEntry;
  customerRemark: string;
};

/** A transfer with its costs, which were asked for this card and this payee. */
export type PricedTransfer = Omit<Transfer, 'amount'> &
  TransferFee & {
    /** The server wants a document that supports it. */
    needCertification: boolean;
    currency: Currency;
  };

/** Asks whether a transfer may be made and what it costs, and opens its confirmation. */
export function useTransferCheck() {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { showDialog } = useDialog();
  const navigation = useNavigation();

  const fee = useSubmit(async (transfer: Transfer, needCertification: boolean) => {
    const { amount, ...others } = transfer;
    const costs = await fetchTransferFee(post, amount, others.payerCard, others.payee);
    // The customer may have gone elsewhere meanwhile.
    if (!navigation.isFocused()) return;
    navigation.navigate('CashProgramConfirm', {
      ...others,
      needCertification,
      currency: TRANSFER_CURRENCY,
      ...costs,
    });
  });

  const check = useSubmit(async (transfer: Transfer) => {
    try {
      await checkTransfer(post, transfer.amount, transfer.payerCard);
    } catch (failure) {
      const { code, msg }: RequestFailure = Object(failure);
      if (!msg) throw failure;
      const content = String(msg);
      if (code !== DOCUMENT_NEEDED) showDialog({ content, hideCancelText: true });
      else {
        showDialog({
          content,
          confirmText: t('common_continue'),
          onOk: () => void fee.submit(transfer, true),
        });
      }
      return;
    }
    await fee.submit(transfer, false);
  });

  return { submit: check.submit, isBusy: check.isBusy || fee.isBusy };
}
