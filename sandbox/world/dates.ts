/** A calendar day as "YYYY-MM-DD", counted from the given one. */
export function daysFrom(day: Date, days: number): string {
  const moved = new Date(day.getFullYear(), day.getMonth(), day.getDate() + days);
  const pad = (part: number) => String(part).padStart(2, '0');
  return `${moved.getFullYear()}-${pad(moved.getMonth() + 1)}-${pad(moved.getDate())}`;
}
