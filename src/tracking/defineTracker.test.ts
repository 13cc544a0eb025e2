import { appStore } from '@/engine/store/appStore';
import { changeLang } from '@/engine/store/slices/localizationSlice';
import { reportedCalls } from '@/platform/analytics';
import { defineTracker } from './defineTracker';
import {
  __resetTrackingContextForTests,
  getCommonParams,
  setActiveScreen,
  setPendingEntrySource,
} from './trackingContext';

beforeEach(() => {
  __resetTrackingContextForTests();
  appStore.dispatch(changeLang('en'));
  reportedCalls.length = 0;
});

it('remembers how the user came to the screen', () => {
  const sources = ['A', 'B', 'A', 'A', ''].map((screen) => {
    setActiveScreen(screen);
    return getCommonParams().entry_source;
  });
  expect(sources).toEqual(['app_launch', 'A', 'B', 'B', 'B']);

  setPendingEntrySource('push');
  setActiveScreen('A');
  expect(getCommonParams().entry_source).toBe('B');
  setActiveScreen('C');
  expect(getCommonParams().entry_source).toBe('push');
  setActiveScreen('D');
  expect(getCommonParams().entry_source).toBe('C');
});

describe('a tracker', () => {
  const table = { entryClick: { module: 'entry', event: 'click' } };

  it('lets later parameters win, but never an absent value', () => {
    const enrich = () => ({ entry_source: 'enriched', module: 'enriched', step: 1 });
    const track = defineTracker('flow_a', table, { enrich });
    track('entryClick', { module: 'x', language: undefined, step: null });
    expect(reportedCalls.at(-1)?.values).toEqual([
      'click',
      { flow: 'flow_a', module: 'x', language: 'en', entry_source: 'enriched', step: null },
    ]);
  });

  it('sends nothing for a key that it does not know, and goes on without a failing enrichment', () => {
    const track = defineTracker<string>('flow_a', table, {
      enrich: () => {
        throw new Error('broken');
      },
    });
    track('toString');
    expect(reportedCalls).toHaveLength(0);
    track('entryClick');
    expect(reportedCalls).toHaveLength(1);
  });
});
