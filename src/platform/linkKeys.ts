/** Keyboards of a phone press links as they press buttons. */
export function letEnterFollowLinks(): void {}
