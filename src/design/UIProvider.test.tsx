import { render, screen } from '@testing-library/react-native';
import { colorScheme } from 'nativewind';
import { Text } from 'react-native';
import { registerCSS, setupAllComponents } from 'react-native-css-interop/test';
import { UIProvider } from './UIProvider';

it('gives the utility classes below it the colours of its mode', () => {
  setupAllComponents();
  registerCSS(`
    .pressed { color: rgb(var(--color-primary-600)) }
    .failed { color: rgb(var(--ds-text-error)) }
  `);
  const content = (
    <>
      <Text className="pressed">Pressed</Text>
      <Text className="failed">Failed</Text>
    </>
  );
  const expectColors = (pressed: string) => {
    expect(screen.getByText('Pressed')).toHaveStyle({ color: pressed });
    expect(screen.getByText('Failed')).toHaveStyle({ color: 'rgb(220, 62, 66)' });
  };

  render(<UIProvider>{content}</UIProvider>);
  expect(colorScheme.get()).toBe('light');
  expectColors('rgb(0, 25, 200)');

  screen.rerender(<UIProvider mode="dark">{content}</UIProvider>);
  expect(colorScheme.get()).toBe('dark');
  expectColors('rgb(0, 111, 11)');

  screen.rerender(<UIProvider mode="light">{content}</UIProvider>);
  expectColors('rgb(0, 25, 200)');
});

it('fills its place unless the caller says otherwise', () => {
  render(<UIProvider style={{ height: 300 }} />);
  expect(screen.root).toHaveStyle({ flex: 1, width: '100%', height: 300 });
});
