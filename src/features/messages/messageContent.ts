/*
 * Splits the text of a message into pieces to draw and activity addresses, and tells whether a
 * message has an agreement to open.
 */
import { MESSAGE_TYPE_PRIVACY_AGREEMENT, type NotifyRecord } from './api';

/**
 * The group makes split keep the addresses, so they land at odd indexes: "Read X today" gives
 * "Read ", X, " today".
 */
const WEB_ADDRESS = /(https?:\/\/\S+)/;
/**
 * The name must end there: /detail?id=1 matches, /listing doesn't.
 */
const ACTIVITY_PATH = /\/h5\/activity\/(?:list|detail)(?:[/?#]|$)/;

type MessagePiece = { kind: 'text' | 'link'; text: string };

type MessageContent = {
  pieces: MessagePiece[];
  /** Addresses of campaign pages. They become buttons and leave the text. */
  activities: string[];
};

export function readMessage(message: string): MessageContent {
  // Every second piece is an address.
  const pieces = message
    .split(WEB_ADDRESS)
    .map((text, index): MessagePiece => ({ kind: index % 2 === 1 ? 'link' : 'text', text }));
  const isActivity = ({ kind, text }: MessagePiece) => kind === 'link' && ACTIVITY_PATH.test(text);

  return {
    pieces: withoutTrailingSpace(pieces.filter((piece) => piece.text && !isActivity(piece))),
    activities: pieces.filter(isActivity).map(({ text }) => text),
  };
}

/**
 * Drops blank pieces from the end until one has text, so that an address taken out leaves no gap
 * behind.
 */
function withoutTrailingSpace(pieces: MessagePiece[]): MessagePiece[] {
  const last = pieces.at(-1);
  if (!last) return pieces;
  const text = last.text.trimEnd();
  if (text) return [...pieces.slice(0, -1), { ...last, text }];
  return withoutTrailingSpace(pieces.slice(0, -1));
}

export function isPrivacyAgreementMessage({ messageType, agreementId }: Partial<NotifyRecord>) {
  return messageType === MESSAGE_TYPE_PRIVACY_AGREEMENT && Boolean(agreementId);
}
