import type { AppConfig } from '@/engine/configuration/appConfig';
import { answerOf, type Read, record, required, text } from '@/engine/http/readers';
import { UserInfoService } from '@/engine/user/UserInfoService';
import type { Post } from './post';

type IdentityCaseRequest = {
  workflowKeyType: string;
  /** What the check is for, as the server numbers it. */
  applyType: number | undefined;
  /** The vendor's case that it continues. */
  thirdOrderId: string | undefined;
  /** The application that waits for it; empty before there is one. */
  applyNo: string;
  settings: AppConfig['jumioSet'] | AppConfig['fileJumioSet'];
};

const identityCase = record({ token: required(text), applyNo: text });

export type IdentityCase = Read<typeof identityCase>;

/** Opens a case with the identity vendor and gives the token that its check starts with. */
export function openIdentityCase(post: Post, request: IdentityCaseRequest): Promise<IdentityCase> {
  const { workflowKeyType, applyType, thirdOrderId, applyNo, settings } = request;
  const userId = UserInfoService.getInstance().getUserInfo()?.userId;
  return post('/velk-apply-online/jumio/getWorkflowToken', {
    userReference: userId,
    workflowKeyType,
    credentialsTypeValues: settings.credentialsTypeValues,
    applyType,
    thirdOrderId,
    credentialsCountryValues: settings.credentialsCountryValues,
    customerInternalReference: userId,
    applyNo,
  }).then(answerOf(identityCase));
}
