/*
 * Draws the stages that `stagesOf` derives from an order from top to bottom, each with a sign, a
 * text and a time. Which stages there are and how they look is decided in `orderStages`; this code
 * only lays them out. A short line joins neighbouring stages and takes the colour of the lower
 * one, so none stands above the first.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { resolveColor } from '@/design/colors';
import { makeFrameIcon } from '@/design/icons/makeIcon';
import { useLocalization } from '@/hooks';
import { CheckCircleIcon, CloseFilledIcon, HStack, Text, VStack } from '@/kit';
import { TextTime } from '@/kit/display/TextTime';
import type { RemittoOrderRecord } from '../api';
import { type OrderStage, type StageLook, stagesOf } from './orderStages';

/** How far an order is with being paid, sent on and, if need be, paid back. */
export function OrderTimeline({ order }: { order: RemittoOrderRecord }) {
  return (
    <VStack>
      {stagesOf(order).map((stage, index) => (
        <Fragment key={stage.name}>
          {index > 0 && (
            <View style={[styles.connector, { backgroundColor: resolveColor(stage.look.color) }]} />
          )}
          <Stage {...stage} />
        </Fragment>
      ))}
    </VStack>
  );
}

/**
 * `text` is a message key, translated only here.
 */
function Stage({ look, text, time }: OrderStage) {
  const { t } = useLocalization();
  return (
    <HStack style={styles.stage}>
      <Sign sign={look.sign} />
      <VStack style={styles.texts}>
        <Text variant="subtitle-sm" color={look.color}>
          {t(text)}
        </Text>
        <TextTime value={time} variant="body-sm" color="text-sec" />
      </VStack>
    </HStack>
  );
}

/**
 * Also places the connector: half of it, 8, is the line's left margin, which puts the line below
 * the middle of the signs.
 */
const SIGN_SIZE = 16;

/**
 * The icons have their own colours, apart from `look.color`, which colours the text. A sign
 * without a case here would draw nothing.
 */
function Sign({ sign }: Pick<StageLook, 'sign'>) {
  switch (sign) {
    case 'clock':
      return <ClockIcon width={SIGN_SIZE} color="text-sec" />;
    case 'check':
      return <CheckCircleIcon width={SIGN_SIZE} color="text-link" />;
    case 'cross':
      return <CloseFilledIcon width={SIGN_SIZE} color="text-error" />;
  }
}

/**
 * A circle of radius 6.5 around (8, 8) with two hands, drawn as strokes without a fill.
 */
const ClockIcon = makeFrameIcon('ClockIcon', { viewBox: '0 0 16 16', color: 'text-sec' }, [
  {
    d: 'M8 1.5a6.5 6.5 0 1 1 0 13a6.5 6.5 0 1 1 0-13zM8 4.5v3.75l2.5 1.5',
    stroke: 'currentColor',
    strokeWidth: 1.25,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
    fill: 'none',
  },
]);

const styles = StyleSheet.create({
  stage: { alignItems: 'flex-start', gap: 8 },
  texts: { flexShrink: 1 },
  connector: { width: 1, height: 12, marginVertical: 4, marginLeft: SIGN_SIZE / 2 },
});
