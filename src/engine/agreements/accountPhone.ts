import { UserInfoService } from '@/engine/user/UserInfoService';

export type AccountPhone = {
  areaCode: string;
  mobileNo: string;
};

/** Splits a phone text at its first blank into area code and number. */
export function splitMobile(text: string | undefined): AccountPhone {
  const [first = '', ...rest] = (text ?? '').trim().split(/\s+/);
  if (rest.length === 0) return { areaCode: '', mobileNo: first };
  return { areaCode: first, mobileNo: rest.join('') };
}

/** The phone of the signed-in account, which every consent record carries. */
export function accountPhone(): AccountPhone {
  try {
    return splitMobile(UserInfoService.getInstance().getUserInfo()?.phoneNumberDecode);
  } catch (failure) {
    console.warn('[agreementConsent] 读取账号手机号失败,按空处理', failure);
    return splitMobile('');
  }
}
