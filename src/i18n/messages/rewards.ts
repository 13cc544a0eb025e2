import type { Messages } from '../message';

export const rewardsMessages = {
  benefits_form_as_per_you: { en: 'As Per Your {name} Account', zh: '与 {name} 保持一致' },
  benefits_form_change_dialog_desc: {
    en: 'The new reward will take effect in the next billing cycle ({date}).',
    zh: '新权益将在下一个账单周期 ({date})生效',
  },
  benefits_form_change_dialog_title: {
    en: "Are you sure you want to change your selected reward to ''{benefit}''?",
    zh: '您确定将权益更为“{benefit}”吗？',
  },
  benefits_form_change_toast: {
    en: 'The changes will take effect on the next billing cycle.',
    zh: '变更将于下一个账单周期生效。',
  },
  benefits_form_choose_toast: {
    en: 'Please select the benefit to be changed',
    zh: '请选择要变更的权益',
  },
  benefits_form_investment_checkbox: {
    en: 'By checking this box, I agree to the terms set forth in the {disclaimer}',
    zh: '勾选此框，表示您同意{disclaimer}中的条款',
  },
  benefits_form_investment_checkbox_disclaimer: {
    en: 'Investment Credits disclaimer.',
    zh: '投资积分免责声明',
  },
  benefits_form_investment_disclaimer_title: {
    en: 'Investment Credits Disclaimer',
    zh: '投资积分免责声明',
  },
  benefits_form_investment_ifsat_tip: {
    en: 'Not an existing iFast account holder? {link}',
    zh: '还不是 iFast 账户持有人? 点击此处 {link}',
  },
  benefits_form_process_change_toast: {
    en: 'You have already submitted your request. Your new reward will take effect from <{date}>.',
    zh: '您已提交请求。您的新奖励将从<{date}>起生效。',
  },
  carbon_offset_dialog_desc: {
    en: 'Confirm using {amount} carbon credits to perform carbon offset?',
    zh: '确认使用 {amount} 碳积分进行碳捐赠吗？',
  },
  carbon_offset_minimum_toast: {
    en: 'Minimum carbon credits of S$2 is required to perform an offset',
    zh: '至少需要 S$2 碳积分才能进行碳抵消',
  },
  carbon_offset_success_toast: { en: 'Carbon offset successful', zh: '碳抵消成功' },
  Earnings_history_At_most: { en: 'Show up to three years of records', zh: '最多显示三年的记录' },
  Redemption_miles_account: { en: '{name} Account Number', zh: '{name} 账号' },
  Redemption_miles_account_placeholder: {
    en: 'Please enter your {name} account number.',
    zh: '请填写{name} 账户',
  },
  Redemption_miles_edit_Account_information: {
    en: 'Amend {name} Account Details',
    zh: '修改 {name} 信息',
  },
  Redemption_miles_Family_name: { en: 'Last / Family Name', zh: '姓' },
  Redemption_miles_input_error: {
    en: 'Miles redemption must be in multiples of {num} miles.',
    zh: '兑换的里程必须为{num}的倍数',
  },
  Redemption_miles_input_placeholder: {
    en: 'Enter an amount in multiples of {num}',
    zh: '请输入以{num}为倍数的里程',
  },
  Redemption_miles_name: { en: 'First / Given Name', zh: '名' },
  Redemption_miles_tip1: {
    en: 'The minimum redemption for Miles is {num} miles per redemption and in multiples of {num} miles.',
    zh: '每次兑换最低为{num}里程,且兑换的里程必须为{num}的倍数',
  },
  Redemption_update_account: {
    en: 'Your {name} account has been updated.',
    zh: '您的 {name} 账号已更新',
  },
  spend_rewards_amount_gte: { en: 'Amount spent ≥ S$ {amount}', zh: '消费金额 ≥ S$ {amount}' },
  spend_rewards_amount_lt: { en: 'Amount spent < S$ {amount}', zh: '消费金额 < S$ {amount}' },
  spend_rewards_expected_cashback: { en: 'Expected cashback this period', zh: '本期预计返现' },
  spend_rewards_history: { en: 'History', zh: '记录' },
  spend_rewards_qfc_bound: { en: 'Bound', zh: '已绑定' },
  spend_rewards_rules: { en: 'Rules', zh: '规则' },
  spend_rewards_rules_page_title: { en: 'Benefit Rules', zh: '权益规则' },
  spend_rewards_tab_cashback: { en: 'Cashback', zh: '返现' },
  spend_rewards_tab_driver: { en: 'Driver Benefits', zh: '司机权益' },
  spend_rewards_tab_passenger: { en: 'Passenger Benefits', zh: '乘客权益' },
  spend_rewards_tier_basic: { en: 'Basic Rewards', zh: '基础奖励' },
  spend_rewards_tier_upgrade: { en: 'Accelerated Rewards', zh: '升级奖励' },
  spend_rewards_title: { en: 'Spend & Rewards', zh: '消费与奖励' },
  spend_rewards_upgrade_tip_line1: { en: 'Upgrade your benefits', zh: '升级您的权益' },
  spend_rewards_upgrade_tip_line2: {
    en: 'earn up to S$ {amount} cashback',
    zh: '最高可获得 S$ {amount} 返现金额',
  },
  spend_rewards_view: { en: 'View', zh: '查看' },
} satisfies Messages;
