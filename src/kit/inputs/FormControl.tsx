import { createContext } from 'react';
import { StyleSheet } from 'react-native';
import { Box, type BoxProps } from '../layout/Box';
import { Text, type TextProps } from '../text/Text';

/** What the field around a control is called, for controls whose own text is only their value. */
export const FieldLabel = createContext('');

type FormControlProps = Pick<BoxProps, 'card' | 'className' | 'style' | 'children'>;

/** A field with what belongs to it. */
export function FormControl({ card, className, style, children }: FormControlProps) {
  return (
    <Box card={card} className={className} style={[styles.control, style]}>
      {children}
    </Box>
  );
}

export function FormControlLabel({ style, ...props }: TextProps) {
  return <Text variant="body-md" color="text-sec" {...props} style={[styles.label, style]} />;
}

export function FormControlErrorMessage({ style, ...props }: TextProps) {
  return <Text color="text-error" {...props} style={[styles.message, style]} />;
}

export function FormControlHelperText({ style, ...props }: TextProps) {
  return <Text color="text-sec" {...props} style={[styles.message, style]} />;
}

const styles = StyleSheet.create({
  control: { width: '100%', gap: 20 },
  label: { marginBottom: 8 },
  message: { marginTop: 8 },
});
