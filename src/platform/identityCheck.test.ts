import { startIdentityCheck } from './identityCheck';

const listeners = new Map<string, (outcome?: object) => void>();
const mockService = {
  initialize: jest.fn(),
  start: jest.fn(),
  addListener: (event: string, listener: () => void) => {
    listeners.set(event, listener);
    return { remove: () => listeners.delete(event) };
  },
};
jest.mock('expo', () => ({ requireOptionalNativeModule: () => mockService }));

const start = () => {
  const heard = { onResult: jest.fn(), onError: jest.fn() };
  return { ...heard, stop: startIdentityCheck('token', 'SG', heard) };
};

it.each([
  ['EventResult', { code: '0000' }, 'onResult'],
  ['EventError', undefined, 'onError'],
] as const)('hears one outcome of a check: %s', (event, outcome, heard) => {
  const check = start();
  expect(mockService.initialize).toHaveBeenCalledWith('token', 'SG');
  expect(mockService.start).toHaveBeenCalled();
  listeners.get(event)?.(outcome);
  expect(check[heard]).toHaveBeenCalledTimes(1);
  expect(listeners.size).toBe(0);
});

it('hears nothing once it was stopped', () => {
  start().stop();
  expect(listeners.size).toBe(0);
});
