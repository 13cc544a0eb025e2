import type { Messages } from '../message';

/** Texts beyond the inventory of keys, above all what a screen reader says of a mere picture. */
export const additionalMessages = {
  apply_partner_agreement_missing: {
    en: "The partner's agreement could not be loaded. You need to agree to it before you can apply.",
    zh: '合作伙伴协议加载失败。您需要先同意该协议，才能提交申请。',
  },
  apply_upload_view_picture: { en: 'View picture', zh: '查看图片' },
  apply_guide_switch_camera: { en: 'Switch camera', zh: '切换摄像头' },
  card_change_outcome_unclear: {
    en: "We couldn't confirm whether your new card was ordered. Please check your cards before you order again.",
    zh: '暂时无法确认换卡申请是否成功。再次申请前，请先查看您的卡片。',
  },
  common_clear_search: { en: 'Clear search', zh: '清除搜索内容' },
  common_clear_text: { en: 'Clear text', zh: '清除内容' },
  common_copy: { en: 'Copy', zh: '复制' },
  common_help: { en: 'Help', zh: '帮助' },
  common_hide_password: { en: 'Hide password', zh: '隐藏密码' },
  common_remove_item: { en: 'Remove {name}', zh: '移除{name}' },
  common_share: { en: 'Share', zh: '分享' },
  common_show_password: { en: 'Show password', zh: '显示密码' },
  home_amount_hide: { en: 'Hide amount', zh: '隐藏金额' },
  home_amount_show: { en: 'Show amount', zh: '显示金额' },
  home_guide_sample_card: { en: 'Velk Card (1234)', zh: 'Velk信用卡（1234）' },
  home_banner: { en: 'Banner {number} of {count}', zh: '活动横幅，第{number}张，共{count}张' },
  picker_day: { en: 'Day', zh: '日' },
  picker_hour: { en: 'Hour', zh: '时' },
  picker_month: { en: 'Month', zh: '月' },
  picker_year: { en: 'Year', zh: '年' },
  quick_pass_no_wallet: {
    en: 'Can not use Google Wallet on your phone',
    zh: '您的手机无法使用 Google 钱包',
  },
  quick_pass_not_ready: { en: 'something went wrong', zh: '出了点问题' },
  rewards_use_unconfirmed: {
    en: 'We could not confirm whether this went through. Please check your balance before you try again.',
    zh: '暂时无法确认是否成功，请先核对余额再重试。',
  },
  pay_outcome_unclear: {
    en: "We couldn't confirm whether this payment went through. Please check your transactions before you pay again.",
    zh: '暂时无法确认这笔付款是否成功。再次付款前，请先核对交易记录。',
  },
  receive_maintenance_times: { en: '{start} to {end}', zh: '{start} 至 {end}' },
  remitto_outcome_unclear: {
    en: "We couldn't confirm whether this payment went through. We'll check before you pay again.",
    zh: '暂时无法确认这笔付款是否成功。再次付款前，我们会先核对。',
  },
  remitto_paid_before: {
    en: 'We did receive your last transfer. Please check it before you make another.',
    zh: '我们已收到您的上一笔转账。再次转账前，请先核对。',
  },
  repayment_account_unclear: {
    en: "We couldn't confirm whether this repayment went through. Please check your available balance before you pay again.",
    zh: '暂时无法确认这笔还款是否成功。再次付款前，请先核对可用余额。',
  },
  repayment_tessary_pay_desc: {
    en: 'Confirm to repay, it will deduct your Tessary balance to make repayments',
    zh: '确认还款后，将从您的专用账户余额中扣款',
  },
  pay_kind: { en: 'Payment', zh: '付款' },
  pay_torch_off: { en: 'Switch the torch off', zh: '关闭手电筒' },
  pay_torch_on: { en: 'Switch the torch on', zh: '打开手电筒' },
  Partivo_outcome_unclear: {
    en: "We couldn't confirm whether your application has arrived. Please check here before you apply again.",
    zh: '暂时无法确认您的申请是否已提交。再次申请前，请先在此查看。',
  },
  version_no_logs: { en: 'Nothing was logged today.', zh: '今天没有日志。' },
  wallet_connect: { en: 'Connect Wallet', zh: '连接钱包' },
  wallet_connect_code: {
    en: 'Or scan this code with imToken on another phone.',
    zh: '或使用另一台手机上的imToken扫描此二维码。',
  },
  wallet_connect_declined: {
    en: 'The wallet was not connected. Please try again.',
    zh: '钱包未连接，请重试。',
  },
  wallet_connect_missing: {
    en: 'imToken could not be opened on this phone.',
    zh: '无法在此手机上打开imToken。',
  },
  wallet_connect_open: { en: 'Open imToken', zh: '打开imToken' },
  wallet_copy_link: { en: 'Copy link', zh: '复制链接' },
  wallet_receiving_code_hidden: {
    en: 'The QR code appears once an address is registered.',
    zh: '登记地址后将显示二维码。',
  },
} satisfies Messages;
