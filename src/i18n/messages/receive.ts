/*
 * Holds the English and Chinese wording for receiving money and topping up: choosing an account
 * and a method, bank transfers, PayNow QR codes, and token transfers from a registered wallet
 * address. The text follows those paths, from choosing where the money arrives, through entering
 * an amount or linking an address, to the result. Some messages state conditions that the user
 * must know before sending, such as supported networks or crediting times. These are plain
 * sentences and enforce nothing, so they must be kept in step with the behaviour they describe.
 * The one placeholder used here is `{currency}`, in the messages about switching the top-up
 * account.
 */
import type { Messages } from '../message';

/**
 * Choose keys by their text, not their names: `receive_tessaryaccount_agreementTxt` and
 * `receive_tessarytoken_agreementTxt` each ask for a different agreement from
 * `receive_tessary_agreementTxt`. Lookups need the exact spelling, and `receive_` and `reseive_`
 * are distinct prefixes. The currency switch has an order: `stavel_switch_tip` asks,
 * `stavel_switch_tip2` warns that a saved QR code will follow the new currency, and
 * `stavel_second_confirm_tip` reports the switch. With USD, the question asks about the USD
 * dedicated account. `paynow_preserve_info1` ends in a colon because the maintenance time follows
 * it. Crediting is instant in `receive_scan_qr_below`, but 1-2 working days in
 * `receive_modifying_amont_tip` once the amount is altered.
 */
export const receiveMessages = {
  binding_address: { en: 'Confirm', zh: '确认绑定' },
  get_address_description: {
    en: 'Link your imToken wallet to register its address.',
    zh: '绑定imToken钱包，即可登记其地址。',
  },
  get_token_bth: { en: 'Link Now', zh: '立即绑定' },
  input_token_addressBtn: { en: 'Link', zh: '绑定' },
  lomary_title: { en: 'Lomary', zh: 'Lomary' },
  lomary_title_usd: { en: 'Lomary USD', zh: 'Lomary 美金' },
  ormint_revi_note: {
    en: 'Please check the address and the network before you send. Tokens sent to a wrong address or network cannot be recovered.',
    zh: '转账前请核对地址和网络。代币一旦转至错误的地址或网络，将无法找回。',
  },
  ormint_tip: {
    en: 'Supported networks: VoreDO, Polygon and Ethereum',
    zh: '支持的网络：VoreDO、Polygon 和 Ethereum',
  },
  ormint_title: { en: 'Ormint', zh: 'Ormint' },
  paynow_preserve_info1: {
    en: 'This service is under maintenance:',
    zh: '此服务正在维护，维护时间：',
  },
  paynow_preserve_info2: {
    en: 'Please come back later or choose another way.',
    zh: '请稍后再试，或选择其他方式。',
  },
  receive_account: { en: 'Receiving Account', zh: '收款账户' },
  receive_amount: { en: 'Amount', zh: '金额' },
  receive_bank_transfer: { en: 'Bank Transfer', zh: '银行转账' },
  receive_enabled: {
    en: 'You need to open a Tessary account to receive payments',
    zh: '您需要开通专用账户才能收款',
  },
  receive_input_placeholder: { en: 'Enter the top-up amount', zh: '请输入充值金额' },
  receive_local_transfer: { en: 'Local Transfer', zh: '本地转账' },
  receive_modifying_amont_tip: {
    en: 'If you modify the PayNow amount in your mobile banking app, the top-up will be credited in 1-2 working days.',
    zh: '如果您在手机银行App中修改PayNow金额，充值将在1-2个工作日内到账。',
  },
  receive_out_amount: { en: 'Balance Due', zh: '应还金额' },
  receive_over_transfer: { en: 'Overseas Transfer', zh: '海外转账' },
  receive_paynow_edit_amount: { en: 'Edit Amount', zh: '修改金额' },
  receive_paynow_note: {
    en: 'Scan the QR code with any bank app that supports PayNow.',
    zh: '请使用任何支持PayNow的银行App扫描二维码。',
  },
  receive_paynow_receiving: { en: 'Receiving Amount', zh: '收款金额' },
  receive_paynow_receiving_input: { en: 'Enter the receiving amount', zh: '请输入收款金额' },
  receive_paynow_top_up: { en: 'PayNow Top-Up', zh: 'PayNow充值' },
  receive_pending_posted: { en: 'Posted to Tessary', zh: '已存入专用账户' },
  receive_policy_terms: {
    en: 'Terms & Conditions governing VELK PAY.',
    zh: 'VELK PAY 适用的条款与条件。',
  },
  receive_scan_qr_below: {
    en: 'Scan the QR code below to top up your Tessary via PayNow. It will be credited instantly.',
    zh: '扫描下方二维码，通过PayNow充值专用账户，实时到账。',
  },
  receive_system_mantenance: { en: 'Maintenance', zh: '维护中' },
  receive_tessary_agreementTxt: {
    en: 'You need to agree to the Tessary agreement\n to use this feature',
    zh: '您需要同意专用账户协议\n才能使用此功能',
  },
  receive_tessaryaccount_agreementTxt: {
    en: 'You need to agree to the Lomary agreement\n to use this feature',
    zh: '您需要同意 Lomary 协议\n才能使用此功能',
  },
  receive_tessarytoken_agreementTxt: {
    en: 'You need to agree to the Ormint agreement\n to use this feature',
    zh: '您需要同意 Ormint 协议\n才能使用此功能',
  },
  receive_tips: {
    en: 'Choose where your money arrives, and how it is sent to you.',
    zh: '请选择收款账户和收款方式。',
  },
  receive_velk_clear_amount: { en: 'Clear Amount', zh: '清除金额' },
  receive_velk_set_amount: { en: 'Set Amount', zh: '设置金额' },
  receive_velk_tips1: {
    en: 'This QR code is only for payments made with the Velk Rovuv app.',
    zh: '此二维码仅供 Velk Rovuv App 付款使用。',
  },
  receive_velk_view_tran: { en: 'View Transactions', zh: '查看交易记录' },
  recharge_overseas: { en: 'Overseas Bank Transfer', zh: '海外银行转账' },
  replace_wallet_address: { en: 'Replace', zh: '替换' },
  reseive_by_payNow: { en: 'Top-up by PayNow', zh: '通过PayNow充值' },
  reseive_choose_top_up_method2: { en: 'Choose Top-Up Method', zh: '选择充值方式' },
  reseive_edit_amount: { en: 'Edit Amount', zh: '修改金额' },
  reseive_lomary_topup: { en: 'Lomary Top-Up', zh: 'Lomary 充值' },
  reseive_lomary_topup_usd: { en: 'Lomary USD Top-Up', zh: 'Lomary 美金充值' },
  reseive_payment_failed: { en: 'Payment Failed', zh: '付款失败' },
  reseive_payment_failed_desc: {
    en: 'Your top-up was not completed. Please try again.',
    zh: '充值未完成，请重试。',
  },
  reseive_payment_success: { en: 'Payment Successfully', zh: '付款成功' },
  reseive_top_up_amount: { en: 'Top-Up Amount', zh: '充值金额' },
  stavel_instant_top_up: { en: 'Credited instantly', zh: '实时到账' },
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
  stavel_token_topup: { en: 'Top-Up by Token', zh: '代币充值' },
  stavel_toastTitle: { en: 'Stavel (Ethereum)', zh: 'Stavel (Ethereum)' },
  stavel_token_msg: { en: 'Top-Up by Token', zh: '代币充值' },
  stavelDescInput: { en: "Please register sender's address", zh: '请登记发送方地址' },
  stavelMsqr: {
    en: 'Send tokens from the registered address to the address below to top up.',
    zh: '请从已登记的地址向以下地址转入代币，完成充值。',
  },
  stavelReAddress: { en: 'Receiving address', zh: '收款地址' },
  stavelSetFail: {
    en: 'The wallet address you have entered is already in use. Please ensure the address is correct.',
    zh: '您输入的钱包地址已被使用，请确认地址是否正确。',
  },
  stavelSetSuccess: { en: 'set success', zh: '设置成功' },
  velkpay_down_qr: { en: 'Download QR', zh: '下载二维码' },
} satisfies Messages;
