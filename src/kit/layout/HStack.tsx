import { Stack, type StackProps } from './Stack';

/** Children side by side. */
export function HStack(props: StackProps) {
  return <Stack {...props} direction="row" />;
}
