/*
 * Supplies the bilingual text for card rewards: picking or changing a benefit, investment credits
 * and their disclaimer, carbon footprint and offsets, miles redemption, earnings history, and
 * spending tiers with cashback. Much of it is templated, with names, dates, amounts and currencies
 * left for the caller to fill in. Limits and conditions appear as wording alone, so the
 * calculation, validation and charging they describe happen elsewhere and have to agree with them.
 * The history labels name distinct events, such as crediting, conversion, redemption, offset and
 * expiry, and a date shown under the wrong label would mislead the user about what happened to a
 * reward.
 */
import type { Messages } from '../message';

/**
 * `Redemption_miles_tip1` uses `{num}` twice, so one value is both minimum and step: with 1000,
 * 2000 miles qualifies but 1500 doesn't. A different minimum would need its own placeholder. The
 * tier labels meet without overlap: for 500, a spend of exactly 500 belongs to
 * `spend_rewards_amount_gte`, and 499 to `spend_rewards_amount_lt`. `{disclaimer}` and `{link}`
 * take the phrases in `benefits_form_investment_checkbox_disclaimer` and
 * `benefits_form_investment_ifsat_tip_click`, which can then be made tappable.
 * `carbon_overview_chart_subtitle` promises six months in kilograms, so chart data must match.
 * `rewards_use_unconfirmed` asks for a balance check first, since a blind retry could spend twice.
 */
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
  benefits_form_investment_disclaimer_desc: {
    en: "Investment credits are a reward for spending with your card. They are not a deposit, earn no interest, and can't be exchanged for cash with Velk.\n\nWe pay the credits into the iFast account that you name. The account must be in your own name. We can't recover credits that were paid into another account because its details were wrong.\n\nFrom then on, your agreement with iFast alone applies. Investments can lose value, and you may get back less than you put in. Nothing that we tell you about this reward is investment advice. Please consider whether an investment suits you, and ask a financial adviser if you are unsure.",
    zh: '投资积分是您使用卡片消费所获得的奖励，并非存款，不计利息，也不能向Velk兑换现金。\n\n我们会将投资积分存入您指定的 iFast 账户，该账户必须为您本人名下的账户。如因账户信息有误而存入他人账户，我们无法追回。\n\n积分存入后，仅适用您与 iFast 之间的协议。投资价值可能下跌，您收回的金额可能少于投入的金额。我们提供的任何权益信息均不构成投资建议。请自行考虑投资是否适合您；如有疑问，请咨询理财顾问。',
  },
  benefits_form_investment_disclaimer_title: {
    en: 'Investment Credits Disclaimer',
    zh: '投资积分免责声明',
  },
  benefits_form_investment_ifsat_tip: {
    en: 'Not an existing iFast account holder? {link}',
    zh: '还不是 iFast 账户持有人? 点击此处 {link}',
  },
  benefits_form_investment_ifsat_tip_click: { en: 'See how to open one.', zh: '查看开户步骤' },
  benefits_form_process_change_toast: {
    en: 'You have already submitted your request. Your new reward will take effect from <{date}>.',
    zh: '您已提交请求。您的新奖励将从<{date}>起生效。',
  },
  carbon_offset_dialog_desc: {
    en: 'Confirm using {amount} carbon credits to perform carbon offset?',
    zh: '确认使用 {amount} 碳积分进行碳捐赠吗？',
  },
  carbon_offset_minimum_toast: {
    en: 'Minimum carbon credits of {currency}2 is required to perform an offset',
    zh: '至少需要 {currency}2 碳积分才能进行碳抵消',
  },
  carbon_offset_success_toast: { en: 'Carbon offset successful', zh: '碳抵消成功' },
  carbon_overview_chart_subtitle: { en: 'Last 6 months, in kg', zh: '近六个月（千克）' },
  carbon_overview_chart_title: { en: 'Footprint and Offset', zh: '碳足迹与碳抵消' },
  carbon_overview_footprint_desc: {
    en: 'estimated from your card spending',
    zh: '根据您的卡片消费估算',
  },
  carbon_overview_footprint_title: { en: "This Month's Footprint", zh: '本月碳足迹' },
  carbon_overview_offset: { en: 'Carbon Offset', zh: '碳抵消' },
  carbon_overview_offset_action: { en: 'Make an Offset', zh: '进行碳抵消' },
  carbon_overview_offset_title: { en: 'Available Carbon Credits', zh: '可用碳积分' },
  carbon_overview_subtitle: {
    en: 'See the carbon footprint of your spending, and offset it.',
    zh: '了解消费产生的碳排放，并加以抵消。',
  },
  carbon_overview_title: { en: 'Your Carbon Footprint', zh: '您的碳足迹' },
  Commission_deduction_account: { en: 'Fee Charged To', zh: '手续费扣款卡片' },
  Earnings_history_At_most: { en: 'Show up to three years of records', zh: '最多显示三年的记录' },
  Earnings_history_await_conversion: { en: 'Awaiting Conversion', zh: '待转换' },
  Earnings_history_await_conversion_subtitle: {
    en: 'You will see how much was offset once your credits are converted.',
    zh: '碳积分转换完成后，将显示抵消的碳排放量。',
  },
  Earnings_history_carbon_offset_time: { en: 'Offset On', zh: '抵消日期' },
  Earnings_history_Conversion_time: { en: 'Converted On', zh: '兑换日期' },
  Earnings_history_Entry_account: { en: 'Credited To', zh: '入账账户' },
  Earnings_history_Entry_method: { en: 'Credited Through', zh: '入账方式' },
  Earnings_history_Entry_time: { en: 'Credited On', zh: '入账日期' },
  Earnings_history_expiration_time: { en: 'Expired On', zh: '过期日期' },
  Earnings_history_Handling_charge: { en: 'Conversion Fee', zh: '兑换手续费' },
  Earnings_history_no_title: { en: 'Reward', zh: '奖励' },
  Earnings_history_offset_subtitle: {
    en: 'offset, as reported by our carbon partner',
    zh: '已抵消，数据由碳抵消合作伙伴提供',
  },
  Earnings_history_offset_time: { en: 'Credits Converted On', zh: '碳积分转换日期' },
  Earnings_history_Redeemable_miles: { en: 'Miles Available for Redemption', zh: '可兑换里程' },
  Earnings_history_Redeemed_time: { en: 'Redeemed On', zh: '兑换日期' },
  Earnings_history_Redemption_miles: { en: 'Redeem Miles', zh: '兑换里程' },
  Redemption_miles_account: { en: '{name} Account Number', zh: '{name} 账号' },
  Redemption_miles_Account_information: { en: 'Account Details', zh: '账户信息' },
  Redemption_miles_account_placeholder: {
    en: 'Please enter your {name} account number.',
    zh: '请填写{name} 账户',
  },
  Redemption_miles_edit_Account_information: {
    en: 'Amend {name} Account Details',
    zh: '修改 {name} 信息',
  },
  Redemption_miles_Family_name: { en: 'Last / Family Name', zh: '姓' },
  Redemption_miles_Family_name_placeholder: {
    en: 'Please enter your last / family name.',
    zh: '请填写姓',
  },
  Redemption_miles_input_Custom: { en: 'Custom\nAmount', zh: '自定义\n里程' },
  Redemption_miles_input_error: {
    en: 'Miles redemption must be in multiples of {num} miles.',
    zh: '兑换的里程必须为{num}的倍数',
  },
  Redemption_miles_input_placeholder: {
    en: 'Enter an amount in multiples of {num}',
    zh: '请输入以{num}为倍数的里程',
  },
  Redemption_miles_name: { en: 'First / Given Name', zh: '名' },
  Redemption_miles_name_placeholder: {
    en: 'Please enter your first / given name.',
    zh: '请填写名',
  },
  Redemption_miles_tip1: {
    en: 'The minimum redemption for Miles is {num} miles per redemption and in multiples of {num} miles.',
    zh: '每次兑换最低为{num}里程,且兑换的里程必须为{num}的倍数',
  },
  Redemption_miles_tip2: {
    en: 'A conversion fee applies to each redemption and is charged to your card.',
    zh: '每次兑换须支付手续费，费用将计入您的信用卡账单。',
  },
  Redemption_miles_tip3: {
    en: 'A redemption cannot be cancelled once it is submitted.',
    zh: '兑换提交后不可撤销。',
  },
  Redemption_update_account: {
    en: 'Your {name} account has been updated.',
    zh: '您的 {name} 账号已更新',
  },
  spend_rewards_amount_gte: {
    en: 'Amount spent ≥ {currency} {amount}',
    zh: '消费金额 ≥ {currency} {amount}',
  },
  spend_rewards_amount_lt: {
    en: 'Amount spent < {currency} {amount}',
    zh: '消费金额 < {currency} {amount}',
  },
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
    en: 'earn up to {currency} {amount} cashback',
    zh: '最高可获得 {currency} {amount} 返现金额',
  },
  spend_rewards_view: { en: 'View', zh: '查看' },
  sr_history_cash_rebate_earned: { en: 'Cash Rebate Earned', zh: '已获现金返现' },
  sr_history_quib_earned: { en: 'Petrane Vouchers Earned', zh: '已获 Petrane 代金券' },
  rewards_use_unconfirmed: {
    en: "We couldn't confirm whether this went through. Please check your balance in a few minutes before you try again.",
    zh: '暂时无法确认是否成功。请几分钟后核对余额，再决定是否重试。',
  },
} satisfies Messages;
