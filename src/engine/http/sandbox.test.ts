/*
 * Sends requests from the real client over HTTP to a sandbox server on this machine. Setup hands
 * the server the client's keys, starts it and points both `ENV.baseUrl` and the client at its
 * port. `signIn` logs a sandbox customer in and stores the token that later calls of the same test
 * rely on. Faults and ended logins are arranged through `sandbox.world()`; the sandbox and the
 * clock offset are reset before each test.
 */
import { ENV } from '@/engine/environment/env';
import { TokenService } from '@/engine/session/TokenService';
import { buildSettings } from '@/platform/buildSettings';
import { quietConsole } from '@/testing/quietConsole';
import { createSandbox, type Sandbox } from '../../../sandbox/createSandbox';
import { createHTTPClient } from './createHTTPClient';
import { setEncipherOverrideMem } from './encipherOverride';
import { resetClockOffset, updateClockOffset } from './serverClock';

/**
 * The client and the stand-in server know the wire format from two implementations: here they meet
 * on a real connection.
 */
let sandbox: Sandbox;
// Jest resolves the build for React Native, which has no network here.
const { getAdapter } = jest.requireActual<typeof import('axios')>('axios/dist/node/axios.cjs');
const client = createHTTPClient({ adapter: getAdapter('http') });
/**
 * A copy, taken before the keys are added below, so that `afterAll` can put the environment back.
 */
const environment = { ...process.env };

beforeAll(async () => {
  process.env.VELK_REQUEST_SIGNING_KEY = buildSettings.requestSigningKey;
  process.env.VELK_REQUEST_WRAPPING_KEY = buildSettings.requestWrappingKey;
  process.env.VELK_REQUEST_VECTOR = buildSettings.requestVector;
  sandbox = createSandbox({ application: { address: '' } });
  // Port 0 asks for any free port, so the address is known only once the server listens. The
  // client already exists by then and needs its own default changed too.
  ENV.baseUrl = `http://127.0.0.1:${await sandbox.listen(0)}`;
  client.defaults.baseURL = ENV.baseUrl;
});

afterAll(async () => {
  process.env = environment;
  await sandbox.close();
});

beforeEach(() => {
  quietConsole();
  resetClockOffset();
  sandbox.reset();
});

async function signIn() {
  const customer = sandbox.world().customers.find((one) => !one.signsInWithCode);
  if (!customer) throw new Error('The sandbox has nobody who signs in by password');
  const { areaCode, phoneNumber, password } = customer;
  // The spaces have to be trimmed by the client, or the number wouldn't match the customer's.
  const body = { areaCode, phoneNumber: ` ${phoneNumber} `, password };
  const answer = await client.post('/velk-service-auth/login/password', body);
  await TokenService.getInstance().setToken(answer.data.data.token);
  return customer;
}

it.each(['21', '-1'] as const)('they understand each other, encryption %s', async (mode) => {
  // The override '-1' counts in a test build; production would go on encrypting.
  ENV.appMode = 'sit';
  setEncipherOverrideMem(mode);
  const { userId } = await signIn();
  const answer = await client.post('/velk-service-user/customer/info');
  expect(answer.data).toMatchObject({ code: 0, data: { userId } });
  setEncipherOverrideMem(undefined);
});

it('a phone with a wrong clock is heard at the second attempt', async () => {
  // Sets the offset to about minus one hour, so the first signature carries a time that the server
  // refuses.
  updateClockOffset(new Date(Date.now() - 3_600_000).toUTCString());
  await signIn();
  expect(console.warn).toHaveBeenCalledWith(expect.stringContaining('time window'), {
    url: '/velk-service-auth/login/password',
  });
});

it('a login that the server ended is over, but an HTTP status 401 ends none', async () => {
  await signIn();
  const path = '/velk-service-user/customer/info';
  // This fails at the HTTP level, so the rejection is an axios error with a `response`. The ended
  // login below comes as an envelope with a code, and the envelope itself is the rejection.
  sandbox.world().faults.order({ path, status: 401 });
  await expect(client.post(path)).rejects.toMatchObject({ response: { status: 401 } });
  expect(TokenService.getInstance().getTokenCache()).toBeTruthy();

  sandbox.world().logins.endAll();
  await expect(client.post(path)).rejects.toMatchObject({ code: expect.any(Number), data: null });
  expect(TokenService.getInstance().getTokenCache()).toBeNull();
});

it('a file that has not changed is answered with 304', async () => {
  const address = `${ENV.baseUrl}/velk-public/app/rn/zelvor_case_approve.json`;
  const first = await client.get(address, { baseURL: '' });
  const headers = { 'If-None-Match': first.headers.etag };
  // By default axios rejects a 304, so this also shows that the client lets it through.
  const second = await client.get(address, { baseURL: '', headers });
  expect([first.status, second.status]).toEqual([200, 304]);
});

it('a call that takes too long fails with the time that it had', async () => {
  const path = '/velk-service-user/customer/info';
  sandbox.world().faults.order({ path, delay: 200 });
  await expect(client.post(path, {}, { timeout: 50 })).rejects.toThrow('timeout of 50ms');
});
