import { accountPhone } from '@/engine/agreements/accountPhone';
import {
  type AgreementInfo,
  clearAgreementList,
  fetchAgreementList,
} from '@/engine/agreements/agreementList';
import { type AgreementReference, postSingleConsent } from '@/engine/agreements/consentRecords';
import { applyChannel, SIGNUP_SCENE_APP } from '@/engine/configuration/applicationChannel';
import { HARBROOK_PRODUCT_CODE } from '@/engine/configuration/productFlags';
import { type Load, useLoad } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';

export const HARBROOK_AGREEMENT_TYPE = 'HARBROOK-AGREEMENT';

/** What applicants for the partner's card agree to with the partner. */
export type HarbrookAgreement = AgreementReference & { title: string; content?: string };

/** The partner's present agreement. Never rejects: without a complete one there is none. */
export async function fetchHarbrookAgreement(
  isChinese: boolean,
): Promise<HarbrookAgreement | undefined> {
  const list = await fetchAgreementList(HARBROOK_AGREEMENT_TYPE);
  const found = list.find(isComplete);
  // The next attempt asks the server again.
  if (!found?.content) clearAgreementList();
  if (!found) return undefined;

  const { agreementId, agreementType, agreementVersion, content } = found;
  const { agreementNameCn: chinese, agreementNameEn: english } = found;
  return {
    agreementId,
    agreementType,
    agreementVersion,
    title: (isChinese ? chinese || english : english || chinese) ?? '',
    content: content || undefined,
  };
}

const isComplete = (listed: AgreementInfo): listed is AgreementInfo & AgreementReference =>
  Boolean(listed.agreementId && listed.agreementType && listed.agreementVersion);

/**
 * Loads the partner's agreement while it is needed. One without a text fails as well: nobody can
 * agree to it. `HarbrookConsent` shows the failure and loads again.
 */
export function useHarbrookAgreement(enabled: boolean): Load<HarbrookAgreement | undefined> {
  const isChinese = useMessageLanguage() === 'zh';
  return useLoad(
    async () => {
      if (!enabled) return undefined;
      const agreement = await fetchHarbrookAgreement(isChinese);
      if (!agreement?.content) throw new Error('There is no partner agreement to consent to');
      return agreement;
    },
    { key: `${enabled} ${isChinese}` },
  );
}

type HarbrookConsentRecord = {
  /** The one that was shown; without it there is nothing that the applicant can have agreed to. */
  agreement: HarbrookAgreement | undefined;
  channelApplyNo: string;
  /** The application started from a product QR code. */
  isScan: boolean;
};

/**
 * Records the applicant's consent, and tells whether the server has it. Never rejects. An application
 * for the partner's card is submitted only after this.
 */
export async function confirmHarbrookConsent({
  agreement,
  channelApplyNo,
  isScan,
}: HarbrookConsentRecord): Promise<boolean> {
  if (!agreement) return false;
  const { agreementId, agreementType, agreementVersion } = agreement;
  const { code, msg } = await postSingleConsent({
    agreementId,
    agreementType,
    agreementVersion,
    action: 'confirm',
    agreed: true,
    signupScene: SIGNUP_SCENE_APP,
    channel: applyChannel(isScan),
    ...accountPhone(),
    channelApplyNo,
    productCode: HARBROOK_PRODUCT_CODE,
  });
  if (code === 0) {
    console.info('[harbrookAgreement] 同意留痕成功', { agreementId, agreementVersion });
    return true;
  }
  const details = { code, msg, agreementId, agreementVersion };
  console.error('[harbrookAgreement] 同意留痕失败,已阻断提交', details);
  return false;
}
