/*
 * Plays the vendor's events through React Native's device emitter, and checks that a check reports
 * one outcome, or none once it was stopped.
 */
import { DeviceEventEmitter, NativeModules } from 'react-native';
import { startIdentityCheck } from './identityCheck';

const service = {
  initialize: jest.fn(),
  start: jest.fn(),
  // `NativeEventEmitter` calls these two as listeners come and go.
  addListener: () => {},
  removeListeners: () => {},
};
NativeModules.JumioMobileSDK = service;

const start = () => {
  const heard = { onResult: jest.fn(), onError: jest.fn() };
  return { ...heard, stop: startIdentityCheck('token', 'SG', heard) };
};

it.each([
  ['EventResult', { code: '0000' }, 'onResult'],
  ['EventError', undefined, 'onError'],
] as const)('hears one outcome of a check: %s', (event, outcome, heard) => {
  const check = start();
  expect(service.initialize).toHaveBeenCalledWith('token', 'SG');
  expect(service.start).toHaveBeenCalled();
  // The second event finds both subscriptions removed by the first, so one call is recorded: with
  // the result for `onResult`, without arguments for `onError`.
  for (const told of [outcome, { code: 'of the next check' }]) DeviceEventEmitter.emit(event, told);
  expect(check[heard].mock.calls).toEqual([outcome ? [outcome] : []]);
});

it('hears nothing once it was stopped', () => {
  const { stop, onResult } = start();
  stop();
  DeviceEventEmitter.emit('EventResult', { code: '0000' });
  expect(onResult).not.toHaveBeenCalled();
});
