import { useState } from 'react';
import type { PayeeRecord } from '@/engine/store/records/accountRecords';
import type { StatementTransactionRecord } from '@/engine/store/records/cardRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { payeeSlice } from '@/engine/store/slices/payeeSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { dictionaryEntries, dictionaryLabel } from './dictionaryLookup';
import { createRefreshHub } from './refreshHub';
import { useLatest } from './useLatest';
import { useRequestToast } from './useRequestToast';

/**
 * The data that several screens share: operations that load it into the store, which stay the same
 * for the life of the screen, and the lists as they stand.
 */
export function useRefreshData() {
  const { post } = useRequestToast();
  const dispatch = useAppDispatch();
  const payee = useAppSelector((state) => state.payee);
  const creditCard = useAppSelector((state) => state.creditCard);
  const Dict = useAppSelector((state) => state.dict);
  const language = useAppSelector((state) => state.localization.lang);
  const isLogin = useAppSelector((state) => state.user.isLogin);
  const defaultCurrency = useAppSelector((state) => state.global.defaultCurrency);

  const getDrawn = useLatest({ isLogin, defaultCurrency });
  const [operations] = useState(() => ({
    ...createRefreshHub(post, getDrawn),
    setBillDetail: (bill?: StatementTransactionRecord) => {
      dispatch(creditCardSlice.actions.setBillDetail(bill));
    },
    setPayeeDetail: (selected?: PayeeRecord) => {
      dispatch(payeeSlice.actions.setPayeeDetail(selected));
    },
  }));

  return {
    ...operations,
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
