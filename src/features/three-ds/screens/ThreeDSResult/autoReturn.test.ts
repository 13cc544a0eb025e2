/*
 * Runs lists of events through nextReturn, starting from waitingReturn, and compares the state at
 * the end.
 */
import { type AutoReturnEvent, nextReturn, waitingReturn } from './autoReturn';

const SECOND = 'secondPassed';

// A second 'ready' must not restart the count, an interruption can't take back a return that is
// due, and 'ended' is final.
test.each<[AutoReturnEvent[], object]>([
  [['ready'], { name: 'counting', secondsLeft: 3 }],
  [['ready', SECOND, 'ready'], { name: 'counting', secondsLeft: 2 }],
  [['ready', SECOND, SECOND, SECOND], { name: 'due' }],
  [['ready', SECOND, SECOND, SECOND, 'interrupted'], { name: 'due' }],
  [['ready', 'interrupted', SECOND, 'ready'], { name: 'ended' }],
  [['interrupted', 'ready'], { name: 'ended' }],
  [[SECOND], { name: 'waiting' }],
])('after %j the return is %j', (events, state) => {
  expect(events.reduce(nextReturn, waitingReturn)).toEqual(state);
});
