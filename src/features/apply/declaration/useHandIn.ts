import { useRef } from 'react';
import { isDeclarationChecked } from '@/engine/agreements/declaration';
import { appStore } from '@/engine/store/appStore';
import type { CardApplyState } from '@/engine/store/slices/cardApplyProcessSlice';
import { confirmHarbrookConsent } from '@/features/application-documents/offers/harbrookAgreement';
import { useLocalization, useRequestToast, useStaysOpen, useSubmit } from '@/hooks';
import { useToast } from '@/kit';
import { isOutcomeUnclear } from '@/services/requests/errorPolicy';
import { isHandedIn } from '../api';
import type { submissionEvents } from './submissionEvents';
import type { useConsents } from './useConsents';

type HandIn<Values> = {
  events: ReturnType<typeof submissionEvents>;
  consents: ReturnType<typeof useConsents>;
  save: (values: Values) => Promise<unknown>;
  submit: (application: CardApplyState) => Promise<unknown>;
  /** The server has the application, and the applicant is still here. */
  onSubmitted: () => void;
};

/**
 * Saves the last step, records the partner's consent and hands the application in, as one action: a
 * second tap can't submit twice. What fails can be tried again from the start; an application whose
 * submission got no answer is looked up first, since it may have arrived.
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
  const { post } = useRequestToast();
  const isOpen = useStaysOpen();
  const isInDoubt = useRef(false);

  const attempt = async (action: () => Promise<unknown>, otherwise: 'save_failed' | 'network') => {
    try {
      await action();
    } catch (failure) {
      events.failed(failure, otherwise);
      throw failure;
    }
  };

  const finish = () => {
    events.submitted();
    if (isOpen()) onSubmitted();
  };

  const handIn = useSubmit(async (values: Values) => {
    const begun = appStore.getState().cardApply;
    if (isInDoubt.current && (await isHandedIn(post, begun.channelApplyNo))) return finish();
    await attempt(() => save(values), 'save_failed');
    // Who has left may have begun another application by now. This one is still handed in.
    const application = isOpen() ? appStore.getState().cardApply : begun;
    if (showHarbrook) {
      const { channelApplyNo, isScan } = application;
      const agreement = harbrookAgreement.data;
      if (!(await confirmHarbrookConsent({ agreement, channelApplyNo, isScan }))) {
        toast.show({ title: t('common_failed_try_again') });
        return;
      }
    }
    try {
      await attempt(() => submit(application), 'network');
    } catch (failure) {
      isInDoubt.current = isOutcomeUnclear(failure);
      throw failure;
    }
    finish();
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
