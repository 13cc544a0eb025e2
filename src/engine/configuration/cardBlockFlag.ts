/** What a card's `cardBlockFlag` says; it arrives as a number or as its text. */
export const CARD_BLOCK_FLAG = { NORMAL: 1, USER_FROZEN: 2, VELK_BLOCKED: 3 } as const;

type BlockFlag = number | string | null | undefined;

/** Whether the flag says so itself: a missing one says nothing. */
export const isUnblocked = (flag: BlockFlag): boolean => Number(flag) === CARD_BLOCK_FLAG.NORMAL;

export const isUserFrozen = (flag: BlockFlag): boolean =>
  Number(flag) === CARD_BLOCK_FLAG.USER_FROZEN;

export const isVelkBlocked = (flag: BlockFlag): boolean =>
  Number(flag) === CARD_BLOCK_FLAG.VELK_BLOCKED;

/** Any flag that is there and isn't "usable" locks the card, also one that nobody knows. */
export const isCardLocked = (flag: BlockFlag): boolean =>
  flag !== null && flag !== undefined && flag !== '' && Number(flag) !== CARD_BLOCK_FLAG.NORMAL;

/** Takes a card's `securityBlockFlag`. */
export const showSecurityBlockNotice = (value: unknown): boolean =>
  value === true || value === 'true';
