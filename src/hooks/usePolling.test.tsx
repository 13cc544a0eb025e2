/*
 * Mounts a component that polls once a second and counts the questions asked within three seconds
 * of test time while its screen is in front, covered, in front again and unmounted.
 */
import { screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { goElsewhere, openAlone } from '@/testing/openAlone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack } from '@/testing/userActions';
import { usePolling } from './usePolling';

prepareScreenTests();

const ask = jest.fn(async () => 'waiting');

function Waiting() {
  const { start } = usePolling({ ask, onAnswer: () => 'again', interval: 1000 });
  useEffect(() => start('order'), [start]);
  return null;
}

it('asks while its screen is in front, and never after it has closed', async () => {
  const questionsWithin = async (seconds: number) => {
    // Earlier calls are forgotten first, so 3 seconds at an interval of 1000 give exactly 3.
    ask.mockClear();
    await pass(seconds * 1000);
    return ask.mock.calls.length;
  };
  await openAlone(Waiting);
  expect(await questionsWithin(3)).toBe(3);
  await goElsewhere();
  expect(await questionsWithin(3)).toBe(0);
  await goBack();
  expect(await questionsWithin(3)).toBe(3);
  screen.unmount();
  expect(await questionsWithin(3)).toBe(0);
});
