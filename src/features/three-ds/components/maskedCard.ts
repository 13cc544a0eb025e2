/** A card by its last four digits. */
export const maskedCard = (lastDigits: string) => `**** **** **** ${lastDigits}`;
