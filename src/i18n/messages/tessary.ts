/*
 * Holds the bilingual text for the stored-funds account: its introduction, agreement prompts, link
 * to a card, top-up, and instructions for paying in by bank transfer. The transfer instructions
 * come as numbered steps in two sequences, one for overseas banks and one for local ones, and each
 * reads correctly only in order. Account details and currencies are not stored here; the entries
 * give labels and templates that the caller combines with real values.
 */
import type { Messages } from '../message';

/**
 * The `over` steps run from 1 to 4 and the `singa` steps from 1 to 3; mixing them would send a
 * user to the wrong kind of transfer. Digits in keys such as `virtual_account_info_singa_desc310`
 * don't give a display order, so go by the text. `virtual_account_info_singa_alert` needs two
 * values for the same currency, a name and a code: Singapore dollars and SGD give Singapore
 * dollars (SGD). `va__policy_tip` takes `{terms}` and `{privacy}` separately, so each can be its
 * own link.
 */
export const tessaryMessages = {
  link_card_success: { en: 'Tessary linked successfully!', zh: '专用账户绑定成功！' },
  tessary_btn: { en: 'Apply Now', zh: '立即申请' },
  tessary_first: {
    en: 'The {name} agreement has been changed. Please re-read and accept the agreement',
    zh: '{name}协议内容有变更,请重新阅读并需接受协议',
  },
  tessary_have_bound: { en: 'You have bound your VELK card.', zh: '您已绑定VELK卡。' },
  tessary_lite_2: {
    en: 'No minimum income is required. Applicants must be above 18 years old. Not applicable to existing cardholders.',
    zh: '无最低收入要求，申请人须年满18周岁以上，不适用于现有持卡人。',
  },
  tessary_tips: {
    en: 'Welcome to your private vault where you may seamlessly aggregate your funds and digital assets to manage your VELK card billings.',
    zh: '欢迎使用您的专用账户，在这里您可以轻松汇集资金和数字资产，用于偿还VELK信用卡账单。',
  },
  tessary_title: { en: 'Tessary', zh: '专用账户' },
  tessary_visit: { en: 'Visit {url} for more details', zh: '更多详细信息访问{url}' },
  tessaryTransBill_transfereeName: { en: 'Payment From', zh: '付款方' },
  tessaryTransBill_turnOutPartyName: { en: 'Payment To', zh: '收款方' },
  va__policy_terms: { en: 'Terms & Conditions ', zh: '条款与条件 ' },
  va__policy_tip: {
    en: 'I have read and agree with the {terms} and {privacy}',
    zh: '我已阅读和同意 {terms}和{privacy}',
  },
  va_apply_credit_card_tip: { en: 'Please apply credit card first', zh: '请先申请信用卡' },
  va_apply_now_tips: {
    en: '(De-Link Tessary to a Card will be available soon)',
    zh: '（专用账户与卡片解绑功能即将推出）',
  },
  va_terms_cond_title: { en: 'TERMS AND CONDITIONS', zh: '条款与条件' },
  va_title: { en: 'Tessary', zh: '专用账户' },
  va_topup: { en: 'Top-Up', zh: '充值' },
  va_view_all: { en: 'View all', zh: '查看全部' },
  va_withhold: { en: 'Withhold', zh: '冻结金额' },
  virtual_account_copy_all: { en: 'Copy All', zh: '复制全部' },
  virtual_account_info_over_title1: {
    en: 'Log in to your overseas bank app.',
    zh: '登录您的海外银行App',
  },
  virtual_account_info_over_title2: {
    en: 'Select remittance and add a payee.',
    zh: '选择汇款并添加收款人',
  },
  virtual_account_info_over_title3: {
    en: 'Add the payee with the details below. Tap a line to copy it.',
    zh: '使用以下信息添加收款人，点击任一行即可复制',
  },
  virtual_account_info_over_title4: {
    en: 'Enter the amount and complete the transfer.',
    zh: '输入金额并完成转账',
  },
  virtual_account_info_singa_alert: {
    en: 'Please ensure the above personal remittance information is entered correctly on your bank app. Currently, only remittance for funds in {currencyName} ({currency}) is supported.',
    zh: '以上为您的个人专属汇款信息,请严格遵照填写;\n目前仅支持{currencyName}（{currency})汇款',
  },
  virtual_account_info_singa_desc310: { en: 'Bank Name', zh: '银行名称' },
  virtual_account_info_singa_desc33: { en: 'Payee Name', zh: '收款人姓名' },
  virtual_account_info_singa_desc34: { en: 'Account Number', zh: '账号' },
  virtual_account_info_singa_title1: {
    en: 'Log in to your local bank app.',
    zh: '登录您的本地银行App',
  },
  virtual_account_info_singa_title2: {
    en: 'Select transfer to a local account and add a payee.',
    zh: '选择转账至本地账户并添加收款人',
  },
  virtual_account_info_singa_title3: {
    en: 'Add payee via bank account details.{extra}',
    zh: '使用银行账户明细作为收款人信息',
  },
  virtual_account_info_singa_title3_extra: {
    en: ' You may copy the account number.',
    zh: '您可以复制账号。',
  },
} satisfies Messages;
