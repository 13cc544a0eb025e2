/*
 * Turns the agreement types named in an application into one list request that serves two uses. A
 * background chain posts consents for the listed agreements of those types, while the caller waits
 * a limited time for the same list and gets the agreement picked from it. Applications for other
 * cards, or without types, leave before any request. Failures in the chain go to the console and
 * do not reach the caller.
 */
import {
  applyChannel,
  SIGNUP_SCENE_APP,
  segmentTypeOf,
} from '@/engine/configuration/applicationChannel';
import {
  type AppliedCard,
  isKestraApplyCard,
  KESTRA_PRODUCT_CODE,
} from '@/engine/configuration/productFlags';
import { TokenService } from '@/engine/session/TokenService';
import type { ApplyExtras } from '@/engine/store/records/applicationRecords';
import { accountPhone } from './accountPhone';
import {
  type AgreementInfo,
  fetchAgreementList,
  isOneOfTypes,
  parseAgreementTypes,
  pickPetraneAgreement,
} from './agreementList';
import { raceWithTimeout } from './attempts';
import { postConsents } from './consentRecords';

type KestraApplication = {
  appliedRovuv: AppliedCard[] | undefined;
  applyExtraParms: ApplyExtras | undefined;
  isScan: boolean;
  channelApplyNo: string | undefined;
};

/**
 * Records the consents of a Kestra application in the background and gives its fleet-card agreement,
 * if the list arrives soon enough. The application never waits longer, and never fails, because of it.
 */
export async function prepareKestraAgreements(
  application: KestraApplication,
): Promise<AgreementInfo | undefined> {
  if (!isKestraApplyCard(application.appliedRovuv)) return undefined;
  const types = parseAgreementTypes(application.applyExtraParms?.agreementType);
  if (types.length === 0) {
    console.warn('[agreementConsent] H5 未传 agreementType,跳过留痕');
    return undefined;
  }

  // Read before the request starts, so that the callback compares with the login that asked for
  // the list.
  const login = TokenService.getInstance().getLogin();
  const listRequest = fetchAgreementList(types.join(','));
  // Not awaited, so a timeout of the wait below leaves the consents running. The catch covers both
  // the list request and the posting.
  listRequest
    .then(async (list) => {
      // A list that outlives its login would put the consents on the next customer's account.
      if (TokenService.getInstance().getLogin() !== login) return;
      await consentFromList(list, types, application);
    })
    .catch((failure) => {
      console.error('[agreementConsent] 留痕链路异常(已吞掉,不影响申卡)', failure);
    });
  const list = await raceWithTimeout(
    listRequest,
    '[agreementConsent] 协议列表未在时限内返回,内联字段走兜底(留痕仍在后台进行)',
  );
  return pickPetraneAgreement((list ?? []).filter((agreement) => isOneOfTypes(agreement, types)));
}

async function consentFromList(
  list: AgreementInfo[],
  types: string[],
  { applyExtraParms, channelApplyNo, isScan }: KestraApplication,
): Promise<void> {
  if (list.length === 0) {
    console.error('[agreementConsent] 协议列表为空,本次留痕整体跳过');
    return;
  }
  const missing = types.filter(
    (type) => !list.some((agreement) => isOneOfTypes(agreement, [type])),
  );
  if (missing.length > 0) {
    console.warn('[agreementConsent] 协议列表缺少以下类型,这几条不会留痕', { missing });
  }
  // Failed posts come back as outcomes instead of rejecting, so one does not stop the others. The
  // agreed input matters for type QFC alone; other types are sent as agreed.
  await postConsents(
    list.filter((agreement) => isOneOfTypes(agreement, types)),
    {
      segmentType: segmentTypeOf(applyExtraParms),
      channelApplyNo,
      signupScene: SIGNUP_SCENE_APP,
      channel: applyChannel(isScan),
      productCode: KESTRA_PRODUCT_CODE,
      ...accountPhone(),
    },
    applyExtraParms?.agreed,
  );
}
