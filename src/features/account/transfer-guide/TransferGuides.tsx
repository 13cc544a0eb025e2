/*
 * Builds two step-by-step guides for bank transfers, one for local banks and one for banks abroad,
 * from the parts in `transferParts`. Bank details come from the app configuration, the payee from
 * the user's record and the account number from the store. Both guides share `useAccountNumber`
 * and `usePayee`, and details that have not arrived are passed on as undefined, which the fields
 * show as a dash.
 */
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useUserInfo } from '@/engine/user/useUserInfo';
import { useCopy, useLoad, useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { useAccountRecord } from '../useAccountRecord';
import {
  TransferAlert,
  TransferField,
  TransferFieldBox,
  TransferNotes,
  TransferStep,
} from './transferParts';

/** Before the name of whoever a bank abroad sends the money to. */
const OVERSEAS_NAME_PREFIX = 'TAMRIX/';

/** A link may have led past the screens that load it. */
function useAccountNumber(): string | undefined {
  const currency = useAppSelector(({ global }) => global.defaultCurrency);
  const findAccount = useAccountRecord();
  // The result of the load is not used: it is there to fill the store, which the selector below
  // watches. If the account is already in the store, `findAccount` resolves without loading. The
  // currency is the key, since each currency has an account record of its own.
  useLoad(() => findAccount(currency), { key: currency });
  // Undefined until the record is there; the selector then renders the guide again with the
  // number.
  return useAppSelector(({ user }) => user.VACardInfo[currency]?.cardNumber);
}

/** The customer's own name, and the collecting account's for those who have none. */
function usePayee() {
  const language = useMessageLanguage();
  const { domestic } = useAppConfig(({ bankInfo }) => bankInfo);
  const username = useUserInfo()?.username;
  // The language code is appended to the key, so a name in the message language is tried first and
  // the plain `payeeName` is the fallback. Without domestic bank details the collector is
  // undefined.
  return { username, collector: domestic?.[`payeeName${language}`] || domestic?.payeeName };
}

/** How to send money from a bank account in the country. */
export function LocalTransferGuide() {
  const { t } = useLocalization();
  const copy = useCopy();
  const { domestic } = useAppConfig(({ bankInfo }) => bankInfo);
  const { username, collector } = usePayee();
  // The third title has a slot for extra text, which is filled with nothing because that text
  // stands beneath it as the note. Just the account number gets `onCopy`, so the other two fields
  // are plain text. `useAccountNumber` is a hook although it is called among the props, so that
  // field must not become conditional.
  return (
    <>
      <TransferStep index={1} title={t('virtual_account_info_singa_title1')} />
      <TransferStep index={2} title={t('virtual_account_info_singa_title2')} />
      <TransferStep
        index={3}
        title={t('virtual_account_info_singa_title3', { extra: '' })}
        note={t('virtual_account_info_singa_title3_extra').trim()}
      />
      <TransferFieldBox>
        <TransferField
          label={t('virtual_account_info_singa_desc33')}
          value={username || collector}
        />
        <TransferField label={t('virtual_account_info_singa_desc310')} value={domestic?.bankName} />
        <TransferField
          label={t('virtual_account_info_singa_desc34')}
          value={useAccountNumber()}
          onCopy={copy}
        />
      </TransferFieldBox>
      <TransferAlert />
      <TransferStep index={4} title={t('virtual_account_info_over_title4')} />
      <TransferNotes
        tips={[t('virtual_sing_tips_1'), t('virtual_sing_tips_2'), t('virtual_sing_tips_3')]}
      />
    </>
  );
}

/** How to send money from a bank abroad. */
export function OverseasTransferGuide() {
  const { t } = useLocalization();
  const copy = useCopy();
  const { overseas } = useAppConfig(({ bankInfo }) => bankInfo);
  const { username, collector } = usePayee();
  const currency = useAppSelector(({ global }) => global.defaultCurrency);
  // The setting is turned into a number first because as a string '0' would count as true. '1'
  // gives true; '0', a missing value or other text that is no number gives false.
  const namesCurrency = useAppConfig((config) => Boolean(Number(config.openSwitchCurrency)));
  const account = t('virtual_account_beneficiary_account');
  // Fields appear in this order, and the label doubles as the React key, so two fields must not
  // share one. The prefix goes before a customer's own name alone: 'AB' becomes 'TAMRIX/AB', while
  // the collector's name stays as configured. With the switch on, the account label ends in the
  // currency, as in '(SGD)'.
  const fields: [label: string, value: string | undefined][] = [
    [t('virtual_account_beneficial_name'), username ? OVERSEAS_NAME_PREFIX + username : collector],
    [t('virtual_account_beneficial_address'), overseas?.beneficiaryAddress],
    [namesCurrency ? `${account} (${currency})` : account, useAccountNumber()],
    [t('virtual_account_swift_code'), overseas?.swiftCode],
    [t('repayment_beneficiary_bank'), overseas?.beneficiaryBank],
    [t('repayment_beneficiary_bank_address'), overseas?.beneficiaryBankAddress],
  ];
  return (
    <>
      <TransferStep index={1} title={t('virtual_account_info_over_title1')} />
      <TransferStep index={2} title={t('virtual_account_info_over_title2')} />
      <TransferStep index={3} title={t('virtual_account_info_over_title3')} />
      <TransferFieldBox>
        {fields.map(([label, value]) => (
          <TransferField key={label} label={label} value={value} onCopy={copy} />
        ))}
      </TransferFieldBox>
      <TransferAlert />
      <TransferStep index={4} title={t('virtual_account_info_over_title4')} />
      <TransferNotes
        tips={[
          t('virtual_account_tips_30'),
          t('virtual_account_tips_50'),
          t('virtual_account_tips_60'),
        ]}
      />
    </>
  );
}
