/*
 * Lets an applicant choose a credit limit on a slider, with a bubble above the thumb that shows
 * the amount. The form and the limits are in dollars while the slider counts in steps of 100, so
 * values are divided on the way in and multiplied on the way out. The widths of the track and the
 * bubble are measured on layout and kept in state, and placeBubble works out the bubble's place
 * from them. When the limits change, the amount is brought back within them.
 */
import { useState } from 'react';
import type { Control, FieldPath, FieldValues } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { ApplyMenuIcon } from '@/design/icons/applicationIcons';
import { radius } from '@/design/spacing';
import { useLocalization } from '@/i18n/useLocalization';
import { Slider, SliderFilledTrack, SliderThumb, SliderTrack } from '@/kit/choice/Slider';
import { getCurrencyAmount } from '@/kit/display/currencyObj';
import { TextAmount } from '@/kit/display/TextAmount';
import { Text } from '@/kit/text/Text';
import { placeBubble } from './creditLimitBubble';
import { useDefaultValue, useFormField } from './useFormField';

export type FormSliderProps<Values extends FieldValues> = {
  control: Control<Values>;
  name: FieldPath<Values>;
  /** In whole dollars, like the limits. */
  defaultValue?: number | null;
  /**
   * Dollars, and the smaller one must not exceed the larger, or the clamping below would give an
   * amount under the minimum.
   */
  limitData: { preCreditLimitMin: number; preCreditLimitMax: number };
};

/** The slider moves in steps of this many dollars. */
const STEP = 100;
const CURRENCY = 'SGD';
/**
 * Stands for the track's width until the first layout reports the real one, so the bubble can be
 * placed in the first render.
 */
const UNMEASURED_WIDTH = 320;
const POINTER_SIZE = 12;

/** The credit limit that an applicant prefers, in hundreds. */
export function FormSlider<Values extends FieldValues>({
  control,
  name,
  defaultValue,
  limitData: { preCreditLimitMin, preCreditLimitMax },
}: FormSliderProps<Values>) {
  const { t } = useLocalization();
  // A default of 0 counts as none, as null does, and the minimum takes its place.
  const start = defaultValue || preCreditLimitMin;
  const field = useFormField({ control, name, defaultValue: start });
  const [trackWidth, setTrackWidth] = useState(UNMEASURED_WIDTH);
  // Zero until the bubble has been laid out; the measured width then causes a second render that
  // places it properly.
  const [bubbleWidth, setBubbleWidth] = useState(0);

  // Counted in steps: a limit of 5000 dollars is position 50. Before the form holds a value, the
  // start amount is shown.
  const position = Number(field.value ?? start) / STEP;
  const minimum = preCreditLimitMin / STEP;
  const maximum = preCreditLimitMax / STEP;
  const bubble = placeBubble({
    position,
    minimum,
    maximum,
    trackWidth,
    bubbleWidth,
  });

  // What was chosen stays when other limits arrive, as far as they allow it.
  const writeLimit = (given: number) => {
    // An entry in the form wins over the given start, then the result is clamped. With limits of
    // 500 and 6000, a chosen 8000 becomes 6000 and a chosen 300 becomes 500.
    const amount = field.hasEntry() ? Number(field.value) : given;
    field.rewrite(Math.min(Math.max(amount, preCreditLimitMin), preCreditLimitMax));
  };
  // The limits are joined into one text, such as 500-6000, so that a change of either is noticed
  // even when the start amount stays the same.
  useDefaultValue(start, writeLimit, `${preCreditLimitMin}-${preCreditLimitMax}`);

  // The bubble is moved by a transform, which does not affect layout, so shifting it does not set
  // off another measurement. The pointer is placed by its centre, hence the half of its size taken
  // off. The slider's steps are turned back into dollars before they are written, so 50 is stored
  // as 5000.
  return (
    <View style={styles.field}>
      <View
        onLayout={({ nativeEvent }) => setBubbleWidth(nativeEvent.layout.width)}
        style={[styles.bubble, { transform: [{ translateX: bubble.left }] }]}
      >
        <View style={[styles.pointer, { left: bubble.pointer - POINTER_SIZE / 2 }]} />
        <TextAmount variant="heading-xs" currency={CURRENCY} value={position * STEP} />
      </View>
      <Slider
        size="lg"
        showHalo={false}
        accessibilityLabel={t('apply_form_credit_limit_title')}
        valueText={getCurrencyAmount(position * STEP, CURRENCY)}
        value={position}
        minValue={minimum}
        maxValue={maximum}
        onChange={(next) => field.write(next * STEP)}
        onLayout={({ nativeEvent }) => setTrackWidth(nativeEvent.layout.width)}
      >
        <SliderTrack gradient={trackGradient}>
          <SliderFilledTrack />
        </SliderTrack>
        <SliderThumb>
          <ApplyMenuIcon />
        </SliderThumb>
      </Slider>
      <View style={styles.limits}>
        <TextAmount variant="body-md" currency={CURRENCY} value={preCreditLimitMin} />
        <TextAmount variant="body-md" currency={CURRENCY} value={preCreditLimitMax} />
      </View>
      <Text color="text-sec" textAlign="center">
        {t('apply_form_credit_limit_tip')}
      </Text>
    </View>
  );
}

/**
 * Runs straight from left to right: start and end differ in x alone. Each colour needs its own
 * location, in rising order.
 */
const trackGradient = {
  colors: ['#5CE59D', '#86B2FF', colors.brand.blueHover],
  locations: [0.0132, 0.5192, 0.9901],
  start: [0, 0],
  end: [1, 0],
} satisfies Parameters<typeof SliderTrack>[0]['gradient'];

/**
 * alignSelf keeps the bubble as wide as its amount; stretched over the column, it would report the
 * full width and be placed wrongly. The pointer is a square turned by 45 degrees whose lower half
 * sticks out below the bubble as a tip.
 */
const styles = StyleSheet.create({
  field: { width: '100%', gap: 12 },
  bubble: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    height: 40,
    paddingHorizontal: 12,
    borderRadius: radius.xxs,
    backgroundColor: colors.background.formStrong,
  },
  pointer: {
    position: 'absolute',
    bottom: -POINTER_SIZE / 2,
    width: POINTER_SIZE,
    height: POINTER_SIZE,
    backgroundColor: colors.background.formStrong,
    transform: [{ rotate: '45deg' }],
  },
  limits: { flexDirection: 'row', justifyContent: 'space-between' },
});
