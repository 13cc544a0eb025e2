import type { Messages } from '../message';

export const cardBindingMessages = {
  campaign_bind_success_active_cta: { en: 'Continue Registration', zh: '继续报名' },
  campaign_bind_success_active_desc: {
    en: 'Your card is ready. Continue to register for the campaign.',
    zh: '您的卡片已可使用，请继续报名参加活动。',
  },
  cash_bind_success_active_cta: { en: 'Apply for Fundra', zh: '申请Fundra' },
  cash_bind_success_active_desc: {
    en: 'Your card is ready. You can now apply for Fundra.',
    zh: '您的卡片已可使用，现在可以申请Fundra。',
  },
  cash_bind_success_inactive_cta: { en: 'Activate card', zh: '激活卡片' },
  cash_bind_success_inactive_desc: {
    en: 'Activate your card to start using it.',
    zh: '激活后即可开始使用卡片。',
  },
  cash_bind_success_remitto_cta: { en: 'Transfer with Remitto', zh: '通过Remitto转账' },
  cash_bind_success_remitto_desc: {
    en: 'Your card is ready. You can now transfer money with Remitto.',
    zh: '您的卡片已可使用，现在可以通过Remitto转账。',
  },
  cash_bind_success_skip: { en: 'Skip', zh: '跳过' },
  cash_bind_success_title: { en: 'Card Linked Successfully', zh: '卡片绑定成功' },
  kyc_add_card: { en: 'Add Credit Card', zh: '添加信用卡' },
  kyc_apply_card: { en: 'Apply now', zh: '立即申请' },
  kyc_caid_info_tip: {
    en: 'Please enter your Velk Credit Card information for verification',
    zh: '请输入您的Velk信用卡信息进行验证',
  },
  kyc_card_num_rule: {
    en: 'Credit card details are invalid. Please try again.',
    zh: '信用卡信息无效，请重试。',
  },
  kyc_card_number: { en: 'Credit card number', zh: '信用卡号' },
  kyc_enter_card_info: { en: 'Enter Card Information', zh: '输入卡片信息' },
  kyc_for_card_holder: { en: "I'm a Brevan/Velk cardholder", zh: '我是Brevan/Velk持卡人' },
  kyc_no_card: { en: 'Not a Velk Cardholder yet?', zh: '还不是Velk持卡人？' },
  kyc_select_identity: { en: 'Cardholder Status', zh: '持卡人身份' },
  kyc_select_tips: { en: 'Please choose your current identity type', zh: '请选择您当前的身份类型' },
  kyc_success: { en: "You're all set!", zh: '一切就绪！' },
  kyc_success_btn: { en: 'View My Card', zh: '查看我的卡片' },
  kyc_success_tips: {
    en: 'Your card has been added to your account.',
    zh: '您的卡片已添加至账户。',
  },
  kyc_times: { en: '1 - 2Mins', zh: '1 - 2分钟' },
  kyc_tips1: { en: 'Have your card at hand', zh: '请准备好您的卡片' },
  kyc_tips2: { en: 'Enter your card number', zh: '输入您的卡号' },
  kyc_tips3: { en: 'Verify with an OTP sent to your phone', zh: '通过短信一次性密码(OTP)验证' },
  kyc_tips4: { en: 'Choose the card that suits you', zh: '选择适合您的卡片' },
  kyc_tips5: { en: 'Fill in the application online', zh: '在线填写申请' },
  kyc_tips6: { en: 'Follow your application in the app', zh: '在App内查看申请进度' },
} satisfies Messages;
