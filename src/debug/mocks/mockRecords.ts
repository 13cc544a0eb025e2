/*
 * Builds the challenge records that the mock back end hands out. A base record takes its defaults
 * from the clock, the current mock id and the armed scenario, and the caller's fields override
 * them. The display texts are derived from the merged record afterwards. The history samples pass
 * through the same builder with fixed creation times, so whatever they leave out comes from the
 * defaults.
 */
import type { ReasonCode } from '@/engine/store/reasonCodes';
import type { ChallengeDetail, ChallengeDisplay } from '@/engine/store/records/challengeRecords';
import { getCurrentMockId } from './mockRun';
import { getThreeDSMock, mockHasFingerprint } from './threeDSMock';

/**
 * Five minutes. It also sets how far expiry lies from creation in the history samples.
 */
export const LIFETIME_MS = 300_000;
/**
 * How long ago a record was created when the caller gives no createTime.
 */
const AGE_MS = 5000;

export const MOCK_PHONE = '+65*****0000';
const HOME_REGION = '新加坡';

const APPROVED_TEXTS = {
  title: '交易已验证',
  desc: '请返回商户网站/App，确认付款是否已完成。',
};

/**
 * Partial, because a reason may have no text: MERCHANT_CANCELLED and NO_VERIFIABLE_CHANNEL in the
 * samples get a null title and description.
 */
const REASON_TEXTS: Partial<Record<ReasonCode, { title: string; desc: string }>> = {
  APPROVED_FINGERPRINT: APPROVED_TEXTS,
  APPROVED_OTP: APPROVED_TEXTS,
  USER_DENIED: {
    title: '交易已拒绝',
    desc: '本次付款已终止，不会扣款。如非本人操作，你的卡片信息可能已泄露，请尽快联系客服。',
  },
  VERIFY_FAILED_LIMIT: {
    title: '交易验证失败',
    desc: '验证码错误次数过多，本次付款未完成，不会扣款。请返回商户网站/App 重新付款。',
  },
  TIMEOUT: {
    title: '交易验证超时',
    desc: '未在规定时间内完成验证，本次付款未完成，不会扣款。请返回商户网站/App 重新付款。',
  },
  SWITCHED_TO_SMS: {
    title: '已改用短信验证',
    desc: 'App 验证已超时，已自动改为短信验证，请回到付款页面完成验证',
  },
  OTHER_DEVICE_HANDLED: {
    title: '已在其他设备完成处理',
    desc: '该交易已在您的其他设备上完成处理',
  },
};

/**
 * The display is left out, as it is worked out from the other fields and shouldn't be able to
 * contradict them.
 */
type RecordFields = Partial<Omit<ChallengeDetail, 'display'>>;

/** A challenge that waits since a moment ago, but for the fields given. */
export function baseDetail(fields: RecordFields, region = HOME_REGION): ChallengeDetail {
  // Read once so that the three times fit together: by default creation lies 5000 ms before
  // serverTime and expiry 300,000 ms after it.
  const now = Date.now();
  // The given fields are spread last and win over the defaults. A key that is present but
  // undefined would replace its default too.
  const record = {
    challengeId: getCurrentMockId(),
    cardLast4: '1234',
    amount: '89',
    currency: 'SGD',
    merchantName: 'SHOPEE SG',
    merchantCountry: 'SG',
    createTime: now - AGE_MS,
    expiryTime: now + LIFETIME_MS,
    serverTime: now,
    status: 'PENDING',
    decision: null,
    biometricEnrolled: mockHasFingerprint(),
    phoneMask: MOCK_PHONE,
    redirectAppUrl: null,
    allowedVerifyTypes: getThreeDSMock() === 'otpOnly' ? ['OTP'] : ['BIOMETRIC', 'OTP'],
    ...fields,
  } satisfies Omit<ChallengeDetail, 'display'>;
  // Uses the merged record, so that a given merchant, amount or reason reaches the texts as well.
  return { ...record, display: mockDisplay(record, region) };
}

function mockDisplay(
  { reasonCode, merchantName, amount, cardLast4 }: Omit<ChallengeDetail, 'display'>,
  region: string,
): ChallengeDisplay {
  // With no reason, or one that has no entry, the empty object makes both texts null.
  const { title = null, desc = null } = (reasonCode && REASON_TEXTS[reasonCode]) ?? {};
  // The amount is text in the record and gets two decimals here: '89' shows as S$ 89.00 and
  // '128.5' as S$ 128.50.
  return {
    title,
    desc,
    statusText: null,
    summary: [
      { key: 'merchant', label: '商家', value: merchantName },
      { key: 'amount', label: '支付金额', value: `S$ ${Number(amount).toFixed(2)}` },
      { key: 'region', label: '地区', value: region },
      { key: 'card', label: '付款信用卡', value: `•••• ${cardLast4}` },
    ],
  };
}

/**
 * createdAt is a wall-clock time without an offset, and region goes into the display only.
 */
type Sample = RecordFields & { createdAt: string; region?: string };

/** One for each way in which a challenge stands once it no longer waits, the newest first. */
const SAMPLES: readonly Sample[] = [
  {
    challengeId: 'hist-processing',
    merchantName: 'LAZADA SG',
    amount: '45',
    createdAt: '2026-10-29T11:02:18',
    status: 'PROCESSING',
  },
  {
    challengeId: 'hist-approved',
    merchantName: 'ALDI SG',
    amount: '13.89',
    createdAt: '2026-10-28T19:35:02',
    status: 'APPROVED',
    decision: 'APPROVE',
    reasonCode: 'APPROVED_OTP',
  },
  {
    challengeId: 'hist-rejected',
    merchantName: 'UNKNOWN SHOP',
    amount: '320',
    createdAt: '2026-10-27T03:12:44',
    status: 'REJECTED',
    decision: 'REJECT',
    reasonCode: 'USER_DENIED',
    merchantCountry: 'US',
    region: '美国',
  },
  {
    challengeId: 'hist-timeout',
    merchantName: 'AMAZON SG',
    amount: '128.5',
    createdAt: '2026-10-26T21:48:10',
    status: 'EXPIRED',
    reasonCode: 'TIMEOUT',
  },
  {
    challengeId: 'hist-sms',
    merchantName: 'GRAB',
    amount: '22.4',
    createdAt: '2026-10-26T08:17:55',
    status: 'EXPIRED',
    reasonCode: 'SWITCHED_TO_SMS',
  },
  {
    challengeId: 'hist-merchant',
    merchantName: 'KLOOK',
    amount: '199',
    createdAt: '2026-10-25T16:30:21',
    status: 'REJECTED',
    reasonCode: 'MERCHANT_CANCELLED',
  },
  {
    challengeId: 'hist-other',
    merchantName: 'SHOPEE SG',
    amount: '67.9',
    createdAt: '2026-10-24T12:05:09',
    status: 'APPROVED',
    reasonCode: 'OTHER_DEVICE_HANDLED',
  },
  {
    challengeId: 'hist-limit',
    merchantName: 'STEAM',
    amount: '58',
    createdAt: '2026-10-23T22:44:37',
    status: 'REJECTED',
    reasonCode: 'VERIFY_FAILED_LIMIT',
    merchantCountry: 'US',
    region: '美国',
  },
  {
    challengeId: 'hist-nochannel',
    merchantName: 'NETFLIX',
    amount: '19.98',
    createdAt: '2026-10-22T09:15:00',
    status: 'EXPIRED',
    reasonCode: 'NO_VERIFIABLE_CHANNEL',
  },
];

export function historySamples(): ChallengeDetail[] {
  // Takes createdAt and region out, so that only fields of a record are spread into one. A sample
  // without a region passes undefined, and the parameter's default puts in the home region.
  return SAMPLES.map(({ createdAt, region, ...fields }) => {
    // The fixed offset keeps the moment independent of the device's time zone: 2026-10-29T11:02:18
    // is 03:02:18 in UTC wherever it runs.
    const createTime = Date.parse(`${createdAt}+08:00`);
    return baseDetail({ ...fields, createTime, expiryTime: createTime + LIFETIME_MS }, region);
  });
}
