export const LONGEST_CARD_NAME = 19;

/** A name as it can stand on a card. The applicant mends what is still wrong with it. */
export const cardNameOf = (name: string | undefined): string =>
  (name ?? '').slice(0, LONGEST_CARD_NAME).replace('-', ' ').trim();
