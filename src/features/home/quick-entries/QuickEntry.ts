import { number, type Read, record, text, withDefault } from '@/engine/http/readers';

/** A shortcut as the server sends it. */
export const quickEntry = record({
  /** The route that it opens. */
  appPath: text,
  title: withDefault(text, ''),
  zhTitle: withDefault(text, ''),
  imageUrl: withDefault(text, ''),
  /** The web page that it opens when it has no route. */
  outLinkUrl: text,
  /** 0 keeps its place empty. */
  open: number,
  showSeq: number,
});

export type QuickEntry = Read<typeof quickEntry>;
