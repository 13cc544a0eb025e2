/*
 * Supplies the English and Chinese text for logging in by password or biometrics, registering, and
 * setting or resetting a login password. The password rules are worded as separate lines, which
 * lets a form show each requirement on its own. Nothing here tests a password, so the limits in
 * the text have to match the check that does.
 */
import type { Messages } from '../message';

/**
 * A 14-character password without a digit meets `password_rule_length_limit` but not
 * `password_rule_number_limit`. The symbols in `password_rule_symbol_limit` are examples, not the
 * full set. `signup__policy_tip` ends in a space because a policy name follows it.
 * `signup__unclear` is for a registration with an unknown result: it suggests logging in before
 * signing up again, as the account may already exist.
 */
export const signInMessages = {
  auth__register_now: { en: 'Sign up now', zh: '立即注册' },
  forgot_password_resetPasswordTip: {
    en: 'To reset your password, please verify your OTP.',
    zh: '如需重置密码，请先验证一次性密码(OTP)。',
  },
  login_setting_bioLogin: { en: 'Login with Touch or Face ID', zh: '使用面容或指纹登录' },
  login_setting_confirmPassword: { en: 'Confirm Password', zh: '确认密码' },
  login_setting_confirmPassword_new: { en: 'Confirm Password', zh: '确认密码' },
  login_setting_forgotYourPassword: { en: 'Forgot Password?', zh: '忘记密码？' },
  login_setting_noAccountSignUp: { en: "Don't have an account?", zh: '还没有账号？' },
  login_setting_original_password: { en: 'Original Password', zh: '原密码' },
  login_setting_pwdLogin: { en: 'Password Login', zh: '密码登录' },
  login_setting_signIn: { en: 'Login', zh: '登录' },
  login_setting_switchAccount: { en: 'Switch Account', zh: '切换账号' },
  password_not_match: { en: 'Your passwords do not match.', zh: '两次输入的密码不一致。' },
  password_require_tip: { en: 'Please enter your password', zh: '请输入您的密码' },
  password_rule_length_limit: { en: '12-32 characters', zh: '12-32个字符' },
  password_rule_lowercase_limit: {
    en: 'At least 1 lowercase character (a-z)',
    zh: '至少1个小写字母 (a-z)',
  },
  password_rule_number_limit: { en: 'At least 1 number', zh: '至少1个数字' },
  password_rule_symbol_limit: {
    en: 'At least 1 special character (e.g. !@#$%^&)',
    zh: '至少1个特殊字符（例如 !@#$%^&）',
  },
  password_rule_uppercase_limit: {
    en: 'At least 1 uppercase character (A-Z)',
    zh: '至少1个大写字母 (A-Z)',
  },
  quick_login: { en: 'Login with Touch or Face ID', zh: '使用面容或指纹登录' },
  quick_login_alert: {
    en: 'Would you like to enable login by Touch ID or Face ID?',
    zh: '您是否要开启面容或指纹登录？',
  },
  setpwd__title: { en: 'Set Password', zh: '设置密码' },
  signup__policy_privacy: { en: 'Privacy Policy', zh: '隐私政策' },
  signup__policy_terms: { en: 'Terms & Conditions', zh: '条款与条件' },
  signup__policy_tip: { en: 'I have read and agree with the ', zh: '我已阅读并同意 ' },
  signup__success: { en: "You've registered successfully!", zh: '注册成功！' },
  signup__unclear: {
    en: "Your account may have been created. Please try to log in. If you can't, sign up again.",
    zh: '您的账号可能已创建。请尝试登录；如果无法登录，请重新注册。',
  },
  signup__tip: {
    en: 'Enter your mobile phone no. to create your account.',
    zh: '输入您的手机号以创建账号。',
  },
  signup__title: { en: 'Register', zh: '注册' },
} satisfies Messages;
