/**
 * Sample messages that the blocks pass to the cells as errorText.
 */
export const CODE_ERROR = '验证码错误，请重新输入';
export const PASSWORD_ERROR = '支付密码错误，还可以尝试 2 次';
