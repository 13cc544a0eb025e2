/*
 * Lists the scenarios, each with the key that selects it and a label that describes it, and turns
 * text from outside into such a key. The type is derived from the list, so a new entry widens it,
 * and a record that needs every scenario, such as the table of plays, won't compile until it
 * covers the new one.
 */
import { MOCK_OTP_OK } from './mockOtp';

/** What the mock back end of online approval can play. */
export const THREEDS_MOCK_SCENARIOS = [
  { key: 'pending', label: '待确认 · 已开通生物验证（倒计时 5 分钟）' },
  {
    key: 'pendingNoBio',
    label: `待确认 · 未开通生物，走验证码（输 ${MOCK_OTP_OK} 通过）`,
  },
  { key: 'multiPending', label: '两笔待确认（第一笔结果页点「好的」自动弹第二笔）' },
  { key: 'expired', label: '已超时 → 超时结果页' },
  { key: 'smsSwitched', label: '已转短信验证 → 只提示一句，不弹框' },
  { key: 'otherDevice', label: '其他设备已处理 → 只提示一句，不弹框' },
  { key: 'processing', label: '后端处理中 → 不弹确认框' },
  { key: 'alreadyHandled', label: '点确认时另一台设备抢先处理了' },
  { key: 'networkErr', label: '网络失败 → 可重试' },
  { key: 'auth401', label: '登录过期 → 跳登录，登录后再弹' },
  { key: 'realBio', label: '真机生物验证（开通和验证都弹真实 Face ID / 指纹）' },
  { key: 'shortExpire', label: '只剩 5 秒 → 看倒计时归零进超时页' },
  { key: 'otpOnly', label: '后端只允许短信（已开通生物也走验证码）' },
] as const;

/**
 * Depends on the as const above, without which this would be just string.
 */
export type ThreeDSMockScenario = (typeof THREEDS_MOCK_SCENARIOS)[number]['key'];

/** Links and pushes name scenarios in texts of their own. */
export function readScenario(text: string | null | undefined): ThreeDSMockScenario | undefined {
  // Compares with the listed keys exactly, so null, an unknown text or an inherited name such as
  // toString gives undefined.
  return THREEDS_MOCK_SCENARIOS.find(({ key }) => key === text)?.key;
}
