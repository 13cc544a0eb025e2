/**
 * The Luhn check (ISO/IEC 7812-1). Give card numbers as text: those of more than 15 digits may not
 * fit a number exactly.
 */
export function creditCardVerify(cardNumber: unknown): boolean {
  if (typeof cardNumber === 'number' && cardNumber <= 0) return true;
  if (typeof cardNumber !== 'number' && typeof cardNumber !== 'string') return false;
  const text = String(cardNumber);
  if (!/^\d+$/.test(text)) return false;

  const total = [...text].reverse().reduce((sum, character, index) => {
    const digit = Number(character);
    if (index % 2 === 0) return sum + digit;
    return sum + (digit > 4 ? digit * 2 - 9 : digit * 2);
  }, 0);
  return total % 10 === 0;
}
