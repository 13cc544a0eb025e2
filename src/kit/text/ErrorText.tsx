import { StyleSheet } from 'react-native';
import { Text, type TextProps } from './Text';

/** The line under a field that says what is wrong with it. */
export function ErrorText({ color = 'text-error', style, ...props }: TextProps) {
  return <Text {...props} color={color} style={[styles.error, style]} />;
}

const styles = StyleSheet.create({ error: { paddingTop: 8 } });
