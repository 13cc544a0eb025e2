/** A shortcut as the server sends it. */
export type QuickEntry = {
  /** The route that it opens. */
  appPath?: string;
  title: string;
  zhTitle: string;
  imageUrl: string;
  /** The web page that it opens when it has no route. */
  outLinkUrl?: string;
  /** 0 keeps its place empty. */
  open: number;
  showSeq?: number;
};
