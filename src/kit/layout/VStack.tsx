import { Stack, type StackProps } from './Stack';

/** Children one under another. */
export function VStack(props: StackProps) {
  return <Stack {...props} direction="column" />;
}
