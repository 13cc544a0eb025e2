import { useLocalization } from '@/hooks';
import { useToast } from '@/kit';
import type { SubmitOutcome } from '../../controller/controllerTypes';
import { getThreeDSController } from '../../offers/getThreeDSController';
import { submitFailureText } from './approvalRules';

export type Answer = (
  ...decision: Parameters<ReturnType<typeof getThreeDSController>['submit']>
) => Promise<SubmitOutcome>;

const FAILURE_TOAST = 'threeds_answer_failed';

/** Gives the function that answers the payment in hand and tells the user when that came to nothing. */
export function useAnswer(): Answer {
  const toast = useToast();
  const { t } = useLocalization();

  return async (method, proof) => {
    // What is told of the last attempt would belie the result of this one.
    toast.close(FAILURE_TOAST);
    const outcome = await getThreeDSController().submit(method, proof);
    const text = submitFailureText(outcome);
    if (text) toast.show({ title: t(text), id: FAILURE_TOAST });
    return outcome;
  };
}
