export type SliderScale = {
  minValue: number;
  maxValue: number;
  /** 0 or less leaves values between the steps. */
  step: number;
};

function clamp(value: number, low: number, high: number) {
  return Math.min(Math.max(value, low), high);
}

export function fillRatio(value: number, { minValue, maxValue }: SliderScale) {
  if (maxValue === minValue) return 0;
  return clamp((value - minValue) / (maxValue - minValue), 0, 1);
}

function snap(value: number, { minValue, step }: SliderScale) {
  if (step <= 0) return value;
  return Math.round((value - minValue) / step) * step + minValue;
}

/** The value under a finger that is `x` from the left edge of a slider `width` wide. */
export function valueAt(x: number, width: number, scale: SliderScale) {
  const { minValue, maxValue } = scale;
  if (width <= 0) return minValue;

  const value = clamp(x / width, 0, 1) * (maxValue - minValue) + minValue;
  return snap(clamp(value, minValue, maxValue), scale);
}

/** One step further, for those who can't drag; without steps a hundredth of the range. */
export function steppedValue(value: number, direction: 1 | -1, scale: SliderScale) {
  const { minValue, maxValue, step } = scale;
  const stride = step > 0 ? step : (maxValue - minValue) / 100;
  return clamp(value + direction * stride, minValue, maxValue);
}
