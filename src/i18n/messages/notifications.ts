/*
 * Provides the English and Chinese text for the notification list, its tabs and empty state, and
 * for the notice that asks users to accept an updated privacy policy. The strings are fixed, with
 * no placeholders, so they can be shown as they are.
 */
import type { Messages } from '../message';

/**
 * `agreement_update_agree` is the action, `agreement_update_agreed` the state after it, and
 * `agreement_update_agree_toast` the confirmation; swapping them would misreport consent.
 * `notification__title` and `notification__tab_messages` read alike but are separate keys, so
 * changing one leaves the other as it was.
 */
export const notificationsMessages = {
  agreement_privacy_title: { en: 'Privacy Policy', zh: '隐私政策' },
  agreement_update_agree: { en: 'I Agree', zh: '我同意' },
  agreement_update_agree_toast: { en: 'Privacy Policy Update Agreed', zh: '已同意隐私政策更新' },
  agreement_update_agreed: { en: 'Agreed', zh: '已同意' },
  agreement_update_desc: {
    en: 'We have updated our Privacy Policy regarding how we collect, use and disclose personal data. Please review the updated policy carefully.',
    zh: '我们更新了关于收集、使用和披露个人资料的隐私政策，请仔细阅读更新后的政策。',
  },
  agreement_update_title: { en: 'Privacy Policy Update', zh: '隐私政策更新' },
  agreement_update_view_full: { en: 'View full Privacy Policy', zh: '查看完整隐私政策' },
  notification__mark_read: { en: 'Read All', zh: '全部已读' },
  notification__tab_messages: { en: 'Notifications', zh: '通知' },
  notification__tab_verification: { en: 'Transaction Verification', zh: '交易验证' },
  notification__title: { en: 'Notifications', zh: '通知' },
  notification__view_activity: { en: 'View Event Details', zh: '查看活动详情' },
  notification_empty_desc: { en: 'New updates will appear here.', zh: '新的消息将显示在这里。' },
  notification_empty_title: { en: 'No Notifications', zh: '暂无通知' },
  notification_snackbar: {
    en: 'Enable message notifications for timely updates.',
    zh: '开启消息通知，及时获取最新动态。',
  },
  notification_unread: { en: 'Unread', zh: '未读' },
} satisfies Messages;
