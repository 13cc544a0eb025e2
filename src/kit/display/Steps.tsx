/*
 * Draws a row of dots joined by lines, with a label under each, coloured up to the current step.
 * The step is first brought within the range of labels, and colours, label weight and the spoken
 * description all follow from that one number. Screen readers get the row as a single element.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type ColorToken, semanticColors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { useLocalization } from '@/i18n/useLocalization';
import { Text } from '../text/Text';

export type StepsProps = {
  /** One for each step. */
  labels: readonly string[];
  /** Counted from 1. */
  current: number;
  style?: StyleProp<ViewStyle>;
};

function stepWithin(count: number, current: number) {
  // With 3 labels, 5 becomes 3, 0 becomes 1 and 2.4 becomes 2. Without labels the upper bound is
  // still 1, so the result never falls below the first step.
  return Math.min(Math.max(Math.round(current), 1), Math.max(count, 1));
}

/** Shows how far a flow of several steps has come. */
export function Steps({ labels, current, style }: StepsProps) {
  const { t } = useLocalization();
  const currentStep = stepWithin(labels.length, current);
  // Each link between dots is two half lines, and both take the colour of the later step. At step
  // 2 of 3 the link from 1 to 2 is blue and both halves from 2 to 3 are grey.
  const reachColor = (step: number): ColorToken =>
    step <= currentStep ? 'brand-blue' : 'icon-secondary';

  return (
    <View
      accessible
      role="group"
      accessibilityLabel={t('common_step_of', {
        step: currentStep,
        count: labels.length,
        name: labels[currentStep - 1] ?? '',
      })}
      style={[styles.steps, style]}
    >
      {labels.map((label, index) => {
        const step = index + 1;
        const isCurrent = step === currentStep;
        return (
          // A flow's steps stay in their places, and two may have the same name.
          // biome-ignore lint/suspicious/noArrayIndexKey: see above
          <View key={index} style={styles.step}>
            <View style={styles.track}>
              <Line color={index > 0 && reachColor(step)} />
              <View style={[styles.dot, { backgroundColor: semanticColors[reachColor(step)] }]} />
              <Line color={step < labels.length && reachColor(step + 1)} />
            </View>
            <View style={styles.label}>
              <Text
                variant={isCurrent ? 'caption-md-500' : 'caption-md-400'}
                color={isCurrent ? 'text-link' : 'text-ter'}
                numberOfLines={2}
                textAlign="center"
              >
                {label}
              </Text>
            </View>
          </View>
        );
      })}
    </View>
  );
}

/**
 * Without a colour the line is transparent but keeps its room, so the first and last dots stay
 * centred over their labels.
 */
function Line({ color }: { color: ColorToken | false }) {
  return (
    <View
      style={[styles.line, { backgroundColor: color ? semanticColors[color] : 'transparent' }]}
    />
  );
}

const styles = StyleSheet.create({
  steps: { flexDirection: 'row' },
  step: { flex: 1, gap: 8 },
  track: { flexDirection: 'row', alignItems: 'center', gap: 2, height: 12 },
  // On a small phone a long word needs the room between two steps.
  label: { marginHorizontal: -4 },
  line: { flex: 1, height: 1 },
  dot: { width: 12, height: 12, borderRadius: radius.full },
});
