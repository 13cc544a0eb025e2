import type { Messages } from '../message';

export const receiveMessages = {
  binding_address: { en: 'Confirm', zh: '确认绑定' },
  lomary_title: { en: 'Lomary', zh: 'Lomary' },
  lomary_title_usd: { en: 'Lomary USD', zh: 'Lomary 美金' },
  ormint_tip: {
    en: 'Supported networks: VoreDO, Polygon and Ethereum',
    zh: '支持的网络：VoreDO、Polygon 和 Ethereum',
  },
  ormint_title: { en: 'Ormint', zh: 'Ormint' },
  receive_amount: { en: 'Amount', zh: '金额' },
  receive_enabled: {
    en: 'You need to open a Tessary account to receive payments',
    zh: '您需要开通专用账户才能收款',
  },
  receive_paynow_top_up: { en: 'PayNow Top-Up', zh: 'PayNow充值' },
  receive_pending_posted: { en: 'Posted to Tessary', zh: '已存入专用账户' },
  receive_policy_terms: {
    en: 'Terms & Conditions governing VELK PAY.',
    zh: 'VELK PAY 适用的条款与条件。',
  },
  receive_tessary_agreementTxt: {
    en: 'You need to agree to the Tessary agreement\n to use this feature',
    zh: '您需要同意专用账户协议\n才能使用此功能',
  },
  receive_velk_tips1: {
    en: 'This QR code is only for payments made with the Velk Rovuv app.',
    zh: '此二维码仅供 Velk Rovuv App 付款使用。',
  },
  recharge_overseas: { en: 'Overseas Bank Transfer', zh: '海外银行转账' },
  replace_wallet_address: { en: 'Replace', zh: '替换' },
  reseive_by_payNow: { en: 'Top-up by PayNow', zh: '通过PayNow充值' },
  reseive_payment_success: { en: 'Payment Successfully', zh: '付款成功' },
  stavel_second_confirm_tip: {
    en: 'Switched to the {currency} dedicated account. Please note that you refrain from switching again until the top-up is credited.',
    zh: '已成功切换至{currency}专用账户。 注：在充值入账前,请勿再次操作币种切换。',
  },
  stavel_switch_tip: {
    en: 'Would you like to switch to top-up into the {currency} dedicated account? ',
    zh: '是否要切换至{currency}专用账户进行充值？',
  },
  stavel_switch_tip2: {
    en: 'Please note that after the switch, your previously saved top-up QR code will automatically apply for the {currency} top-ups.',
    zh: '注：一旦切换,您之前保存的充值二维码将自动适用于{currency}充值',
  },
  stavel_title: { en: 'Stavel', zh: 'Stavel' },
  stavel_toastTitle: { en: 'Stavel (Ethereum)', zh: 'Stavel (Ethereum)' },
  stavelDescInput: { en: "Please register sender's address", zh: '请登记发送方地址' },
  stavelSetFail: {
    en: 'The wallet address you have entered is already in use. Please ensure the address is correct.',
    zh: '您输入的钱包地址已被使用，请确认地址是否正确。',
  },
  stavelSetSuccess: { en: 'set success', zh: '设置成功' },
} satisfies Messages;
