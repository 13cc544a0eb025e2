import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { Container } from '@/kit/layout/Container';
import { VStack } from '@/kit/layout/VStack';
import { Heading } from '@/kit/text/Heading';
import { GalleryBlock, type GalleryBlockProps } from './GalleryBlock';
import { Note } from './Note';

type GalleryPageProps = {
  /** Names the component and where it lies; pages that show several leave it to their blocks. */
  title?: string;
  /** The measures of the design. */
  note?: string;
  blocks?: readonly GalleryBlockProps[];
  /** Keeps a field low on the page above the keyboard. */
  hasFields?: boolean;
  /** For components that a coloured page would hide. */
  isWhite?: boolean;
  /** Overlays and what else is no block. */
  children?: ReactNode;
};

/** The frame of every gallery. The galleries keep what is entered to themselves and ask no server. */
export function GalleryPage({
  title,
  note,
  blocks = [],
  hasFields = false,
  isWhite = false,
  children,
}: GalleryPageProps) {
  return (
    <Container
      scroll={hasFields ? 'keyboard' : true}
      style={isWhite ? styles.whitePage : styles.page}
      contentContainerStyle={styles.content}
    >
      {title !== undefined && (
        <VStack style={styles.head}>
          <Heading variant="heading-md">{title}</Heading>
          {note !== undefined && <Note>{note}</Note>}
        </VStack>
      )}
      {blocks.map((block) => (
        <GalleryBlock key={block.heading} {...block} />
      ))}
      {children}
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.background.default },
  whitePage: { backgroundColor: colors.background.white },
  head: { gap: 12 },
  content: { gap: 24, paddingVertical: 16 },
});
