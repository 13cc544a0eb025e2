import { Button } from '@/kit/buttons/Button';
import { VStack } from '@/kit/layout/VStack';

type FullPageButtonsProps<Kind extends string> = {
  /** The component that fills a screen. */
  page: string;
  kinds: readonly Kind[];
  onOpen: (kind: Kind) => void;
};

/** Under a thumbnail: the same page on a screen of its own, in each of its kinds. */
export function FullPageButtons<Kind extends string>({
  page,
  kinds,
  onOpen,
}: FullPageButtonsProps<Kind>) {
  return (
    <VStack style={{ gap: 8 }}>
      {kinds.map((kind) => (
        <Button key={kind} variant="secondary" size="md" widthFull onPress={() => onOpen(kind)}>
          {`Open full ${page} · ${kind}`}
        </Button>
      ))}
    </VStack>
  );
}
