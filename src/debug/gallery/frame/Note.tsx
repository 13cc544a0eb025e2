import { Text } from '@/kit/text/Text';

type NoteProps = {
  /** Shown as a screen would write it. */
  isCode?: boolean;
  children: string;
};

export function Note({ isCode = false, children }: NoteProps) {
  return (
    <Text variant="body-sm" color="text-sec" fontFamily={isCode ? 'monospace' : undefined}>
      {children}
    </Text>
  );
}
