import {
  flushAfterDebugPanelClosed,
  runAfterDebugPanelClosed,
  setDebugPanelOpen,
  subscribeDebugPanel,
} from './debugPanelOpen';

afterEach(() => {
  flushAfterDebugPanelClosed();
  setDebugPanelOpen(false);
});

test('Nothing waits for a panel that is closed', () => {
  expect(runAfterDebugPanelClosed(() => 'done')).toBe('done');
});

test('What was asked for under the panel runs once, in order, although one of it fails', () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const ran: string[] = [];
  setDebugPanelOpen(true);
  runAfterDebugPanelClosed(() => ran.push('first'));
  runAfterDebugPanelClosed(() => {
    throw new Error('broken');
  });
  expect(runAfterDebugPanelClosed(() => ran.push('last'))).toBeUndefined();
  expect(ran).toEqual([]);

  flushAfterDebugPanelClosed();
  flushAfterDebugPanelClosed();
  expect(ran).toEqual(['first', 'last']);
});

test('Listeners hear of changes alone', () => {
  const listener = jest.fn();
  const unsubscribe = subscribeDebugPanel(listener);
  setDebugPanelOpen(false);
  setDebugPanelOpen(true);
  setDebugPanelOpen(true);
  expect(listener).toHaveBeenCalledTimes(1);
  unsubscribe();
});
