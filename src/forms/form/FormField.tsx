import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FieldLabel, FormControlErrorMessage, FormControlLabel } from '@/kit/inputs/FormControl';
import { LiveRegion } from '@/kit/text/LiveRegion';

type FormFieldFrameProps = {
  label?: string;
  /** By which the control names its label. */
  labelId?: string;
  errorText?: string;
  errorStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The label above a control and the error below it, which a screen reader announces. */
export function FormField({
  label,
  labelId,
  errorText,
  errorStyle,
  children,
  style,
}: FormFieldFrameProps) {
  const outerLabel = useContext(FieldLabel);
  return (
    <View style={[styles.field, style]}>
      {label ? <FormControlLabel nativeID={labelId}>{label}</FormControlLabel> : null}
      <FieldLabel value={label || outerLabel}>{children}</FieldLabel>
      <LiveRegion style={errorStyle}>
        {errorText ? <FormControlErrorMessage>{errorText}</FormControlErrorMessage> : null}
      </LiveRegion>
    </View>
  );
}

const styles = StyleSheet.create({ field: { width: '100%' } });
