import { StyleSheet } from 'react-native';
import { Input, type InputProps } from '@/kit/inputs/Input';

type PanelTextFieldProps = Pick<InputProps, 'placeholder' | 'keyboardType'> & {
  /** Names the field to those who can't see where it stands. */
  label: string;
  value: string;
  onChangeText: (text: string) => void;
};

/** For addresses, tags and names: the keyboard leaves what is typed as it is. */
export function PanelTextField({ label, ...field }: PanelTextFieldProps) {
  return (
    <Input
      {...field}
      accessibilityLabel={label}
      autoCapitalize="none"
      autoCorrect={false}
      containerStyle={styles.field}
    />
  );
}

const styles = StyleSheet.create({ field: { marginVertical: 8 } });
