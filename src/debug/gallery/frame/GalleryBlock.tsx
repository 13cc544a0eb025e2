import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Heading } from '@/kit/text/Heading';
import { Note } from './Note';
import { type Preview, PreviewCells, type PreviewLayout } from './PreviewCells';

export type GalleryBlockProps = {
  heading: string;
  /** What the previews have to show, or how the design measures them. */
  note?: string;
  previews?: readonly Preview[];
  layout?: PreviewLayout;
  /** How a screen writes what is shown. */
  usage?: string;
  /** Divides a long block. */
  parts?: readonly GalleryBlockProps[];
  children?: ReactNode;
};

/** One part of a gallery: what it is about, the previews, and how a screen gets the same. */
export function GalleryBlock({
  heading,
  note,
  previews,
  layout,
  usage,
  parts = [],
  isPart = false,
  children,
}: GalleryBlockProps & { isPart?: boolean }) {
  return (
    <View style={styles.block}>
      <Heading variant={isPart ? 'subtitle-sm' : 'heading-xs'}>{heading}</Heading>
      {note !== undefined && <Note>{note}</Note>}
      {previews && <PreviewCells previews={previews} layout={layout} />}
      {children}
      {usage !== undefined && <Note isCode>{usage}</Note>}
      {parts.map((part) => (
        <GalleryBlock key={part.heading} {...part} isPart />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: 12 } });
