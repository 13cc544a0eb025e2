import { useRoute } from '@react-navigation/native';
import { prepareKestraAgreements } from '@/engine/agreements/kestraAgreements';
import { buildKestraApplyFields } from '@/engine/configuration/applicationChannel';
import { isScreenOpen } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { AppliedProduct } from '@/engine/store/records/applicationRecords';
import { useRequestToast } from '@/hooks';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import type { RequestBody } from '@/services/requests/post';
import { programmeFields } from '../flow/applicationFlows';
import { keepApplicationNumber } from '../flow/keepApplicationNumber';
import { useSaveInTurn } from '../flow/useSaveInTurn';
import { saveExistingApplication } from './api';

type Contact = {
  /** What the applicant changes for this application. */
  contact?: RequestBody;
  code?: { otp: string; otpPrefix: string };
  /** The cards that the applicant goes on with, having seen that others are refused. */
  cards?: readonly Partial<AppliedProduct>[];
};

/**
 * Saves the first step, in which customers confirm what the issuer knows of them, or change it. Whatever
 * follows belongs to the application that this opens.
 */
export function useSaveContact() {
  const { post } = useRequestToast();
  const { key: routeKey } = useRoute();
  return useSaveInTurn(async ({ contact, code, cards }: Contact) => {
    const petraneAgreement = await prepareKestraAgreements(appStore.getState().cardApply);
    const application = appStore.getState().cardApply;
    const saving = saveExistingApplication(post, {
      ...application.passthrough,
      ...contact,
      stepNo: 1,
      ...code,
      channelApplyNo: application.channelApplyNo,
      cardAndProductList: cards ?? application.appliedRovuvFlat,
      ...programmeFields(application),
      ...buildKestraApplyFields({ ...application, petraneAgreement }),
    });
    const saved = await forSameCustomer(saving);
    // Who has decided on the cards isn't asked again: the application that is open by then goes on.
    const verdicts = cards && saved.channelApplyNo ? [] : saved.verdicts;
    // Who has left may be applying for another card by now, whose number this isn't.
    if (verdicts.length === 0 && isScreenOpen(routeKey)) keepApplicationNumber(saved);
    return { ...saved, verdicts };
  });
}
