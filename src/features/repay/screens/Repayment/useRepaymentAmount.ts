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
  /** What the choice is among. */
  subject: { cardId: number; dues: string };
  type: AmountType;
  text: string;
  fault?: MessageKey;
  /** The customer has chosen or typed it. */
  isOwn?: boolean;
};

/**
 * How much is repaid: the first of what is due, until the customer chooses. That choice stays when the
 * card's totals come, unless nothing of the kind is due any more.
 */
export function useRepaymentAmount(card: CreditCardRecord) {
  const options = amountOptionsOf(card);
  const subject = {
    cardId: card.customerCardInfoId,
    dues: options.map(({ amount }) => amount).join(),
  };
  const [kept, setChoice] = useState(() => chooseFirst(subject, options));
  const choice = choiceAmong(subject, options, kept);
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
      const text = amountTextOf(options, type);
      change(() => ({ type, text, fault: undefined, isOwn: true }));
    },
    edit: (text: string) =>
      change(() => ({
        text,
        fault: text === '' ? undefined : findAmountFault(text),
        isOwn: true,
      })),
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

function choiceAmong(
  subject: Choice['subject'],
  options: readonly AmountOption[],
  kept: Choice,
): Choice {
  const isSameCard = kept.subject.cardId === subject.cardId;
  if (isSameCard && kept.subject.dues === subject.dues) return kept;
  if (!isSameCard || !kept.isOwn) return chooseFirst(subject, options);
  if (kept.type === 'enterPay') return { ...kept, subject };
  const text = amountTextOf(options, kept.type);
  return text ? { ...kept, subject, text } : chooseFirst(subject, options);
}

function chooseFirst(subject: Choice['subject'], options: readonly AmountOption[]): Choice {
  const type = defaultOptionOf(options);
  return { subject, type, text: amountTextOf(options, type) };
}
