/*
 * Checks the key-value storage that spreads texts over two stores, and the login token on its way
 * from the service through the provider to the root. The tests share one service instance, whose
 * observers can't be removed: they pile up from test to test, and only the token is reset before
 * each. The last test needs a service whose first read of the storage is still under way, so it
 * loads a second copy of the module.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { plainStore } from '@/platform/plainStore';
import { secureStore } from '@/platform/secureStore';
import { EngineProvider } from './EngineProvider';
import { TokenService } from './TokenService';
import { VELKSecureStore } from './VELKSecureStore';

const tokenService = TokenService.getInstance();

const LastHeard = ({ heard }: { heard: unknown[] }) => <Text>{`token ${heard.at(-1)}`}</Text>;

beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation(() => {});
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  await tokenService.removeToken();
});

afterEach(() => {
  jest.restoreAllMocks();
});

describe('the secure key-value store', () => {
  it.each([
    [2000, 'secure'],
    [2001, 'plain'],
  ])('keeps a text of %d characters in the %s store alone', async (length, place) => {
    // Both stores start with an old text, so a write that left the other store alone would show up
    // as 'old' instead of null. 2000 characters are the most that the secure store is given.
    const value = 'x'.repeat(length);
    await secureStore.setItem('hint', 'old');
    await plainStore.setItem('hint', 'old');
    await VELKSecureStore.setItem('hint', value);
    expect(await secureStore.getItem('hint')).toBe(place === 'secure' ? value : null);
    expect(await plainStore.getItem('hint')).toBe(place === 'plain' ? value : null);
    expect(await VELKSecureStore.getItem('hint')).toBe(value);
  });

  it('reads the plain store where the secure one holds nothing, can’t be read or is missing', async () => {
    await secureStore.setItem('hint', '');
    await plainStore.setItem('hint', 'plain');
    expect(await VELKSecureStore.getItem('hint')).toBe('plain');
    jest.spyOn(secureStore, 'getItem').mockRejectedValueOnce(new Error('refused key'));
    expect(await VELKSecureStore.getItem('hint')).toBe('plain');

    // Without a secure store even a text that would fit goes to the plain one.
    jest.spyOn(secureStore, 'isAvailable').mockRejectedValue(new Error('missing'));
    await VELKSecureStore.setItem('hint', 'short');
    expect(await plainStore.getItem('hint')).toBe('short');
  });

  it('deletes from one store when the other fails', async () => {
    await plainStore.setItem('hint', 'plain');
    jest.spyOn(secureStore, 'deleteItem').mockRejectedValue(new Error('locked'));
    await VELKSecureStore.deleteItem('hint');
    expect(await plainStore.getItem('hint')).toBeNull();
  });
});

describe('the login token', () => {
  it('is told to observers, never stored, and gone at once when it is removed', async () => {
    await plainStore.setItem('velk-token', 'from an earlier version');
    const heard: unknown[] = [];
    tokenService.onTokenChange((token) => heard.push([token, tokenService.getTokenCache()]));
    const login = tokenService.getLogin();
    tokenService.setToken('T-1');
    expect(tokenService.getLogin()).not.toBe(login);

    const removal = tokenService.removeToken();
    expect(tokenService.getTokenCache()).toBeNull();
    // Observers run before the cache changes, so each pair holds the new token and the previous
    // one. The first null is what the removal before the test left behind.
    expect(heard).toEqual([
      ['T-1', null],
      [null, 'T-1'],
    ]);
    await removal;
    expect(await VELKSecureStore.getItem('velk-token')).toBeNull();
  });

  it('reaches the root before its children are there, and holds one place for it', () => {
    const heard: unknown[] = [];
    const register = jest.spyOn(tokenService, 'onTokenChange');
    tokenService.setToken('T-1');
    const root = (observer: (token: unknown) => void) => (
      <EngineProvider onTokenChange={observer}>
        <LastHeard heard={heard} />
      </EngineProvider>
    );
    render(root((token) => heard.push(token)));
    expect(screen.getByText('token T-1')).toBeTruthy();

    const other = jest.fn();
    screen.rerender(root(other));
    // A rerender announces the token again but registers nobody, so the observer of the second
    // render hears nothing.
    expect(register).toHaveBeenCalledTimes(1);
    expect(other).not.toHaveBeenCalled();
  });

  it('has room for fifteen observers', () => {
    const register = () => tokenService.onTokenChange(() => {});
    expect(() => {
      // Every pass makes a new function, since a known one takes no further place. The two tests
      // above have left one observer each, so thirteen passes fill the pool and the fourteenth
      // throws.
      for (let count = 0; count < 15; count += 1) register();
    }).toThrow('Excess onTokenChange Observer, Max 15');
  });
});

it('a token set while the storage is read is not overwritten by what it held', async () => {
  await plainStore.setItem('velk-token', 'old');
  let fresh: TokenService | undefined;
  jest.isolateModules(() => {
    jest.doMock('@/platform/plainStore', () => ({ plainStore }));
    fresh = require('./TokenService').TokenService.getInstance();
  });
  // The constructor is still waiting for the storage here. When 'old' arrives, the cache is no
  // longer undefined and the stored token is dropped.
  fresh?.setToken('T-2');
  await new Promise(setImmediate);
  expect(fresh?.getTokenCache()).toBe('T-2');
});
