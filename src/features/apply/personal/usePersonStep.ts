import { useRef } from 'react';
import { prepareKestraAgreements } from '@/engine/agreements/kestraAgreements';
import {
  buildKestraApplyFields,
  type FlatProduct,
} from '@/engine/configuration/applicationChannel';
import { appStore } from '@/engine/store/appStore';
import type { ApplicationRecord } from '@/engine/store/records/applicationRecords';
import type { CardApplyState } from '@/engine/store/slices/cardApplyProcessSlice';
import { useIsLoggedIn } from '@/engine/user/useIsLoggedIn';
import { useStepDraft } from '@/features/application-documents/offers/useStepDraft';
import { useRequestToast, useStaysOpen } from '@/hooks';
import { trackFormStepNext } from '@/tracking/trackFormStep';
import { sendApplyOtp } from '../api';
import {
  type ApplicationFlow,
  programmeFields,
  referralFields,
  staffFields,
} from '../flow/applicationFlows';
import type { StepProps } from '../flow/applicationSteps';
import { keepApplicationNumber } from '../flow/keepApplicationNumber';
import { useConfirmedSave } from '../flow/useConfirmedSave';
import { useRefusedCards } from '../flow/useRefusedCards';
import { useSaveApplication } from '../flow/useSaveApplication';
import { type MobileValues, mobileText } from './mobileNumber';

/** The refusals that make the code that was typed worthless. */
const RESTART_CODES = ['12060330', '12060070', '12060050'];

type PersonStep = Pick<StepProps, 'queryInfo' | 'saveOkFun'> & {
  flow: ApplicationFlow;
  /** The form as it stands. */
  getValues: () => MobileValues & ApplicationRecord;
  /** What this step knows of the applicant, besides the phone number. */
  personFields: (application: CardApplyState) => ApplicationRecord;
  /** Runs the action if the form is valid, else shows what is wrong. */
  ifValid: (action: () => void) => void;
};

/**
 * Saves who the applicant is. This opens the application: the server gives its number, or refuses
 * some of the chosen cards.
 */
export function usePersonStep({
  flow,
  queryInfo,
  saveOkFun,
  getValues,
  personFields,
  ifValid,
}: PersonStep) {
  const { post } = useRequestToast();
  const isLoggedIn = useIsLoggedIn();
  const isOpen = useStaysOpen();
  const { saveFun, setCardDraftDataFun } = useSaveApplication(flow);
  const cards = useRef<FlatProduct[]>(undefined);
  const markSaved = useStepDraft(setCardDraftDataFun, () => draftOfForm(getValues()));

  const saving = useConfirmedSave({
    getMobile: () => mobileText(getValues()),
    needsCode: (mobile) => !isLoggedIn || mobile !== queryInfo.phoneNumberDecode,
    sendCode: (mobile) => sendApplyOtp(post, mobile),
    restartCodes: RESTART_CODES,
    save: async (code) => {
      trackFormStepNext('personal_info', flow.method);
      const petraneAgreement = await prepareKestraAgreements(appStore.getState().cardApply);
      const application = appStore.getState().cardApply;
      const fields = {
        ...personFields(application),
        mobile: mobileText(getValues()),
        ...staffFields(application),
        ...programmeFields(application),
        ...referralFields(application),
        cardIssuer: 'G',
        ...buildKestraApplyFields({ ...application, petraneAgreement }),
      };
      setCardDraftDataFun(fields);
      return saveFun({ ...fields, ...code, stepNo: 1 }, cards.current);
    },
    onSaved: (saved) => {
      // Who has left may be applying for another card by now, whose number this isn't.
      if (!isOpen()) return;
      if (saved.verdicts.length > 0) {
        refusedCards.showVerdicts(saved.verdicts);
        return;
      }
      keepApplicationNumber(saved);
      markSaved();
      saveOkFun();
    },
  });
  const refusedCards = useRefusedCards((accepted) => {
    cards.current = accepted;
    ifValid(saving.submitAgain);
  });

  return {
    isBusy: saving.isBusy,
    next: () => ifValid(saving.submit),
    codePanel: saving.panelProps,
    refusedSheet: refusedCards.sheetProps,
  };
}

function draftOfForm({ mobileAreaCode, mobile, ...values }: MobileValues & ApplicationRecord) {
  return { ...values, mobile: mobileAreaCode && mobile ? `${mobileAreaCode} ${mobile}` : mobile };
}
