import { colorScheme, cssInterop, useColorScheme } from 'nativewind';
import { type PropsWithChildren, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { config, dsProviderVars } from './themeVariables';

/** Reads the variables in its style, as only a view with a class does otherwise. */
const ThemedView = cssInterop(View, { className: 'style' });

type UIProviderProps = PropsWithChildren<{
  mode?: 'light' | 'dark';
  style?: StyleProp<ViewStyle>;
}>;

/** The root of everything that is drawn: utility classes below it find the theme's colours. */
export function UIProvider({ mode = 'light', style, children }: UIProviderProps) {
  const { colorScheme: scheme = 'light' } = useColorScheme();

  useEffect(() => colorScheme.set(mode), [mode]);

  return (
    <ThemedView style={[config[scheme], dsProviderVars, styles.root, style]}>{children}</ThemedView>
  );
}

const styles = StyleSheet.create({ root: { flex: 1, width: '100%', height: '100%' } });
