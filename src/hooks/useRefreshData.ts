/*
 * Joins the operations that load shared data with the parts of the store they fill. A load writes
 * to the store, the selectors below pick up the change, and the component draws again with the new
 * lists. Since whole slices are selected, this also happens for changes in fields that the
 * component doesn't use.
 */
import { appStore } from '@/engine/store/appStore';
import type { PayeeRecord } from '@/engine/store/records/accountRecords';
import type { StatementTransactionRecord } from '@/engine/store/records/cardRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { payeeSlice } from '@/engine/store/slices/payeeSlice';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { dictionaryEntries, dictionaryLabel } from '@/services/shared-data/dictionaryLookup';
import { useRefreshOperations } from './useRefreshOperations';

/**
 * Needs nothing from a drawing, so it stands outside the hook and remains the same function
 * throughout. Without a bill it passes undefined on as the selection.
 */
const setBillDetail = (bill?: StatementTransactionRecord) => {
  appStore.dispatch(creditCardSlice.actions.setBillDetail(bill));
};

const setPayeeDetail = (selected?: PayeeRecord) => {
  appStore.dispatch(payeeSlice.actions.setPayeeDetail(selected));
};

/**
 * The data that several screens share: operations that load it into the store, which stay the same
 * for the life of the screen, and the lists as they stand.
 */
export function useRefreshData() {
  const operations = useRefreshOperations();
  const payee = useAppSelector((state) => state.payee);
  const creditCard = useAppSelector((state) => state.creditCard);
  const Dict = useAppSelector((state) => state.dict);
  const language = useAppSelector((state) => state.localization.lang);

  return {
    ...operations,
    setBillDetail,
    setPayeeDetail,
    // Made anew with each drawing, so labels follow the dictionary and the language of that
    // drawing. As a dependency of an effect it would run that effect after every drawing.
    getDictValue: (table: string, value: string | number | null | undefined) =>
      dictionaryLabel(Dict, language, table, value),
    getDictKeyList: (table: string | null | undefined) => dictionaryEntries(Dict, table),
    Dict,
    creditCardList: creditCard.creditCardList,
    creditCardListHome: creditCard.creditCardListHome,
    creditCardListFilter: creditCard.creditCardListFilter,
    allRovuvData: creditCard.allRovuvData,
    selCardDetail: creditCard.selCardDetail,
    selBillDetail: creditCard.selBillDetail,
    allCardReapaymentInfo: creditCard.allCardReapaymentInfo,
    vipFlag: creditCard.vipFlag,
    payeeList: payee.payeeList,
    selPayeeDetail: payee.selPayeeDetail,
    bankList: Dict.bankList,
    PhoneAreaCodes: Dict.PHONEAREACODES,
  };
}
