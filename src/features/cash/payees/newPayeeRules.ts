import type { Resolver } from 'react-hook-form';
import type { BankListEntry } from '@/engine/dictionary/dictionaryEntries';
import { createLiveResolver, validator } from '@/forms/form';
import type { Translate } from '@/i18n/translate';
import type { NewPayee } from '../api';

export type NewPayeeValues = {
  /** "1" an individual, "2" a business. */
  payeeType: string;
  bankAccount: string;
  accountName: string;
  /** Of an individual. */
  areaCode: string;
  mobile: string;
  /** Of a business. */
  uen: string;
  email: string;
};

export const isBusiness = (payeeType: string | undefined) => payeeType === '2';

const { object, string } = validator;

const MOBILE_DIGITS: Readonly<Record<string, string>> = { '+65': '8', '+86': '11' };

/** Checks the form. The recipient type and the area code of the moment decide on what is asked. */
export function newPayeeResolver(t: Translate): Resolver<NewPayeeValues> {
  const matching = (pattern: RegExp, message: string) =>
    string().required().matches(pattern, message);
  const digits = (count: string) =>
    matching(
      new RegExp(`^[0-9]{${count.replace('-', ',')}}$`),
      t('rule_digits', { string: count }),
    );

  return createLiveResolver((_, { payeeType, areaCode }) =>
    object({
      payeeType: string().required(),
      bankAccount: digits('5-20'),
      accountName: matching(/^[A-Za-z0-9 .(){}_,\-/]+$/, t('rule_payee_account_name')),
      ...(isBusiness(payeeType)
        ? {
            email: matching(
              /^[A-Za-z0-9_.-]+@[A-Za-z0-9-]+(\.[A-Za-z0-9-]+)*\.[A-Za-z0-9]{2,6}$/,
              t('rule_email'),
            ),
            uen: matching(/^[A-Za-z0-9]+$/, t('rule_alphabets_numbers')),
          }
        : { mobile: digits(MOBILE_DIGITS[areaCode] ?? '5-20') }),
    }),
  );
}

/** What the server is told: nothing of what was typed for the other type of recipient. */
export function newPayeeOf(values: NewPayeeValues, bank: BankListEntry): NewPayee {
  const { bankAccount, accountName, areaCode, mobile, uen, email } = values;
  return {
    bankCode: bank.bankCode,
    bicCode: bank.swiftCode,
    bankName: bank.bankName,
    accountName,
    bankAccount,
    ...(isBusiness(values.payeeType)
      ? { payeeType: '2', email, uen }
      : { payeeType: '1', areaCode, mobile }),
  };
}
