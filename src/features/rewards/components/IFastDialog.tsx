/*
 * Shows the names and number of a partner account for amending, and sends them. The dialog holds
 * what was typed and lays it over the account row from the store, so a row that arrives late fills
 * only the fields nobody has touched. The form inside keeps no text of its own: it reports each
 * change upwards and gets the merged account back. Confirming sends the account in capitals, then
 * the dialog closes, shows a toast and has the change rules loaded again.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import type { LoyaltyAccountRow } from '@/engine/store/records/rewardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization, useRequestToast, useSubmit } from '@/hooks';
import {
  AlertDialog,
  AlertDialogCloseButton,
  ErrorText,
  Input,
  KeyboardAvoidingView,
  MainButton,
  ScrollView,
  Text,
  useToast,
} from '@/kit';
import { closeKeyboardBeside } from '@/platform/keyboardClosing';
import { postQuietly } from '@/services/requests/postQuietly';
import { type OutsideAccount, updateOutsideAccount } from '../api';
import { partnerOf } from '../partnerOf';
import { findMilesRow, refreshChangeRules } from '../rewardData';
import { useCardRewards } from '../useCardRewards';

const MOST_NAME_CHARACTERS = 64;
const MOST_NUMBER_CHARACTERS = 32;

/**
 * The keys are the names that partnerOf gives, so a new partner needs an entry here. Both patterns
 * accept an empty text, so clearing the field breaks no rule.
 */
const accountRules = {
  KrisFlyer: { pattern: /^[0-9]*$/, error: 'rule_alphabets_numbers2', keyboard: 'number-pad' },
  iFast: { pattern: /^[a-zA-Z0-9]*$/, error: 'rule_alphabets_numbers', keyboard: 'default' },
} as const;

type IFastDialogProps = {
  isAmendModel: boolean;
  closeDialog: () => void;
  /** Amends the miles' account, whatever the card earns now. */
  isMILES?: boolean;
};

/** Amends the account at a partner that a reward is paid into. */
export function IFastDialog({ isAmendModel, closeDialog, isMILES = false }: IFastDialogProps) {
  const { t } = useLocalization();
  const toast = useToast();
  const { card, programme: present } = useCardRewards();
  const programme = isMILES ? 'MILES' : present;
  const name = partnerOf(programme);
  // For miles the row is found by its programme; otherwise it is the first one whose status is
  // '1'. It is undefined while there are no rows, and the fields then start empty.
  const row = useAppSelector(({ user: { accountInformationList: rows } }) =>
    isMILES ? findMilesRow(rows) : rows?.find(({ projectStatus }) => projectStatus === '1'),
  );

  // The rows may arrive, or change, while somebody types: that fills only the other fields.
  const [form, setForm] = useState<AccountEntry>({ typed: {}, hasBrokenRule: false });
  const [wasOpen, setWasOpen] = useState(isAmendModel);
  // Runs during the render in which the dialog opens or closes, so the old entry is never drawn in
  // a newly opened one. Setting wasOpen first makes the condition false in the next pass, without
  // which the renders would not end.
  if (wasOpen !== isAmendModel) {
    setWasOpen(isAmendModel);
    setForm({ typed: withoutKnown(form.typed, row), hasBrokenRule: false });
  }

  const finish = () => {
    // The account has been updated by now, so the dialog doesn't wait for the rules to load, and a
    // failure of that load stays silent.
    closeDialog();
    toast.show({ title: t('Redemption_update_account', { name }) });
    if (card) refreshChangeRules(postQuietly, card).catch(() => {});
  };

  return (
    <AlertDialog isOpen={isAmendModel} onClose={closeDialog}>
      <KeyboardAvoidingView behavior="padding" style={styles.place}>
        <Pressable accessible={false} onPress={closeKeyboardBeside} style={styles.card}>
          <AlertDialogCloseButton />
          <AccountForm
            account={{ ...accountOf(row), ...form.typed }}
            hasBrokenRule={form.hasBrokenRule}
            programme={programme}
            onChange={(change, breaksRule = false) =>
              setForm((known) => ({
                typed: { ...known.typed, ...change },
                hasBrokenRule: known.hasBrokenRule || breaksRule,
              }))
            }
            onDone={finish}
          />
        </Pressable>
      </KeyboardAvoidingView>
    </AlertDialog>
  );
}

/** What the customer has typed since the dialog opened. */
type AccountEntry = { typed: Partial<OutsideAccount>; hasBrokenRule: boolean };

/**
 * Missing parts become empty strings, which the inputs can show and isComplete counts as missing.
 */
const accountOf = (row: LoyaltyAccountRow | undefined): OutsideAccount => ({
  family: row?.family?.toUpperCase() ?? '',
  given: row?.given?.toUpperCase() ?? '',
  accountNumber: row?.accountNumber?.toUpperCase() ?? '',
});

/** Each opening begins with the account as it is. What isn't known of it needn't be typed again. */
function withoutKnown(
  { family, given, accountNumber }: Partial<OutsideAccount>,
  row: LoyaltyAccountRow | undefined,
): Partial<OutsideAccount> {
  // With a row that has family "AB" but no given name, a typed family "C" and given "D" leave only
  // the given "D": the family is shown from the row again. Without a row, whatever was typed
  // stays.
  return {
    ...(!row?.family && family && { family }),
    ...(!row?.given && given && { given }),
    ...(!row?.accountNumber && accountNumber && { accountNumber }),
  };
}

/** No earlier than they are sent: a keyboard types the name again that is changed under it. */
const inCapitals = ({ family, given, ...rest }: OutsideAccount): OutsideAccount => ({
  ...rest,
  family: family.toUpperCase(),
  given: given.toUpperCase(),
});

/**
 * An empty string counts as missing, but a single space does not.
 */
const isComplete = ({ family, given, accountNumber }: OutsideAccount) =>
  Boolean(family && given && accountNumber);

type AccountFormProps = {
  account: OutsideAccount;
  hasBrokenRule: boolean;
  programme: string | undefined;
  /**
   * The name fields leave breaksRule out, which the dialog takes as false; only the number field
   * passes the outcome of a pattern.
   */
  onChange: (change: Partial<OutsideAccount>, breaksRule?: boolean) => void;
  onDone: () => void;
};

function AccountForm({ account, hasBrokenRule, programme, onChange, onDone }: AccountFormProps) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { card, statistics } = useCardRewards();
  const name = partnerOf(programme);
  const rule = accountRules[name];
  const { family, given, accountNumber } = account;

  const { isBusy, submit } = useSubmit(async () => {
    // The button is disabled only for an incomplete account, so a missing card or programme is
    // caught here, and the press then does nothing.
    if (!card || !programme || !isComplete(account)) return;
    // The programme is the one the dialog was opened for, which can be miles while the card earns
    // something else; the customer id comes from the card's statistics either way.
    const member = {
      loyaltyProjectId: programme,
      loyaltyCustomerId: statistics?.loyaltyCustomerId,
    };
    await updateOutsideAccount(post, inCapitals(account), member, card);
    // Reached only when the update has succeeded. If it rejects, onDone isn't called, and the
    // typed text is kept for another try.
    onDone();
  });

  // Drops what is typed while a request runs, so the fields go on showing the account that was
  // sent.
  const change: typeof onChange = (changes, breaksRule) => {
    if (!isBusy) onChange(changes, breaksRule);
  };

  // Shared by the two name fields, so that both get the same keyboard and length.
  const nameField = {
    clearable: true,
    keyboardType: 'ascii-capable',
    autoCapitalize: 'characters',
    smallPlaceholder: true,
    maxLength: MOST_NAME_CHARACTERS,
  } as const;

  return (
    <>
      <Text variant="heading-xs" textAlign="center" style={styles.title}>
        {t('Redemption_miles_edit_Account_information', { name })}
      </Text>
      <ScrollView bounces={false} style={styles.fields} contentContainerStyle={styles.fieldList}>
        <View style={styles.field}>
          <Text variant="body-md">{t('Redemption_miles_Family_name')}</Text>
          <Input
            {...nameField}
            value={family}
            placeholder={t('Redemption_miles_Family_name_placeholder')}
            onChangeText={(text) => {
              // A text that is too long is dropped whole, not cut: at 65 characters the field
              // keeps the value it had before.
              if (text.length > MOST_NAME_CHARACTERS) return;
              change({ family: text });
            }}
          />
        </View>
        <View style={styles.field}>
          <Text variant="body-md">{t('Redemption_miles_name')}</Text>
          <Input
            {...nameField}
            value={given}
            placeholder={t('Redemption_miles_name_placeholder')}
            onChangeText={(text) => change({ given: text })}
          />
        </View>
        <View style={styles.field}>
          <Text variant="body-md">{t('Redemption_miles_account', { name })}</Text>
          <Input
            clearable
            value={accountNumber}
            placeholder={t('Redemption_miles_account_placeholder', { name })}
            smallPlaceholder
            keyboardType={rule.keyboard}
            maxLength={MOST_NUMBER_CHARACTERS}
            error={hasBrokenRule}
            onChangeText={(text) => change({ accountNumber: text }, !rule.pattern.test(text))}
          />
        </View>
      </ScrollView>
      <ErrorText>{hasBrokenRule && t(rule.error)}</ErrorText>
      <MainButton disabled={!isComplete(account)} loading={isBusy} onPress={submit}>
        {t('common_confirm')}
      </MainButton>
    </>
  );
}

/**
 * With box-none the full-size place takes no touches itself, so a tap beside the card reaches what
 * lies behind it. A flexGrow of 0 keeps the list of fields no higher than its content, so the card
 * doesn't stretch when there is room to spare.
 */
const styles = StyleSheet.create({
  // As high as the window, so that it knows how much of it the keyboard takes.
  place: {
    flex: 1,
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  // On a small phone the keyboard leaves less than all of it needs: then its fields scroll.
  card: {
    flexShrink: 1,
    width: '88%',
    maxWidth: 380,
    marginVertical: 24,
    gap: 16,
    padding: 20,
    borderRadius: 12,
    backgroundColor: colors.background.white,
  },
  title: { marginHorizontal: 24 },
  fields: { flexGrow: 0 },
  fieldList: { gap: 16 },
  field: { gap: 8 },
});
