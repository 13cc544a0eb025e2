import { ButtonColumn } from './ButtonColumn';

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
  const buttons = kinds.map((kind) => ({
    label: `Open full ${page} · ${kind}`,
    onPress: () => onOpen(kind),
  }));
  return <ButtonColumn buttons={buttons} />;
}
