/*
 * Drives the capture section the way a panel would: records go into the store, the section is
 * opened, and the returned object then steps back or asks for another filter. The tests check that
 * filter and search outlast a trip to a detail, and that a filter from outside takes effect.
 */
import { act, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { addRecord, clearRecords } from '@/engine/inspector/inspectorStore';
import { openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, press } from '@/testing/userActions';
import { NetworkCaptureSection } from './NetworkCaptureSection';

// Jest's transform lifts this call above the imports, so modules that read ENV while loading
// already see 'sit'. The other values stay real.
jest.mock('@/engine/environment/env', () => {
  const { ENV: built } = jest.requireActual('@/engine/environment/env');
  return { ENV: { ...built, appMode: 'sit' } };
});

prepareScreenTests();
// The store outlasts a single test, and records left over would spoil counts such as (1).
beforeEach(clearRecords);

const http = { kind: 'http', source: 'RN', method: 'POST' } as const;

/** The panel around the tool: `stepBack` is what its back key does, `jump` asks for other traffic. */
async function openTool(initialFilter?: 'http' | 'track') {
  // The callbacks write to this object after it is returned, so read panel.stepBack afresh each
  // time instead of taking it out once.
  const panel: { stepBack: (() => void) | null; jump: (kind: 'http' | 'track') => void } = {
    stepBack: null,
    jump: () => {},
  };
  await openAlone(() => {
    const [filter, setFilter] = useState(initialFilter);
    // Gives the test a way to change the prop of a section that is already mounted.
    panel.jump = setFilter;
    return (
      <NetworkCaptureSection
        initialFilter={filter}
        onBackHandlerChange={(stepBack) => {
          panel.stepBack = stepBack;
        }}
      />
    );
  });
  return panel;
}

it('shows the list as it was left when the panel steps back to it', async () => {
  addRecord({ ...http, url: '/first' });
  addRecord({ ...http, url: '/second' });
  addRecord({ kind: 'track', source: 'RN', eventName: 'first_event' });
  const panel = await openTool('http');
  // Case is ignored. 'first_event' holds the same word, but the http filter leaves it out, so the
  // count is 1.
  await fill('按 URL / 事件名搜索', 'FIRST');
  screen.getByText('网络 / 埋点 (1)');
  expect(panel.stepBack).toBeNull();

  await press('/first');
  screen.getByText('[POST] /first');
  act(() => panel.stepBack?.());
  screen.getByText('网络 / 埋点 (1)');
  expect(panel.stepBack).toBeNull();

  await press('📊 性能');
  screen.getByText('采样中…（每秒一个点）');
  // Unmounting with the performance view open must withdraw the handler too.
  screen.unmount();
  expect(panel.stepBack).toBeNull();
});

it('follows another request to see the traffic of one kind', async () => {
  addRecord({ ...http, url: '/request' });
  addRecord({ kind: 'track', source: 'RN', eventName: 'event' });
  const panel = await openTool('http');
  screen.getByText('/request');
  act(() => panel.jump('track'));
  screen.getByText('event');
  expect(screen.queryByText('/request')).toBeNull();
});
