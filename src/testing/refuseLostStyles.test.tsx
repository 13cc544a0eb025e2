/*
 * Renders styles with an undefined member and expects an error only where that member follows a
 * value or class it would undo.
 */
import { render } from '@testing-library/react-native';
import { ScrollView, View } from 'react-native';
import { Text } from '@/kit';

const maybe: number | undefined = undefined;

test('draws what an undefined member takes nothing from', () => {
  render(
    <View style={{ width: maybe }}>
      <Text style={{ width: maybe }}>Text</Text>
    </View>,
  );
});

// No earlier style is needed for `fontSize`, which counts as set by the text itself; `gap` fails
// because 8 precedes it.
test.each([
  ['fontSize', () => <Text style={{ fontSize: maybe }} />],
  ['width', () => <View className="w-full" style={{ width: maybe }} />],
  ['gap', () => <ScrollView contentContainerStyle={[{ gap: 8 }, { gap: maybe }]} />],
])('names what is taken away: %s', (name, Screen) => {
  expect(() => render(<Screen />)).toThrow(`"${name}: undefined"`);
});
