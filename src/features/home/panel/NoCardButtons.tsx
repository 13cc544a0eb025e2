/*
 * Lays out one or two equally wide buttons that lead to a first card, and leaves what they do to
 * the caller.
 */
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/hooks';
import { IndexInverseButton } from './IndexInverseButton';

type NoCardButtonsProps = { onAdd?: () => void; onApply?: () => void };

/** The ways to a first card, also where a guide draws them again. */
export function NoCardButtons({ onAdd, onApply }: NoCardButtonsProps) {
  const { t } = useLocalization();
  // With a count above zero the add button is left out, and the apply button takes the whole row.
  // Both handlers are optional, so the buttons can be drawn without any action.
  const hasPirelCards = useAppSelector(({ global }) => global.pirelCardLength > 0);
  return (
    <View style={styles.row}>
      {!hasPirelCards && (
        <View style={styles.button}>
          <IndexInverseButton title={t('home_add_rovuv')} clickFun={onAdd} />
        </View>
      )}
      <View style={styles.button}>
        <IndexInverseButton title={t('home_apply_rovuv')} clickFun={onApply} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 8 },
  button: { flex: 1 },
});
