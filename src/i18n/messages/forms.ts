import type { Messages } from '../message';

export const formsMessages = {
  areaCodePlacehd: { en: 'country/areacode', zh: '国家/区号' },
  controled_form_mobile_no: { en: 'Enter your mobile phone no.', zh: '请输入您的手机号' },
  controled_form_mobilePlaceholder: { en: 'Enter your mobile phone no.', zh: '请输入您的手机号' },
  fomopay_input_item: { en: 'Quick Amount', zh: '快捷金额' },
  fomopay_usd_tip1: { en: 'Estimated to be USD: ', zh: '预计约为 USD：' },
  fomopay_usd_tip2: {
    en: ', please refer to the actual bill for accuracy.',
    zh: '，请以实际账单为准。',
  },
  new_rule_digits: { en: 'Please fill in the correct zip code', zh: '请填写正确的邮政编码' },
  otp__resent: { en: 'Resend', zh: '重新发送' },
  otp_outcome_unclear: {
    en: "We couldn't confirm whether this went through. Please request a new code before you try again.",
    zh: '暂时无法确认操作是否成功。请获取新的一次性密码(OTP)后再试。',
  },
  otp__title: { en: 'Verify OTP', zh: '验证一次性密码(OTP)' },
  payment_alert_limit_error: {
    en: 'Something went wrong. Please try again later.',
    zh: '出现错误，请稍后重试。',
  },
  payment_alert_limit_item_all: { en: '(All transactions)', zh: '（所有交易）' },
  rule_alphabets_apostrophes_fullstops: {
    en: 'Only alphabets, numbers, spaces, apostrophes, fullstops, and hyphens are accepted.',
    zh: '只接受英文字母、数字、空格、撇号、句号和连字符。',
  },
  rule_alphabets_apostrophes_fullstops__: {
    en: 'Only letters, numbers, Spaces, commas, apostrophes, periods, and hyphens are accepted',
    zh: '只接受英文字母、数字、空格、逗号、撇号、句号和连字符',
  },
  rule_alphabets_numbers: {
    en: 'Only alphabets, numbers are accepted.',
    zh: '只接受英文字母和数字。',
  },
  rule_alphabets_numbers2: { en: 'Only numbers are accepted.', zh: '只接受数字。' },
  rule_alphabets_numbers_spaces: {
    en: 'Only alphabets, numbers, hyphens and spaces are accepted.',
    zh: '只接受字母、数字、连字符和空格。',
  },
  rule_alphabets_numbers_spaces_chinese: {
    en: 'Only alphabets, chinese, numbers, spaces, comma and hyphens are accepted.',
    zh: '只接受英文字母、中文、数字、空格、逗号和连字符。',
  },
  rule_alphabets_spaces: {
    en: 'Only alphabets and spaces are accepted.',
    zh: '只接受英文字母和空格。',
  },
  rule_alphabets_spaces_hyphens: {
    en: 'Only alphabets, spaces and hyphens are accepted.',
    zh: '只接受英文字母、空格和连字符。',
  },
  rule_characters: { en: 'Must be {string} characters', zh: '必须是{string}个字符' },
  rule_digits: { en: 'Must be {string} digits', zh: '必须是{string}位的数字' },
  rule_email: { en: 'Invalid Email', zh: '邮箱格式不正确' },
  rule_invalid_input: { en: 'Invalid input', zh: '输入无效' },
  rule_no_angle_brackets: { en: '< > are not allowed', zh: '不允许使用 < >' },
  rule_password_length: { en: 'password must be at least 8 characters', zh: '密码至少为8个字符' },
  rule_password_required: { en: 'Password is a required field', zh: '请输入密码' },
  rule_payee_account_name: {
    en: 'Only letters, numbers, spaces and .(){}_,-/ are accepted.',
    zh: '只接受英文字母、数字、空格和 .(){}_,-/',
  },
  rule_phonenumber_cha: { en: 'Must be exactly 11 digits', zh: '必须是11位数字' },
  rule_phonenumber_required: { en: 'Phone number is a required field', zh: '请输入手机号' },
  rule_phonenumber_sigp: { en: 'Must be exactly 8 digits', zh: '必须是8位数字' },
  security_enter_placeholder: { en: 'Please enter the answer', zh: '请输入答案' },
  security_get_captcha: { en: 'Get captcha', zh: '获取图形验证码' },
  security_loading: { en: 'Loading...', zh: '加载中...' },
  security_verification: { en: 'Security Verification', zh: '安全验证' },
  picker_day: { en: 'Day', zh: '日' },
  picker_hour: { en: 'Hour', zh: '时' },
  picker_month: { en: 'Month', zh: '月' },
  picker_year: { en: 'Year', zh: '年' },
} satisfies Messages;
