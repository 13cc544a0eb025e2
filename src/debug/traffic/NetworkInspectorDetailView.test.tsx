/*
 * Opens the detail view and checks the texts on screen, what reaches the clipboard and the toasts.
 * The tests cover the two independent switches, redacted or raw and plain or as it travelled, then
 * a record that changes or vanishes while it is open, and last the muting of an address.
 */
import { act, screen } from '@testing-library/react-native';
import {
  addRecord,
  clearRecords,
  type InspectorRecord,
  updateRecord,
} from '@/engine/inspector/inspectorStore';
import * as clipboard from '@/platform/clipboard';
import { openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { NetworkInspectorDetailView } from './NetworkInspectorDetailView';

jest.mock('@/engine/environment/env', () => {
  const { ENV: built } = jest.requireActual('@/engine/environment/env');
  return { ENV: { ...built, appMode: 'sit' } };
});

prepareScreenTests();

/**
 * The wire texts differ from the plain data, so an expected copy shows which of the two was taken.
 */
const request = {
  kind: 'http',
  source: 'RN',
  method: 'POST',
  url: 'https://example.com/pay?token=abc',
  requestData: { token: 'abc' },
  wireRequestData: 'sealed request',
  responseData: { pin: '1' },
  wireResponseData: 'sealed answer',
} as const;

/**
 * The id defaults to an empty string because addRecord may return undefined.
 */
const openRecord = (id = '', record?: InspectorRecord) =>
  openAlone(() => <NetworkInspectorDetailView id={id} record={record} />);

it('switches what is sensitive and what travelled apart, for texts, copies and toasts', async () => {
  const copy = jest.spyOn(clipboard, 'copyText').mockResolvedValue();
  // Only the latest call is compared, so earlier copies in the same test don't interfere.
  const expectCopy = async (button: string, text: string, toast: string) => {
    await press(button);
    expect(copy).toHaveBeenLastCalledWith(text);
    screen.getByText(toast);
  };
  await openRecord(addRecord(request));

  await expectCopy('📥 复制响应', '{\n  "pin": "[REDACTED]"\n}', '响应已复制（已脱敏）');
  await expectCopy(
    '🔗 复制 URL',
    'https://example.com/pay?token=[REDACTED]',
    'URL 已复制（已脱敏）',
  );
  // The cURL button belongs to the raw view, which is still off here.
  expect(screen.queryByText('📋 复制 cURL')).toBeNull();

  await press('🔒 看密文');
  screen.getByText('REQUEST（密文）');
  await expectCopy('📥 复制响应', 'sealed answer', '响应密文已复制');

  // Raw is switched on while the wire view is open, and leaving the wire view must not reset it.
  await press('👁 显示原始');
  await press('🔓 看明文');
  screen.getByText('RESPONSE');
  await expectCopy('📥 复制响应', '{\n  "pin": "1"\n}', '响应已复制（含原始敏感字段）');
  await expectCopy('🔗 复制 URL', request.url, 'URL 已复制（含原始 query）');

  // From here on each copy is refused, and the toast has to say so.
  copy.mockRejectedValue(new Error('denied'));
  await press('📋 复制全部');
  screen.getByText('复制失败，请重试');
});

it('follows a request to its end, unless it is shown a copy', async () => {
  // A pending request has no response yet, hence no button to copy one.
  const id = addRecord({ ...request, responseData: undefined, pending: true }) ?? '';
  await openRecord(id);
  expect(screen.queryByText('📥 复制响应')).toBeNull();
  // act lets React draw the store's change before the next check.
  act(() => updateRecord(id, { status: 500, failed: true, pending: false, responseData: 'late' }));
  screen.getByText('500');
  screen.getByText('late');
  act(clearRecords);
  screen.getByText('记录已不存在（环形缓冲已滚动淘汰，或已清空）');
  screen.unmount();

  // The store was cleared, so 'frozen' can come only from the record that is passed in.
  await openRecord(id, { ...request, id, screen: '', startTime: 0, responseData: 'frozen' });
  screen.getByText('frozen');
});

it('mutes an address that has a path', async () => {
  await openRecord(addRecord(request));
  await press('🔕 屏蔽');
  screen.getByText('已屏蔽该接口(不影响真实请求)');
  await press('🔔 恢复显示');
  screen.getByText('已恢复显示');
  screen.unmount();

  await openRecord(addRecord({ kind: 'webview', source: 'H5', url: 'https://example.com' }));
  // The press changes nothing, so no toast may appear. The pattern looks for 已屏蔽, which the
  // button's own label 屏蔽 doesn't match.
  await press('🔕 屏蔽');
  expect(screen.queryByText(/已屏蔽/)).toBeNull();
});
