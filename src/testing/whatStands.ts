import { screen } from '@testing-library/react-native';

type Drawn = ReturnType<typeof screen.toJSON> | string;

/** What a customer reads on the screen, also in its inputs. Of choices only the chosen one counts. */
export const whatStands = (): string[] => textsIn(screen.toJSON());

function textsIn(drawn: Drawn): string[] {
  if (Array.isArray(drawn)) return drawn.flatMap(textsIn);
  if (!drawn || typeof drawn === 'string') return drawn ? [drawn] : [];

  const { type, props, children } = drawn;
  const { checked } = props.accessibilityState ?? {};
  if (checked === false) return [];
  if (type === 'TextInput') return props.value ? [String(props.value)] : [];

  return (children ?? []).flatMap(textsIn);
}
