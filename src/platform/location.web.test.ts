/*
 * Runs requestLocationPermission against a fake navigator: a position that times out still counts
 * as permission, a refusal doesn't.
 */
import { requestLocationPermission } from './location.web';

const DENIED = 1;
const TIMEOUT = 3;

/** Answers as browsers do on a computer that never finds out where it is. */
const findNothing: Geolocation['getCurrentPosition'] = (_onFound, onFailed, options) => {
  // A read that sets no timeout would get no answer at all, and the test would hang until it
  // fails.
  if (options?.timeout) onFailed?.(failure(TIMEOUT));
};

/**
 * Takes the place of the global class, because the tested code uses instanceof and reads
 * PERMISSION_DENIED from the error itself.
 */
class PositionError {
  readonly PERMISSION_DENIED = DENIED;
  constructor(readonly code: number) {}
}

const failure = (code: number) => new PositionError(code) as unknown as GeolocationPositionError;

test.each([
  ['a position that is never found', findNothing, true],
  ['a customer who says no', (_, onFailed) => onFailed?.(failure(DENIED)), false],
] as [string, Geolocation['getCurrentPosition'], boolean][])(
  'the question for the permission ends with %s',
  async (_, getCurrentPosition, isGranted) => {
    const navigator = { geolocation: { getCurrentPosition } };
    Object.assign(globalThis, { GeolocationPositionError: PositionError, navigator });
    expect(await requestLocationPermission()).toBe(isGranted);
  },
);
