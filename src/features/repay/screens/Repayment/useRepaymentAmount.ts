import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { fmoney, ungrouped } from '@/engine/utilities/amounts';
import type { MessageKey } from '@/i18n/locales';
import {
  type AmountOption,
  type AmountType,
  amountOptionsOf,
  amountTextOf,
  defaultOptionOf,
  findAmountFault,
  readAmount,
} from '../../repaymentRules';

type Choice = {
  /** The card and what is due on it: the choice holds for these alone. */
  subject: string;
  type: AmountType;
  text: string;
  fault?: MessageKey;
};

/**
 * How much is repaid. Whenever something else is due, as with another card or once its totals have
 * come, the first of what is due is chosen anew.
 */
export function useRepaymentAmount(card: CreditCardRecord) {
  const options = amountOptionsOf(card);
  const subject = [card.customerCardInfoId, ...options.map(({ amount }) => amount)].join();
  const [kept, setChoice] = useState(() => chooseFirst(subject, options));
  const choice = kept.subject === subject ? kept : chooseFirst(subject, options);
  if (choice !== kept) setChoice(choice);
  /** The field lost the focus because an option was chosen: its text is no longer of interest. */
  const isOptionChange = useRef(false);

  /** On a slow phone the last key may not be drawn yet when the field is left. */
  const change = (changesOf: (present: Choice) => Partial<Choice>) =>
    setChoice((present) => ({ ...present, ...changesOf(present) }));

  return {
    options,
    type: choice.type,
    text: choice.text,
    fault: choice.fault,
    amount: readAmount(choice.text) || 0,
    choose: (type: AmountType) => {
      isOptionChange.current = true;
      Keyboard.dismiss();
      change(() => ({ type, text: amountTextOf(options, type), fault: undefined }));
    },
    edit: (text: string) =>
      change(() => ({ text, fault: text === '' ? undefined : findAmountFault(text) })),
    beginEditing: () => {
      isOptionChange.current = false;
      change(({ text }) => ({ text: ungrouped(text) }));
    },
    endEditing: () => {
      if (isOptionChange.current) return;
      change(({ text }) => {
        const fault = findAmountFault(text);
        return fault ? { fault } : { fault, text: fmoney(text, 2) };
      });
    },
  };
}

function chooseFirst(subject: string, options: readonly AmountOption[]): Choice {
  const type = defaultOptionOf(options);
  return { subject, type, text: amountTextOf(options, type) };
}
