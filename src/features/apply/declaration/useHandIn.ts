import { useRoute } from '@react-navigation/native';
import { CanceledError, isCancel } from 'axios';
import { isDeclarationChecked } from '@/engine/agreements/declaration';
import { isScreenOpen, routePush } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { CardApplyState } from '@/engine/store/slices/cardApplyProcessSlice';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { confirmHarbrookConsent } from '@/features/application-documents/offers/harbrookAgreement';
import { useLocalization, useOutcome, useSoleSubmit } from '@/hooks';
import { useToast } from '@/kit';
import { printOf } from '@/services/requests/doubts';
import type { SavedStep } from '../api';
import { useHasGoneBack } from '../flow/useHasGoneBack';
import { countSaves } from '../flow/useSaveInTurn';
import {
  endApplicationDoubt,
  findArrived,
  hasArrived,
  isApplicationInDoubt,
  submitKept,
} from './applicationsInDoubt';
import type { submissionEvents } from './submissionEvents';
import type { useConsents } from './useConsents';

type HandIn<Values> = {
  events: ReturnType<typeof submissionEvents>;
  consents: ReturnType<typeof useConsents>;
  save: (values: Values) => Promise<SavedStep>;
  submit: (application: CardApplyState) => Promise<unknown>;
  /** The server has the application, and the applicant is still here. */
  onSubmitted: (application: CardApplyState) => void;
};

/** What each application was submitted with, by its number. */
const submitted = new Map<string, string | undefined>();

/** Whether no other application has been begun since. */
const isPresent = ({ journey }: CardApplyState) =>
  appStore.getState().cardApply.journey === journey;

/** Tells what the applicant has entered by now from what they had before. */
const printEntries = (values: object) => printOf([countSaves(), values]);

/**
 * Saves the last step, records the partner's consent and hands the application in, as one action: a
 * second tap can't submit twice. What fails can be tried again from the start. Who goes back a step has
 * something to correct: then nothing is submitted, unless it has been already. An application whose
 * submission got no answer may have arrived, so it is looked up: at once, and before another one for
 * the same card is submitted.
 */
export function useHandIn<Values extends object>({
  events,
  consents: { showHarbrook, showMarlowFlag, harbrookAgreement },
  save,
  submit,
  onSubmitted,
}: HandIn<Values>) {
  const { t } = useLocalization();
  const toast = useToast();
  const { settle } = useOutcome();
  const { key: routeKey } = useRoute();
  // The applicant may have gone back to another step of the form, which ends all the same. Another
  // application that was begun above the form has taken its place.
  const isFormOpen = (application: CardApplyState) =>
    isScreenOpen(routeKey) && isPresent(application);
  const hasGoneBack = useHasGoneBack();
  const number = useAppSelector(({ cardApply }) => cardApply.channelApplyNo);

  const attempt = async <Answer>(
    application: CardApplyState,
    action: () => Promise<Answer>,
    otherwise: 'save_failed' | 'network',
  ): Promise<Answer> => {
    try {
      return await action();
    } catch (failure) {
      if (!isCancel(failure)) events.failed(application, failure, otherwise);
      throw failure;
    }
  };

  const confirmConsent = async ({ channelApplyNo, isScan }: CardApplyState) =>
    !showHarbrook ||
    confirmHarbrookConsent({ agreement: harbrookAgreement.data, channelApplyNo, isScan });

  const finish = (application: CardApplyState, values: Values) => {
    events.submitted(application);
    // Who has left hasn't heard of it.
    if (!isFormOpen(application)) return;
    // What was corrected since came too late.
    if (submitted.get(application.channelApplyNo) !== printEntries(values)) {
      toast.show({ title: t('common_earlier_attempt_done') });
    }
    endApplicationDoubt(application);
    onSubmitted(application);
  };

  /** The applicant decides whether there shall be another one. */
  const showArrived = (application: CardApplyState, channelApplyNo: string) => {
    if (!isFormOpen(application)) return;
    endApplicationDoubt({ ...application, channelApplyNo });
    toast.show({ title: t('apply_submitted_before') });
    routePush('ApplicationStatus');
  };

  const tellUnclear = (application: CardApplyState): never => {
    const isThisOne = isApplicationInDoubt(application);
    toast.show({ title: t(isThisOne ? 'common_outcome_unclear' : 'apply_last_outcome_unclear') });
    // Nothing more is to be said of it.
    throw new CanceledError('An earlier application may have arrived');
  };

  const handIn = useSoleSubmit(`application ${number}`, async (values: Values) => {
    const begun = appStore.getState().cardApply;
    const arrived = await findArrived(begun).catch(() => tellUnclear(begun));
    if (arrived === begun.channelApplyNo) return finish(begun, values);
    if (arrived) return showArrived(begun, arrived);
    // The save would go to the application that was begun meanwhile, and hand that one in.
    if (!isPresent(begun)) return;

    const saved = await attempt(begun, () => save(values), 'save_failed');
    // Who has left may have begun another application by now. This one is still handed in.
    const application = {
      ...begun,
      channelApplyNo: saved.channelApplyNo || begun.channelApplyNo,
    };
    if (hasGoneBack()) return;
    const isConfirmed = await confirmConsent(application);
    if (hasGoneBack()) return;
    if (!isConfirmed) {
      toast.show({ title: t('common_failed_try_again') });
      return;
    }
    const submission = {
      send: () => submitKept(application, () => submit(application)),
      isMade: () => hasArrived(application),
    };
    submitted.set(application.channelApplyNo, printEntries(values));
    await attempt(application, () => settle(submission), 'network');
    finish(application, values);
  });

  const isChecked = (values: Values) => isDeclarationChecked(values, showMarlowFlag);
  return {
    isBusy: handIn.isBusy,
    handIn: (values: Values) => {
      events.clicked(isChecked(values));
      return handIn.submit(values);
    },
    refuse: (values: Values) => {
      events.clicked(isChecked(values));
      events.invalid(isChecked(values));
    },
  };
}
