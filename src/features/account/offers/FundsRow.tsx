import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { radius } from '@/design/spacing';
import { CardFaceImage, HStack, Text } from '@/kit';
import { RadioRow } from '@/kit/choice/RadioRow';
import { KnownAmount, type KnownAmountProps } from '@/kit/display/KnownAmount';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';

type FundsRowProps = {
  /** An `AccountName` or a `CardName`. */
  name: ReactNode;
  /** What it has, or what is owed on it. */
  amount?: KnownAmountProps & { label: string };
  /** Why it can't be chosen yet. */
  note?: string;
  /** It is frozen, which an icon says. */
  isFrozen?: boolean;
  /** By which the `RadioGroup` around knows it. */
  value: string;
  /** A `WayToUse`, in place of the radio button: what has one can't be chosen. */
  wayToUse?: ReactNode;
  isDisabled?: boolean;
  isFaint?: boolean;
  onPress?: () => void;
};

/** An account or a card in a list to choose from, for money to leave or to arrive on. */
export function FundsRow(props: FundsRowProps) {
  const { value, wayToUse, isDisabled, isFrozen, isFaint = false, onPress } = props;
  const style = [styles.row, isFaint && styles.faint];
  const mark = isFrozen && <CardFaceImage size="sm" blocked style={styles.frozen} />;

  if (wayToUse) {
    return (
      <HStack style={style}>
        <DimmingPressable disabled={!onPress} onPress={onPress} style={styles.texts}>
          <Texts {...props} />
        </DimmingPressable>
        {mark}
        {wayToUse}
      </HStack>
    );
  }
  return (
    <RadioRow value={value} isDisabled={isDisabled} onPress={onPress} style={style}>
      <View style={styles.texts}>
        <Texts {...props} />
      </View>
      {mark}
    </RadioRow>
  );
}

function Texts({ name, amount, note }: Pick<FundsRowProps, 'name' | 'amount' | 'note'>) {
  return (
    <>
      {name}
      {amount && (
        <HStack style={styles.amount}>
          <Text variant="body-sm" color="text-sec">
            {amount.label}
          </Text>
          <KnownAmount {...amount} variant="body-sm" color="text-sec" fontWeight="400" />
        </HStack>
      )}
      {note && (
        <Text variant="caption-md-400" color="text-sec">
          {note}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: 12, minHeight: 56, paddingVertical: 8 },
  faint: { opacity: 0.3 },
  frozen: { overflow: 'hidden', borderRadius: radius.xxxs },
  texts: { flex: 1, gap: 4 },
  amount: { alignItems: 'center' },
});
