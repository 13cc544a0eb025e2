/*
 * Drives the whole overlay through its visible labels while records are added to the real store
 * behind it. The tests cover pausing, clearing, muting, the collapsed ball and the way to the
 * developers' panel. Changes made outside a press are wrapped in `act`, so that the overlay has
 * rendered them before the next check.
 */
import { act, screen } from '@testing-library/react-native';
import { addRecord, clearRecords, updateRecord } from '@/engine/inspector/inspectorStore';
import { openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { clearMutedUrls, muteUrl } from '../traffic/mutedPaths';
import { TrackHud } from './TrackHud';
import { getCaptureJumpKind, getCaptureJumpToken, setTrackHudVisible } from './trackHudStore';

// Jest lifts this above the imports, so modules already find the replaced mode when they load. The
// other values stay as built.
jest.mock('@/engine/environment/env', () => {
  const { ENV: built } = jest.requireActual('@/engine/environment/env');
  return { ENV: { ...built, appMode: 'sit' } };
});

prepareScreenTests();
// Records, muted paths and settings live in modules and would otherwise carry over from one test
// to the next.
beforeEach(() => {
  clearRecords();
  clearMutedUrls();
  setTrackHudVisible(true);
});

const report = (eventName: string) => addRecord({ kind: 'track', source: 'RN', eventName }) ?? '';
const request = (url: string) => addRecord({ kind: 'http', source: 'RN', url }) ?? '';

it('keeps a paused tab as it was, also in the detail, until it goes on', async () => {
  const first = report('first');
  await openAlone(TrackHud);
  await press('⏸ 埋点');
  // One new record and one change to an old one: the first must stay out of the list, the second
  // out of the opened detail.
  act(() => {
    report('second');
    updateRecord(first, { eventParams: 'changed' });
  });
  // The tab's number is live although its rows stand still.
  screen.getByText('埋点 ⏸2');
  expect(screen.queryByText('second')).toBeNull();
  await press('first');
  expect(screen.queryByText('changed')).toBeNull();
  await press('‹ 返回');

  await press('已暂停埋点 · 期间新增 1 条 · 点此继续');
  await press('second');
  screen.getByText('⚡ second');
});

it('clears both tabs and lets them go on', async () => {
  report('event');
  request('/request');
  await openAlone(TrackHud);
  await press('⏸ 埋点');
  await press('⏸ 网络');
  await press('清空');
  screen.getByText('暂无埋点');
  act(() => void request('/another'));
  await press('网络 1');
  screen.getByText('/another');
});

it('counts muted requests without listing them', async () => {
  request('/muted');
  request('/heard');
  await openAlone(TrackHud);
  await press('网络 2');
  act(() => muteUrl('/muted'));
  screen.getByText('/heard');
  expect(screen.queryByText('/muted')).toBeNull();
  await press('收起');
  screen.getByText('2');
  // With the two from the start this makes 100. The ball shows anything above 99 as "99+", the
  // panel the exact number.
  for (let count = 0; count < 98; count += 1) act(() => void request('/heard'));
  await press('99+');
  screen.getByText('网络 100');
});

it('asks for the panel with its tab, and closes with what it had open', async () => {
  report('event');
  await openAlone(TrackHud);
  // The token only grows and is not reset between tests, so the check is relative to its value
  // here.
  const token = getCaptureJumpToken();
  await press('网络 0');
  await press('面板');
  expect([getCaptureJumpToken(), getCaptureJumpKind()]).toEqual([token + 1, 'http']);

  await press('埋点 1');
  await press('event');
  // Hiding unmounts the part that remembers the opened record, so the list comes back without the
  // detail.
  act(() => setTrackHudVisible(false));
  expect(screen.queryByText('‹ 返回')).toBeNull();
  act(() => setTrackHudVisible(true));
  screen.getByText('event');
  expect(screen.queryByText('‹ 返回')).toBeNull();
});
