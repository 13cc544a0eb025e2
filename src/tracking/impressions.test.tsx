import { useIsFocused } from '@react-navigation/native';
import { View } from 'react-native';
import { goElsewhere, openAlone } from '@/testing/openAlone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack } from '@/testing/userActions';
import { createImpressionController, visibleRatio } from './impressionController';
import { useImpression } from './useImpression';
import { useImpressionScope } from './useImpressionScope';
import { usePageView } from './usePageView';

prepareScreenTests();

const window = { width: 400, height: 800 };

it.each([
  [{ x: 0, y: -50, width: 100, height: 100 }, 0.5],
  [{ x: 0, y: -51, width: 100, height: 100 }, 0.49],
  [{ x: 350, y: 750, width: 100, height: 100 }, 0.25],
  [{ x: 400, y: 0, width: 100, height: 100 }, 0],
  [{ x: 0, y: 0, width: 0, height: 100 }, 0],
  [{ x: -100, y: -100, width: 800, height: 1000 }, 0.4],
])('of %o %d is visible', (rectangle, ratio) => {
  expect(visibleRatio(rectangle, window)).toBeCloseTo(ratio);
});

it('fires once in a visit, also when tests overlap and other views fail', async () => {
  const controller = createImpressionController();
  const onVisible = jest.fn();
  controller.register(1, {
    measure: () => Promise.reject(new Error('gone')),
    onVisible,
  });
  controller.register(2, { measure: async () => ({ x: 0, y: 0, ...window }), onVisible });
  await Promise.all([controller.tick(window), controller.tick(window)]);
  expect(onVisible).toHaveBeenCalledTimes(1);
  controller.resetFired();
  await controller.tick(window);
  expect(onVisible).toHaveBeenCalledTimes(2);
});

const track = jest.fn();
const seen = jest.fn();

function Watched() {
  const isFocused = useIsFocused();
  usePageView(track, 'view', () => ({ isFocused }));
  const impression = useImpression(useImpressionScope(), seen);
  return <View {...impression} />;
}

it('reports each visit of a screen and what was seen in it once', async () => {
  jest
    .spyOn(View.prototype, 'measureInWindow')
    .mockImplementation((tell: (...place: number[]) => void) => tell(0, 0, 10, 10));
  await openAlone(Watched);
  await pass(500);
  expect([track.mock.calls.length, seen.mock.calls.length]).toEqual([1, 1]);
  await goElsewhere();
  await pass(500);
  await goBack();
  await pass(500);
  expect([track.mock.calls.length, seen.mock.calls.length]).toEqual([2, 2]);
});
