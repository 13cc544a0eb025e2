/*
 * Gives screens their titles in English and Chinese, one `routeName_` key for each title. The
 * strings have no placeholders.
 */
import type { Messages } from '../message';

/**
 * `routeName_cardPinRelust` is a single space in both languages, so its title looks blank. A space
 * is still a truthy string, so a fallback written with `||` would not replace it. Key casing is
 * mixed, as in `routeName_ID_Verification`, and lookups must match it exactly.
 */
export const routesMessages = {
  routeName_carbon_overview: { en: 'Carbon Footprint', zh: '碳足迹' },
  routeName_card_application_status: { en: 'Card Application Status', zh: '信用卡申请状态' },
  routeName_card_application_supporting_document: { en: 'Upload Documents', zh: '上传资料' },
  routeName_card_overview: { en: 'Benefits Overview', zh: '权益总览' },
  routeName_card_overview_Redemption_miles: { en: 'Miles Redemption', zh: '里程兑换' },
  routeName_cardDetails: { en: 'Card Details', zh: '卡片详情' },
  routeName_cardPinRelust: { en: ' ', zh: ' ' },
  routeName_cardResetPin: { en: 'Request/Reset CARD PIN', zh: '申请/重置卡片密码' },
  routeName_cardSetPin: { en: 'Set New Card PIN', zh: '设置卡片新密码' },
  routeName_forgotPassword: { en: 'Forgot Password', zh: '忘记密码' },
  routeName_home: { en: 'Home', zh: '首页' },
  routeName_ID_Verification: { en: 'ID Verification', zh: '身份验证' },
  routeName_loading: { en: 'Loading', zh: '加载中' },
  routeName_pay: { en: 'Pay', zh: '付款' },
  routeName_profile: { en: 'Profile', zh: '我的' },
  routeName_resetPassword: { en: 'Set Password', zh: '设置密码' },
  routeName_tessary: { en: 'Tessary', zh: '专用账户' },
  routeName_titleCard: { en: 'My Credit Card', zh: '我的信用卡' },
} satisfies Messages;
