/*
 * Checks where scanned codes lead: a missing action counts as "1", the card's page is kept for
 * `scanType` 1 alone, and a web page without an address leads nowhere.
 */
import { scanStep } from './scanSteps';

const actionUrl = 'https://a.example';

test.each([
  [
    { scanType: 1, actionUrl },
    { kind: 'application', page: actionUrl },
  ],
  [{ action: '1', scanType: 2, actionUrl }, { kind: 'application' }],
  [{ action: '1', scanType: 3 }, { kind: 'application' }],
  [{}, { kind: 'application' }],
  [
    { action: '2', actionUrl },
    { kind: 'webPage', url: actionUrl },
  ],
  [{ action: '2' }, { kind: 'nothing' }],
  [{ action: '3', actionUrl }, { kind: 'nothing' }],
])('the code %j leads to %j', (code, step) => {
  expect(scanStep(code)).toEqual(step);
});
