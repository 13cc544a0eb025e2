import { render, screen } from '@testing-library/react-native';
import { colorScheme } from 'nativewind';
import { StyleSheet, Text } from 'react-native';
import { config, dsProviderVars } from './themeVariables';
import { UIProvider } from './UIProvider';

const content = <Text>content</Text>;

function rootStyle() {
  const root = screen.root.props.style;
  return { entries: root.flat(), layout: StyleSheet.flatten(root) };
}

it('follows its mode and carries the variables of that scheme', () => {
  render(<UIProvider>{content}</UIProvider>);
  expect(colorScheme.get()).toBe('light');
  expect(rootStyle().entries).toEqual(expect.arrayContaining([config.light, dsProviderVars]));

  screen.rerender(<UIProvider mode="dark">{content}</UIProvider>);
  expect(colorScheme.get()).toBe('dark');
  expect(rootStyle().entries[0]).toBe(config.dark);

  screen.rerender(<UIProvider mode="light">{content}</UIProvider>);
  expect(rootStyle().entries[0]).toBe(config.light);
});

it('fills its place unless the caller says otherwise', () => {
  render(<UIProvider style={{ height: 300 }}>{content}</UIProvider>);
  expect(rootStyle().layout).toMatchObject({ flex: 1, width: '100%', height: 300 });
});
