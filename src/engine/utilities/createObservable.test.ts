/*
 * Checks when an observable tells its listeners and what a failing listener may disturb. Each test
 * builds its own observable, so no value or listener is shared.
 */
import { createObservable } from './createObservable';

test('tells its listeners of changes only, until they leave', () => {
  const observable = createObservable('idle');
  const seen: string[] = [];
  const leave = observable.subscribe(() => seen.push(observable.get()));

  observable.set('idle');
  observable.set('busy');
  observable.set('busy');
  leave();
  observable.set('done');

  expect(seen).toEqual(['busy']);
});

test('gives a taken value once', () => {
  const observable = createObservable<string | null>(null);
  const listener = jest.fn();
  observable.set('link');
  observable.subscribe(listener);

  // The first take puts `null` back, which is a change and calls the listener. The second sets
  // `null` over `null`, which is none.
  expect([observable.take(), observable.take()]).toEqual(['link', null]);
  expect(listener).toHaveBeenCalledTimes(1);
});

test('a listener that fails disturbs neither the others nor whoever sets the value', () => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  const observable = createObservable(0);
  const listener = jest.fn();
  observable.subscribe(() => {
    throw new Error('view gone');
  });
  observable.subscribe(listener);
  // Subscribing the same function again adds nothing, hence one call below.
  observable.subscribe(listener);

  observable.set(1);

  expect(listener).toHaveBeenCalledTimes(1);
  expect(error).toHaveBeenCalledTimes(1);
  error.mockRestore();
});
