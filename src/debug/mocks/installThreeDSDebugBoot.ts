import { ENV } from '@/engine/environment/env';
import { whenNavigationIsReady } from '@/engine/navigation/whenNavigationIsReady';
import { getThreeDSController } from '@/features/three-ds/offers/getThreeDSController';
import { setThreeDSMockBackEnd } from '@/features/three-ds/offers/mockBackEnd';
import { setPending3ds } from '@/features/three-ds/offers/parkedChallenge';
import { getInitialAddress, onAddress } from '@/platform/links';
import { isThreeDSDebugUrl } from '../isThreeDSDebugUrl';
import { newMockChallengeId } from './mockRun';
import { mockThreeDSApi } from './mockThreeDSApi';
import { readScenario } from './scenarios';
import {
  armThreeDSMockFromPush,
  getMockDevice,
  getThreeDSMock,
  noteMockPushedId,
  setThreeDSMock,
} from './threeDSMock';

/** The first screen has settled by then. */
const OPENING_DELAY_MS = 1500;

let isInstalled = false;

/**
 * Puts the mock back end of online approval in its place, and has links start its scenarios from
 * outside the application. Once in the life of the process, and never in production.
 */
export function installThreeDSDebugBoot(): void {
  if (ENV.appMode === 'prod' || isInstalled) return;
  isInstalled = true;
  setThreeDSMockBackEnd({
    getThreeDSMock,
    getMockDevice,
    mockThreeDSApi,
    armThreeDSMockFromPush,
    noteMockPushedId,
  });
  onAddress(followDebugUrl);
  getInitialAddress().then(
    (address) => address && followDebugUrl(address),
    () => {},
  );
}

/** For example `<scheme>://__3ds__?scenario=otpOnly&open=1`. */
function followDebugUrl(address: string): void {
  if (!isThreeDSDebugUrl(address)) return;
  const [, query = ''] = address.split(/[?#]/);
  const parameters = new URLSearchParams(query);
  const scenario = readScenario(parameters.get('scenario'));
  const open = parameters.get('open') === '1';
  const park = parameters.get('park') === '1';
  console.info('[3ds] debug url trigger', { scenario, open, park });

  if (scenario) setThreeDSMock(scenario);
  if (park) setPending3ds(newMockChallengeId(), 'push');
  else if (open) whenNavigationIsReady(() => setTimeout(openMockChallenge, OPENING_DELAY_MS));
}

function openMockChallenge(): void {
  void getThreeDSController().openChallenge(newMockChallengeId(), 'push');
}
