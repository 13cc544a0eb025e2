/*
 * Supplies the bilingual text for setting, changing, verifying and resetting a payment password,
 * for turning biometric payments on or off, and for choosing how to prove identity. It also
 * carries general password prompts and results under `pwd__` keys. The strings follow the user
 * through a flow: enter a password, repeat it, then see success, a mismatch, the attempts left or
 * a lockout. Nothing here counts attempts or compares passwords; the caller decides which outcome
 * applies and passes in values such as `{num}` and `{phone}`. Choosing the wrong key would
 * therefore tell the user something untrue about the state of their password.
 */
import type { Messages } from '../message';

/**
 * The two unclear messages cover a change whose outcome is unknown, so they must claim neither
 * success nor failure. `pwd__update_unclear` sends the user to log in, while
 * `pwd_pay_update_unclear` concerns the payment password. With `{num}` as 3, `pwd_try_times` says
 * the password is incorrect and then that 3 attempts remain; `pwd_tries_left` gives just the
 * count, so it doesn't repeat an error already on screen. Lockout texts differ in the way out:
 * `pwd_try_times1` says wait, `pwd_change_input_tip` and `pwd_try_forgot` say reset.
 * `pwd_change_btn` is No and `pwd_change_btn1` is Yes. Line breaks can differ between languages,
 * so layouts shouldn't assume a line count.
 */
export const paymentPasswordMessages = {
  pay_verify_affirm_pwd_tip: { en: 'Confirm payment password', zh: '确认支付密码' },
  pay_verify_affirm_pwd_tip1: {
    en: 'Please enter your payment password again.',
    zh: '请再次输入您的支付密码。',
  },
  pay_verify_bio_fail: { en: 'Biometric payments are now disabled', zh: '生物识别支付已关闭' },
  pay_verify_bio_succeed: { en: 'Biometric payments\nare now enabled', zh: '生物识别支付\n已开启' },
  pay_verify_modify_pwd_tip: { en: 'Change payment password', zh: '修改支付密码' },
  pay_verify_pwd: { en: 'Verify Payment Password', zh: '验证支付密码' },
  pay_verify_pwd_tip: { en: 'You are enabling biometric payments', zh: '您正在开启生物识别支付' },
  pay_verify_pwd_tip1: {
    en: 'Please enter your current Velk payment password for identity verification.',
    zh: '请输入您当前的Velk支付密码以验证身份。',
  },
  pay_verify_pwd_tip3: {
    en: 'The new password must be different from the old password',
    zh: '新密码不能与旧密码相同',
  },
  pay_verify_set_pwd: { en: 'Please set the payment password first', zh: '请先设置支付密码' },
  pay_verify_set_pwd_tip: { en: 'Set payment password', zh: '设置支付密码' },
  pay_verify_set_pwd_tip1: {
    en: 'Please set your Velk payment passwords for verification when making payments.',
    zh: '请设置您的Velk支付密码，用于付款时的验证。',
  },
  pay_verify_tips: {
    en: 'Would you like to enable biometric payments?',
    zh: '您是否要开启生物识别支付？',
  },
  pay_verify_tips1: {
    en: 'Make payments securely and easily with facial or fingerprint recognition.',
    zh: '通过面容或指纹识别，安全便捷地付款。',
  },
  pwd__enter: { en: 'Please set your password', zh: '请设置您的密码' },
  pwd__enter_again: { en: 'Please enter your password again', zh: '请再次输入您的密码' },
  pwd__modify_enter: { en: 'Please set a new password', zh: '请设置新密码' },
  pwd__modify_enter_again: {
    en: 'Please enter the new password again',
    zh: '请再次输入新密码',
  },
  pwd__update_success: { en: 'New password set successfully!', zh: '新密码设置成功！' },
  pwd__update_unclear: {
    en: "Your password may have been changed. Log in with the new one. If it doesn't work, your old password is still valid.",
    zh: '您的密码可能已更改。请使用新密码登录；如果新密码无法登录，则旧密码仍然有效。',
  },
  pwd_pay_update_unclear: {
    en: "Your payment password may have been saved. Try the new one. If it doesn't work, your password has not changed.",
    zh: '您的支付密码可能已保存。请尝试使用新密码；如果新密码无法使用，则表示密码未更改。',
  },
  pwd_change_btn: { en: 'NO', zh: '否' },
  pwd_change_btn1: { en: 'Yes', zh: '是' },
  pwd_change_input_tip: {
    en: 'Too many failed attempts.\nFor your security, kindly reset your payment password.',
    zh: '错误次数过多。\n为了您的安全，请重置支付密码。',
  },
  pwd_change_input_tip1: {
    en: 'The password is incorrect.\nYou have {num} more attempts.',
    zh: '密码不正确,您还可输入{num}次',
  },
  pwd_change_list: { en: 'Biometric Verification', zh: '生物识别验证' },
  pwd_change_list1: {
    en: 'Identity Verification + SMS OTP ',
    zh: '身份验证 + 短信一次性密码(OTP)',
  },
  pwd_change_tip: {
    en: 'Do you still remember your payment password for {phone}',
    zh: '您是否还记得账号 {phone}当前使用的支付密码',
  },
  pwd_change_title: { en: 'Payment Settings', zh: '支付设置' },
  pwd_change_type: { en: 'Choose identity verification method.', zh: '请选择身份验证方式。' },
  pwd_dialog_tip: {
    en: 'Your payment password will serve as an additional layer of protection.\n\nWhen making payments through the VELK Rovuv app, you will be prompted to enter your payment password.',
    zh: '支付密码将为您增加一层安全保护。\n\n通过 Velk Rovuv App 付款时，您需要输入支付密码。',
  },
  pwd_dialog_title: { en: 'Please set your payment password', zh: '请设置您的支付密码' },
  pwd_forget_title: { en: 'Forgot Password', zh: '忘记密码' },
  pwd_forgot_pwd: { en: 'Forgot your payment password?', zh: '忘记支付密码？' },
  pwd_id_name_sel: {
    en: 'Fill in the following information to verify your identity.',
    zh: '请填写以下信息以验证您的身份。',
  },
  pwd_id_passport: { en: 'Passport', zh: '护照' },
  pwd_id_singa: { en: 'Singaporean/PR NRIC', zh: '新加坡公民/永久居民身份证' },
  pwd_id_title: { en: 'Identity verification', zh: '身份验证' },
  pwd_invalid_characters: {
    en: 'This password contains invalid characters',
    zh: '密码包含无效字符',
  },
  pwd_not_match_tip: {
    en: 'The passwords you have entered do not match. Please try again.',
    zh: '两次输入的密码不一致，请重试。',
  },
  pwd_try_forgot: {
    en: 'You have entered an incorrect payment password several times. Please tap Forgot to reset it.',
    zh: '您已多次输入错误的支付密码，请点击“忘记密码”进行重置。',
  },
  pwd_try_times: {
    en: 'The payment password is incorrect.\nYou have {num} more attempts.',
    zh: '密码不正确,您还可输入{num}次',
  },
  /** Below what the server says of the password. */
  pwd_tries_left: { en: 'You have {num} more attempts.', zh: '您还可输入{num}次' },
  pwd_try_times1: {
    en: 'Too many failed attempts. Please try again later.',
    zh: '错误次数过多，请稍后重试。',
  },
} satisfies Messages;
