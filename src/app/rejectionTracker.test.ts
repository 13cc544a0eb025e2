/*
 * Loads the tracker module afresh in each test, because it registers its handlers while it is
 * being imported, and then calls the registered `onUnhandled` itself to see what reaches the
 * console.
 */
import { trackRejections } from '@/platform/rejectionTracking';

jest.mock('@/platform/rejectionTracking', () => ({ trackRejections: jest.fn() }));

const track = jest.mocked(trackRejections);

afterEach(() => jest.restoreAllMocks());

// The last row has no prototype and so no `toString`: `String` throws on it, and the label falls
// back to the fixed text.
it.each([
  [new Error('offline'), 'offline'],
  [{ code: 9, msg: 'Card is closed' }, 'Card is closed'],
  ['推送权限未开启', '推送权限未开启'],
  [undefined, 'undefined'],
  [Object.create(null), '[unstringifiable rejection]'],
])('labels the rejection %p', (reason, label) => {
  const error = jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.isolateModules(() => require('./rejectionTracker'));
  track.mock.lastCall?.[0].onUnhandled(1, reason);
  expect(error).toHaveBeenCalledWith(`[unhandled-rejection] ${label}`, reason);
});

it('lets the application start where nothing can track', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  track.mockImplementationOnce(() => {
    throw new Error('no tracker');
  });
  jest.isolateModules(() => require('./rejectionTracker'));
  expect(warn).toHaveBeenCalledTimes(1);
});
