import { isDeclarationChecked } from '@/engine/agreements/declaration';
import { appStore } from '@/engine/store/appStore';
import type { CardApplyState } from '@/engine/store/slices/cardApplyProcessSlice';
import { confirmHarbrookConsent } from '@/features/application-documents/offers/harbrookAgreement';
import { useLocalization, useStaysOpen, useSubmit } from '@/hooks';
import { useToast } from '@/kit';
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
 * second tap can't submit twice. What fails can be tried again from the start.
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
  const isOpen = useStaysOpen();

  const attempt = async (action: () => Promise<unknown>, otherwise: 'save_failed' | 'network') => {
    try {
      await action();
    } catch (failure) {
      events.failed(failure, otherwise);
      throw failure;
    }
  };

  const handIn = useSubmit(async (values: Values) => {
    const begun = appStore.getState().cardApply;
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
    await attempt(() => submit(application), 'network');
    events.submitted();
    if (isOpen()) onSubmitted();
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
