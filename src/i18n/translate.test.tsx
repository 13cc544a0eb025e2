/*
 * Checks translateIn against the English and Chinese message tables, first for lookups without
 * values, then for filled-in messages, then for keys that familyKey builds from a code. The
 * expected texts are the stored ones, so a rewording in the tables has to be repeated here.
 */
import { render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { familyKey, type KeyFamily } from './familyKey';
import { type TextValues, translateIn } from './translate';

const inEnglish = translateIn('en');
const inChinese = translateIn('zh');

describe('a text without values', () => {
  test('comes back as stored, braces included', () => {
    expect(inEnglish('va__policy_tip')).toBe(
      'I have read and agree with the {terms} and {privacy}',
    );
    // Doubled apostrophes are the message format's escape for a single one. They show here because
    // nothing is parsed without values; the table below has the same message with values, reading
    // 'Miles'.
    expect(inEnglish('benefits_form_change_dialog_title')).toContain("''{benefit}''");
    expect(inEnglish('rule_payee_account_name')).toContain('.(){}_,-/');
  });

  test.each(['', null, undefined] as const)('is empty for the key %p', (key) => {
    expect(inEnglish(key)).toBe('');
    // The key is checked before the values, so an empty key never reaches the formatter.
    expect(inEnglish(key, { count: 1 })).toBe('');
  });
});

describe('a text with values', () => {
  test.each<[Parameters<typeof inEnglish>[0], TextValues, string, string]>([
    ['common_confirm_count', { count: '3' }, 'Confirm (3)', '确定（3）'],
    ['common_back', { unused: 'x' }, 'Back', '返回'],
    ['repayment_enter_sgd', { currency: 'SGD' }, 'Enter SGD amount', '输入金额'],
    [
      'benefits_form_change_dialog_title',
      { benefit: 'Miles' },
      "Are you sure you want to change your selected reward to 'Miles'?",
      '您确定将权益更为“Miles”吗？',
    ],
    [
      'benefits_form_process_change_toast',
      { date: '<b>&{x}' },
      'You have already submitted your request. Your new reward will take effect from <<b>&{x}>.',
      '您已提交请求。您的新奖励将从<<b>&{x}>起生效。',
    ],
    [
      'repayment_fomo_fee_tips2',
      { fee: 1234.56789, minNumber: 'S$0.50' },
      '1,234.568% of payment amount or S$0.50 (whichever is greater)',
      '1,234.568% 最低 S$0.50',
    ],
    [
      'threeds_list_countdown',
      { min: '\u0001', sec: '\u0002' },
      '\u0001 min \u0002 s left',
      '请在 \u0001 分 \u0002 秒之内确认',
    ],
  ])('%s', (key, values, english, chinese) => {
    expect(inEnglish(key, values)).toBe(english);
    expect(inChinese(key, values)).toBe(chinese);
  });

  test('leaves the place of a missing value empty', () => {
    // The formatter throws when a value is missing, so fill first gives every placeholder it found
    // an empty string.
    expect(inEnglish('common_confirm_count', {})).toBe('Confirm ()');
  });

  test('shows a message that does not parse as it is stored', () => {
    // The empty pair of braces is no valid placeholder, so parsing fails and the stored message is
    // returned.
    expect(inEnglish('rule_payee_account_name', { any: 'x' })).toContain('.(){}_,-/');
  });

  test('keeps a display element in its place', () => {
    // React reports list children without keys through console.error. Spreading the parts into
    // createElement avoids that, and this spy would notice a change.
    const complain = jest.spyOn(console, 'error');
    const bold = <Text>Velk</Text>;
    const shown = [inEnglish, inChinese].map((t) =>
      render(<Text>{t('home_guide_user2', { bold })}</Text>).toJSON(),
    );
    // The element stands last in English but mid-sentence in Chinese, and the fragment around the
    // parts adds no node of its own.
    expect(shown).toMatchObject([
      { children: ['This is a summary of all your ', { children: ['Velk'] }] },
      { children: ['这是您的 ', { children: ['Velk'] }, ' 明细'] },
    ]);
    expect(complain).not.toHaveBeenCalled();
  });
});

// An empty, null or undefined code reads as the same text, while an unknown code gives an empty
// text instead of showing the key.
test.each<[KeyFamily, string | null | undefined, string]>([
  ['remitto_detail_payment_', 'S', 'Successful Payment'],
  ['remitto_detail_payment_', '', 'Paying'],
  ['remitto_detail_payment_', null, 'Paying'],
  ['remitto_detail_payment_', undefined, 'Paying'],
  ['remitto_detail_refund_payment_trand', 'STB', 'Arriving'],
  ['remitto_detail_payment_', 'a code of tomorrow', ''],
  ['language_', 'zh', '中文 Chinese'],
])('%s with the code %p reads "%s"', (family, code, text) => {
  expect(inEnglish(familyKey(family, code))).toBe(text);
});
