import { planPhoto } from './planPhoto';

it.each([
  // From the larger side of the phone's camera down to the width that uploads have.
  { seen: [3000, 4000], isTurned: false, size: [800, 1066.67], top: 266.83, height: 533 },
  // A small photo keeps its width.
  { seen: [600, 800], isTurned: false, size: [600, 800], top: 200.13, height: 399.75 },
  // One taken sideways stands upright first, so that nothing is squeezed.
  { seen: [4000, 3000], isTurned: true, size: [800, 1066.67], top: 266.83, height: 533 },
])('makes $size of $seen', ({ seen, isTurned, size, top, height }) => {
  const photo = { width: seen[0] ?? 0, height: seen[1] ?? 0 };
  const whole = {
    isTurned,
    size: { width: size[0], height: expect.closeTo(size[1] ?? 0) },
    quality: 0.5,
  };
  expect(planPhoto(photo, 800, false)).toEqual(whole);
  expect(planPhoto(photo, 800, true)).toEqual({
    ...whole,
    crop: {
      originX: 0,
      originY: expect.closeTo(top),
      width: size[0],
      height: expect.closeTo(height),
    },
  });
});
