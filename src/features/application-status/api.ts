import type { AppConfig } from '@/engine/configuration/appConfig';
import type { UserInfo } from '@/engine/user/UserInfoService';
import type { Post } from '@/services/requests/post';

export type CardApplication = {
  channelApplyNo: string;
  cardNames?: string[];
  channelApplyState: number;
  createTime: string;
};

export async function fetchApplications(post: Post): Promise<CardApplication[]> {
  const answer = await post('/velk-apply-online/card/apply/login/queryUserApplications');
  return Array.isArray(answer) ? answer : [];
}

/** A further identity check that an application waits for. */
export type SupplementItem = {
  /** 1: passport and face; 2: the passport's ID page alone. */
  supplementedType: 1 | 2;
  /** The vendor's case. */
  thirdOrderId: string;
};

export async function fetchSupplementItems(
  post: Post,
  channelApplyNo: string,
): Promise<SupplementItem[]> {
  const path = '/velk-apply-online/card/apply/login/querySupplementedData';
  const { supplementDatas } = await post<{ supplementDatas?: SupplementItem[] }>(path, {
    channelApplyNo,
  });
  return supplementDatas ?? [];
}

type WorkflowRequest = {
  userId: UserInfo['userId'];
  channelApplyNo: string;
  thirdOrderId: string;
  workflowKeyType: '1' | '2';
  settings: AppConfig['fileJumioSet'];
};

const SUPPLEMENT_APPLY_TYPE = 3;

/** Opens a case with the identity vendor and gives the token that its check starts with. */
export async function fetchWorkflowToken(post: Post, request: WorkflowRequest): Promise<string> {
  const { userId, channelApplyNo, thirdOrderId, workflowKeyType, settings } = request;
  const { token = '' } = await post<{ token?: string }>(
    '/velk-apply-online/jumio/getWorkflowToken',
    {
      userReference: userId,
      workflowKeyType,
      credentialsTypeValues: settings.credentialsTypeValues,
      credentialsCountryValues: settings.credentialsCountryValues,
      applyType: SUPPLEMENT_APPLY_TYPE,
      thirdOrderId,
      customerInternalReference: userId,
      applyNo: channelApplyNo,
    },
  );
  return token;
}

/** Where the vendor keeps what it found out. */
export type VerifiedCase = { jumioAccountId: string; jumioWorkflowExecutionId: string };

export function submitSupplement(
  post: Post,
  channelApplyNo: string,
  { thirdOrderId, supplementedType }: SupplementItem,
  verified: VerifiedCase,
) {
  return post('/velk-apply-online/card/apply/login/submitSupplementData', {
    channelApplyNo,
    caseNo: thirdOrderId,
    supplementedDataList: [{ ...verified, supplementedType, files: [] }],
  });
}
