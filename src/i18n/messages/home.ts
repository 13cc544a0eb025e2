/*
 * Supplies the wording for the home area in English and Chinese: balances and limits, card
 * prompts, first-use guides, a card invitation with its consent and submission results, and
 * support links. Each entry pairs an `en` string with a `zh` string under one key, so a caller
 * picks the key first and the language second. The data is constant and no code here fills in
 * placeholders such as `{count}`; whoever shows the text must supply those values. Several entries
 * are fragments that make sense only when joined with a neighbour, so they have to be edited
 * together. The import is type-only and leaves nothing at run time.
 */
import type { Messages } from '../message';

/**
 * `satisfies` checks the entries against `Messages` yet keeps the exact keys in the exported type.
 * Placeholder names must be the same in both languages. `{bold}` marks where a separately styled
 * phrase goes: `home_guide_featrue4` fits into `home_guide_featrue3`, giving “Card Management” -
 * Manage all your cards. A placeholder is needed because word order differs: in `home_guide_user2`
 * the phrase ends the English sentence but sits mid-sentence in Chinese. The consent line is built
 * from pieces, so the outer spaces in `home_kestra_invite_agree_prefix` and
 * `home_kestra_invite_agree_and` keep the words apart. In `home_pirel_need100` the 100 is fixed
 * text, so SGD gives SGD100.
 */
export const homeMessages = {
  home_add_rovuv: { en: 'Add cards', zh: '添加卡片' },
  home_apply_now: { en: 'Apply Now', zh: '立即申请' },
  home_apply_rovuv: { en: 'Apply for cards', zh: '申请卡片' },
  home_available_balance: { en: 'Available Balance', zh: '可用余额' },
  home_available_spend_limit: { en: 'Available Spend Limit', zh: '可用消费额度' },
  home_card_tab_title: { en: 'ZAVED ({count})', zh: '信用卡（{count}）' },
  home_cardShrinkD_btnTitle: { en: 'Collapse', zh: '收起' },
  home_cardShrinkU_btnTitle: { en: 'More', zh: '更多' },
  home_enter: { en: 'Enter', zh: '进入' },
  home_guide_cashhub_desc: {
    en: 'Easily convert your credit line to cash with Fundra, or access funds at 0% interest with Remitto.',
    zh: '通过Fundra轻松将信用额度转为现金，或通过Remitto免息获取资金。',
  },
  home_guide_cashhub_title: { en: 'Introducing Cash Hub', zh: '全新现金中心' },
  home_guide_featrue1: { en: "What's New?", zh: '新功能介绍' },
  home_guide_featrue2: {
    en: 'You can now easily top-up funds or make transfers to other Velk cardmembers and merchants.',
    zh: '您现在可以轻松充值，或向其他Velk持卡人和商户转账。',
  },
  home_guide_featrue3: {
    en: '{bold} - Manage all your cards in one convenient location.',
    zh: '{bold} 轻松激活、管理名下信用卡',
  },
  home_guide_featrue4: { en: '“Card Management”', zh: '“卡片管理”' },
  home_guide_featrue5: {
    en: '{bold} - Check your card application status or resume your ongoing card applications where you left off.',
    zh: '{bold} 随时查看信用卡申请进度,方便后补材料',
  },
  home_guide_featrue6: { en: '“Application Status”', zh: '“申请状态”' },
  home_guide_featrue7: {
    en: 'You can switch between SGD and USD here.',
    zh: '您可以在此切换新币和美金。',
  },
  home_guide_user1: {
    en: 'Begin your credit card journey with Velk.\n Stand to earn cashback, reward points and win gifts!',
    zh: '开启您的Velk信用卡之旅。\n有机会获得返现、奖励积分并赢取礼品！',
  },
  home_guide_user2: { en: 'This is a summary of all your {bold}', zh: '这是您的 {bold} 明细' },
  home_guide_user3: { en: '"Velk cards."', zh: '"Velk信用卡"' },
  home_guide_user4: { en: 'This is a summary of your {bold}', zh: '这是您的 {bold} 明细' },
  home_guide_user5: { en: '“Tessary”.', zh: '“专用账户”' },
  home_kestra_invite_agree_and: { en: ' and ', zh: ' 和 ' },
  home_kestra_invite_agree_prefix: { en: 'I have read and agree to ', zh: '我已阅读并同意 ' },
  home_kestra_invite_agree_qfc: { en: 'Petrane Fleet Card Terms', zh: 'Petrane 车队卡条款' },
  home_kestra_invite_agree_user: { en: 'the User Agreement', zh: '用户协议' },
  home_kestra_invite_apply: { en: 'Apply Now', zh: '立即申请' },
  home_kestra_invite_consent_failed: {
    en: "We couldn't record your consent. Please try again.",
    zh: '未能记录您的同意，请重试。',
  },
  home_kestra_invite_driver_desc: {
    en: 'Activate your Kestra Card to enjoy a cash credit, exclusive Petrane fuel discounts and cashback perks. Receive your physical card upon activation.',
    zh: '激活您的Kestra卡，即可享受现金奖励、Petrane专属燃油折扣和返现优惠。激活后您将收到实体卡。',
  },
  home_kestra_invite_progress_btn: { en: 'Application Progress', zh: '申请进度' },
  home_kestra_invite_submit_failed: {
    en: 'Submission failed. Please try again.',
    zh: '提交失败，请重试。',
  },
  home_kestra_invite_submitted_desc: {
    en: 'Your Kestra card application has been submitted. You can follow its progress at any time.',
    zh: '您的Kestra卡申请已提交，您可以随时查看申请进度。',
  },
  home_kestra_invite_submitted_title: {
    en: 'Application Submitted Successfully',
    zh: '申请提交成功',
  },
  home_kestra_invite_title: { en: 'Update Your Kestra Card', zh: '更新您的Kestra卡' },
  home_link_Livechat_open: { en: 'Open Live Chat', zh: '打开在线客服' },
  home_link_Support_open: { en: 'Visit Support Center', zh: '前往客服中心' },
  home_master_apply_remark: { en: '*T&Cs apply.', zh: '*须遵守条款与条件。' },
  home_max_spend: { en: 'MAX. SPEND LIMIT', zh: '最高消费额度' },
  home_no_tip: {
    en: 'You have not applied for a {currency} card yet.',
    zh: '您暂时未申请{currency}',
  },
  home_nocard_tip: { en: 'Welcome to Velk Rovuv App', zh: '欢迎使用 Velk Rovuv App' },
  home_pirel_need100: {
    en: 'Top-up {currency}100 to your Tessary to use your card.',
    zh: '向专用账户充值{currency}100后即可用卡。',
  },
  home_pirel_topup: { en: 'Top-up Tessary >', zh: '充值专用账户 >' },
  home_receive: { en: 'Receive', zh: '收款' },
  home_tessary_msg: {
    en: 'An exclusive feature for Cardmembers to aggregate your funds from bank accounts and conversions from digital assets.',
    zh: '持卡人专属功能，汇集您的银行账户资金和数字资产兑换资金。',
  },
  home_total_balance_s: { en: 'Total Balance', zh: '总余额' },
  homestatement_amount: { en: 'Outstanding Amount', zh: '未还金额' },
  solvane_go_desc: {
    en: 'More about your Velk SOLVANE Mastercard',
    zh: '了解您的 Velk SOLVANE 万事达卡',
  },
  solvane_title: { en: 'Mastercard World Elite Services', zh: '万事达世界之极服务' },
} satisfies Messages;
