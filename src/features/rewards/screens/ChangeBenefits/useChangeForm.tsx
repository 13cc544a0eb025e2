/*
 * Runs the choice of a reward programme from selection to the request that changes it. The account
 * rows in the store give the pending and current programmes, whose accounts are written into the
 * form, and the selection decides which validation rules apply. Submitting goes through
 * handleSubmit to confirm, which either explains why nothing can be changed or asks a question;
 * agreeing to it sends the change. Afterwards the stored rules are replaced or fetched again, and
 * the new rows fill in the form once more.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { appStore } from '@/engine/store/appStore';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { areEntriesHeld, holdEntries, useAppForm } from '@/forms/form';
import { useLoadingToast, useLocalization, useOutcome, useRequestToast, useSubmit } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { Text, useDialog, useToast } from '@/kit';
import { postQuietly } from '@/services/requests/postQuietly';
import { changeProgramme } from '../../api';
import { refreshChangeRules, storeChangeRules } from '../../rewardData';
import { useCardRewards } from '../../useCardRewards';
import {
  accountOf,
  type BenefitValues,
  benefitRules,
  emptyBenefitForm,
  formValuesOf,
} from './benefitForm';
import { benefitLooks } from './benefitLooks';
import { asBenefit, type Benefit, changeSituation, mediumDate } from './changeSituation';

/** Errors of the programme before would stand under the fields of the new one. */
const CLEAR_ERRORS_MS = 100;

/** The choice of a programme with its account, up to the change itself. */
export function useChangeForm(card: CreditCardRecord) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const toast = useToast();
  const showLoading = useLoadingToast();
  const { showDialog } = useDialog();
  const { post } = useRequestToast();
  const { settle } = useOutcome();
  const { programme } = useCardRewards();
  const rules = useAppSelector(({ user }) => user.benefitsChangeInformation);
  const rows = useAppSelector(({ user }) => user.accountInformationList);
  const situation = changeSituation(rules, rows);
  const { pending, current } = situation;
  // The initial value is worked out on the first render alone; rows that arrive later fill in
  // fields but don't move the selection.
  const [selected, setSelected] = useState(() => asBenefit(current?.loyaltyProjectId));
  const form = useAppForm<BenefitValues>({
    defaultValues: emptyBenefitForm,
    // What the programme in effect shows can't be typed.
    resolver: benefitRules(selected === programme ? undefined : selected, t),
  });

  const write = (values: Partial<BenefitValues>) => {
    for (const [name, value] of Object.entries(values)) {
      form.setValue(name as keyof BenefitValues, value);
    }
  };
  // Being an effect event, this reads the latest rows without making them dependencies. The
  // current row is written last, so it wins where both rows are of the same programme. Accounts
  // already on file count as accepted, hence true.
  const fillIn = useEffectEvent(() => {
    for (const row of [pending, current]) {
      if (row) write(formValuesOf(asBenefit(row.loyaltyProjectId), row, true));
    }
  });
  // Compared as text, so a refresh that brings equal rows in new objects doesn't overwrite what is
  // being typed.
  const knownAccounts = JSON.stringify([pending, current]);
  // The account of the programme in effect can't be typed, so it has to be there each time it shows.
  // biome-ignore lint/correctness/useExhaustiveDependencies: they say when, not what.
  useEffect(() => fillIn(), [knownAccounts, selected]);

  const clearing = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Stops a waiting timer when the screen goes away.
  useEffect(() => () => clearTimeout(clearing.current), []);

  function select(benefit: Benefit): void {
    // While entries are held for a request, a tap is ignored, so the selection can't drift from
    // what is being sent.
    if (areEntriesHeld(form.control)) return;
    // A form that was hidden starts empty. That of the pending programme shows all the time.
    if (benefit !== selected && benefit !== pending?.loyaltyProjectId) {
      // Choosing the current programme again empties its fields too, but the effect on selected
      // then puts its account back.
      write(formValuesOf(benefit, {}, false));
    }
    setSelected(benefit);
    // Quick taps restart the wait, so errors are cleared once, 100 ms after the last of them.
    clearTimeout(clearing.current);
    clearing.current = setTimeout(() => form.clearErrors(), CLEAR_ERRORS_MS);
  }

  // A failed refresh is swallowed: the change itself has gone through by then and shouldn't be
  // reported as failed.
  const refreshRules = () => refreshChangeRules(postQuietly, card).catch(() => {});

  const { isBusy, submit: change } = useSubmit(async (benefit: Benefit, values: BenefitValues) => {
    const account = accountOf(benefit, values);
    const changed = await showLoading(() =>
      settle({
        send: () => changeProgramme(post, card, benefit, account),
        entries: { benefit, account },
        // The store is read directly after the refresh, since the rows held by this render date
        // from before it. The change counts as made once the pending row carries the requested
        // programme.
        isMade: async () => {
          await refreshChangeRules(postQuietly, card);
          const { benefitsChangeInformation, accountInformationList } = appStore.getState().user;
          const present = changeSituation(benefitsChangeInformation, accountInformationList);
          return present.pending?.loyaltyProjectId === benefit;
        },
      }),
    );
    // Reached only if the sending above didn't throw.
    toast.show({ title: t('benefits_form_change_toast') });
    // The answer is stored as it is when it lists at least one activity and allows no further
    // change. Otherwise, or without an answer, the rules are fetched again.
    if (changed && changed.activityList.length > 0 && !changed.projectModifiableFlag) {
      // The new programmes fill it in again.
      form.reset();
      storeChangeRules(changed, card);
    } else {
      await refreshRules();
    }
  });

  function confirm(values: BenefitValues): void {
    // A pending change comes first: whatever is selected, the user just learns its start date.
    if (pending) {
      const date = mediumDate(pending.startDate, language);
      toast.show({ title: t('benefits_form_process_change_toast', { date }) });
      return;
    }
    // The programme in effect has no resolver, so it gets here even with empty fields and has to
    // be turned away.
    if (!selected || selected === programme) {
      toast.show({ title: t('benefits_form_choose_toast') });
      return;
    }
    showDialog({
      // A plain text would be cut before it names the reward.
      title: (
        <Text variant="heading-xs" textAlign="center" style={styles.question}>
          {t('benefits_form_change_dialog_title', { benefit: t(benefitLooks[selected].title) })}
        </Text>
      ),
      content: t('benefits_form_change_dialog_desc', {
        date: mediumDate(rules?.nextPeriodStartDate, language),
      }),
      // Both selected and values are those from when the question was put, so what is sent matches
      // what the dialog names.
      onOk: () => void holdEntries(form.control, () => change(selected, values)),
    });
  }

  return {
    control: form.control,
    situation,
    selected,
    select,
    isBusy,
    proceed: () => void form.handleSubmit(confirm)(),
  };
}

const styles = StyleSheet.create({
  question: { marginBottom: 8 },
});
