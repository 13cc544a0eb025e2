import { Text } from '@/kit/text/Text';
import { GalleryBlock } from './GalleryBlock';
import { Note } from './Note';

type ContractProps = {
  /** The component's properties as code. */
  signature: string;
  notesTitle?: string;
  notes?: readonly string[];
};

/** Closes a gallery: what its component takes, and what a screen has to know besides. */
export function Contract({ signature, notesTitle, notes = [] }: ContractProps) {
  return (
    <GalleryBlock heading="契约">
      <Note isCode>{signature}</Note>
      {notesTitle !== undefined && <Text variant="subtitle-sm">{notesTitle}</Text>}
      {notes.map((note) => (
        <Note key={note}>{note}</Note>
      ))}
    </GalleryBlock>
  );
}
