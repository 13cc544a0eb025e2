/** Whole years; nothing without a date of birth. */
export function ageOf(birthDate: unknown, now: Date): number | undefined {
  if (typeof birthDate !== 'string' || Number.isNaN(Date.parse(birthDate))) return undefined;
  const birth = new Date(birthDate);
  const birthday = new Date(birth);
  birthday.setFullYear(now.getFullYear());
  return now.getFullYear() - birth.getFullYear() - (birthday > now ? 1 : 0);
}
