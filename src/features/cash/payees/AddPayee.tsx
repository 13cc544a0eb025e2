/*
 * Collects a new payee's account, warns of scams and then sends it. Pressing the button checks the
 * form and the bank and opens the warning; only going on from there checks the form again and
 * submits. The bank is kept in state beside the form, since it is picked as a whole entry from a
 * sheet, so its absence is checked by hand. Once the payee is settled, a message is shown, the
 * payee list is refreshed and the screen is left.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import type { BankListEntry } from '@/engine/dictionary/dictionaryEntries';
import { leaveScreen } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { useAppSelector } from '@/engine/store/useAppSelector';
import {
  areEntriesHeld,
  FormInput,
  FormPhoneSearchInput,
  FormSelect,
  useAppForm,
  useWatchAppForm,
} from '@/forms/form';
import { FormField } from '@/forms/form/FormField';
import { FormPage } from '@/forms/form/FormPage';
import { ResultBadge } from '@/forms/results/ResultBadge';
import {
  useLocalization,
  useOutcome,
  useRefreshOperations,
  useRequestToast,
  useSubmit,
} from '@/hooks';
import {
  Dialog,
  Dropdown,
  FormCard,
  FormCardBody,
  FormCardHeader,
  MainButton,
  Text,
  useDisclose,
  useToast,
} from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { addPayee } from '../api';
import { BankSelectSheet } from './BankSelectSheet';
import { isBusiness, type NewPayeeValues, newPayeeOf, newPayeeResolver } from './newPayeeRules';

/**
 * Holds values for both types of payee, though the form shows the fields of one type at a time:
 * uen and email, or the phone number.
 */
const NOTHING_TYPED: NewPayeeValues = {
  payeeType: '1',
  bankAccount: '',
  accountName: '',
  areaCode: '+65',
  mobile: '',
  uen: '',
  email: '',
};

/** Adds a bank account to which money can be sent once it has cooled off. */
export function AddPayee({ route }: RouteScreenProps<'AddPayee'>) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { refreshData } = useRefreshOperations();
  const toast = useToast();
  const { settle } = useOutcome();
  const warning = useDisclose();
  const [bank, setBank] = useState<BankListEntry>();
  // Set when the customer confirms without a bank and cleared by choosing one, so the error
  // doesn't show before the first attempt.
  const [isBankMissing, setBankMissing] = useState(false);
  const { control, handleSubmit } = useAppForm<NewPayeeValues>({
    defaultValues: NOTHING_TYPED,
    resolver: newPayeeResolver(t),
  });
  // Watched, because the fields drawn below depend on it.
  const payeeType = useWatchAppForm({ control, name: 'payeeType' });

  const { isBusy, submit } = useSubmit(async (values: NewPayeeValues) => {
    // The warning opens only with a bank chosen, so this mainly narrows the type for newPayeeOf.
    if (!bank) return;
    const payee = newPayeeOf(values, bank);
    // The message, the refresh and the leaving come after this await, so they don't happen if it
    // throws.
    await settle({
      send: () => addPayee(post, payee),
      entries: payee,
      // Tells whether the payee exists by now. The list must be refreshed before it is searched,
      // or a payee just added would not be in it.
      isMade: async () => {
        await refreshData('payeeList');
        // Read from the store and not from a hook: a value taken at render would still be the list
        // from before the refresh. Both the account number and the bank code must match, as the
        // same number at another bank is another payee.
        return appStore
          .getState()
          .payee.payeeList.some(
            ({ bankAccount, bankCode }) =>
              bankAccount === payee.bankAccount && bankCode === payee.bankCode,
          );
      },
    });
    toast.show({ title: t('common_succeed') });
    // Not awaited, and its failure is dropped: the payee is added already, so a stale list must
    // not keep the customer here or look like a failed submission.
    refreshData('payeeList').catch(() => {});
    leaveScreen(route.key);
  });

  const confirm = () => {
    // Done before the fields are checked, so that one press shows a missing bank together with the
    // errors of the fields.
    setBankMissing(!bank);
    // handleSubmit returns a function, which is called at once. Nothing is sent here: valid fields
    // only lead to the warning.
    return handleSubmit(() => {
      if (bank) warning.onOpen();
    })();
  };

  return (
    <FormPage>
      <FormCard>
        <FormCardHeader>{t('bank_of_account')}</FormCardHeader>
        <FormCardBody>
          <FormSelect
            control={control}
            name="payeeType"
            label={t('bank_recipient_type')}
            placeholder={t('bank_recipient_placeholder')}
            options={[
              { value: '1', label: t('bank_recipient_type1') },
              { value: '2', label: t('bank_recipient_type2') },
            ]}
          />
          <BankField
            control={control}
            bank={bank}
            isMissing={isBankMissing}
            onChoose={(chosen) => {
              setBank(chosen);
              // Cleared here, or the error would stay beside a chosen bank until the next press of
              // the button.
              setBankMissing(false);
            }}
          />
          <FormInput
            control={control}
            name="bankAccount"
            label={t('bank_account_no')}
            placeholder={t('bank_account_no_placeholder')}
            keyboardType="number-pad"
            maxLength={20}
          />
          <FormInput
            control={control}
            name="accountName"
            label={t('bank_account_name')}
            placeholder={t('bank_account_name_placeholder')}
            maxLength={66}
          />
          {isBusiness(payeeType) ? (
            <>
              <FormInput
                control={control}
                name="uen"
                label={t('bank_uen')}
                autoCapitalize="characters"
                maxLength={10}
              />
              <FormInput
                control={control}
                name="email"
                label={t('bank_company_email')}
                placeholder={t('bank_company_email_placeholder')}
                autoCapitalize="characters"
                keyboardType="email-address"
                maxLength={40}
              />
            </>
          ) : (
            <FormPhoneSearchInput
              control={control}
              name="mobile"
              areaCodeName="areaCode"
              label={t('bank_phone')}
              placeholder={t('bank_phone_placeholder')}
            />
          )}
        </FormCardBody>
      </FormCard>
      <MainButton loading={isBusy} onPress={confirm}>
        {t('common_confirm')}
      </MainButton>
      <ScamWarning
        isOpen={warning.isOpen}
        onClose={warning.onClose}
        onProceed={() => {
          // The warning closes first, so the button's loading state is in view while the request
          // runs. The form's values are read anew for the submission and not kept from the first
          // check.
          warning.onClose();
          void handleSubmit(submit)();
        }}
      />
    </FormPage>
  );
}

/**
 * The bank is no field of the form, so control serves only to ask whether the entries are held.
 */
type BankFieldProps = {
  /** That of the form around. */
  control: object;
  /**
   * Undefined until one is chosen. The name and the BIC code both come from this entry, so they
   * can't disagree.
   */
  bank: BankListEntry | undefined;
  isMissing: boolean;
  onChoose: (bank: BankListEntry) => void;
};

/** The bank is chosen from a list, which knows its code too. */
function BankField({ control, bank, isMissing, onChoose }: BankFieldProps) {
  const { t } = useLocalization();
  const sheet = useDisclose();
  return (
    <>
      <FormField label={t('bank_name')} errorText={isMissing ? t('remitto__sel_bank') : undefined}>
        <Dropdown
          value={bank?.bankName}
          placeholder={t('bank_name_placeholder')}
          error={isMissing}
          open={sheet.isOpen}
          onPress={() => {
            // While the form's entries are held, a tap opens nothing, so the bank can't change
            // then.
            if (!areEntriesHeld(control)) sheet.onOpen();
          }}
        />
      </FormField>
      <FormField label={t('bank_bic_code')}>
        <View style={styles.code}>
          <Text variant="body-md" color={bank ? 'text-default' : 'text-ter'} numberOfLines={1}>
            {bank?.swiftCode || t('bank_bic_code_placeholder')}
          </Text>
        </View>
      </FormField>
      <BankSelectSheet
        isOpen={sheet.isOpen}
        onClose={sheet.onClose}
        value={bank && String(bank.id)}
        onSelect={onChoose}
      />
    </>
  );
}

/**
 * A line can't break at this character, unlike at a plain space.
 */
const NO_BREAK_SPACE = '\u00a0';

type ScamWarningProps = { isOpen: boolean; onClose: () => void; onProceed: () => void };

/**
 * Closing the dialog and pressing its secondary button do the same: both return to the form
 * without sending. Only the primary button goes on.
 */
function ScamWarning({ isOpen, onClose, onProceed }: ScamWarningProps) {
  const { t } = useLocalization();
  const { mobile } = useAppSelector(({ user }) => user.contactInfo);
  // The number stays in one line.
  const hotline = mobile.replaceAll(' ', NO_BREAK_SPACE);
  // The body is one translated text with blank lines between its paragraphs. Splitting there gives
  // the dialog a list, so a text with one blank line becomes two paragraphs.
  return (
    <Dialog
      isOpen={isOpen}
      onClose={onClose}
      illustration={<ResultBadge status="warning" size={80} />}
      title={t('payee_tip_title')}
      body={t('payee_tip_content', { hotline }).split('\n\n')}
      secondary={{ label: t('common_channel'), onPress: onClose }}
      primary={{ label: t('common_proceed'), onPress: onProceed }}
    />
  );
}

const styles = StyleSheet.create({
  code: {
    height: 48,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: radius.xs,
    backgroundColor: colors.background.formStrong,
  },
});
