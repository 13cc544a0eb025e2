/** A calendar day as "YYYY-MM-DD", counted from the given one. */
export function daysFrom(day: Date, days: number): string {
  const moved = new Date(day.getFullYear(), day.getMonth(), day.getDate() + days);
  return [moved.getFullYear(), pad(moved.getMonth() + 1), pad(moved.getDate())].join('-');
}

/** "YYYY-MM-DD HH:mm:ss" */
export function timeOf(moment: Date): string {
  const time = [moment.getHours(), moment.getMinutes(), moment.getSeconds()].map(pad).join(':');
  return `${daysFrom(moment, 0)} ${time}`;
}

function pad(part: number): string {
  return String(part).padStart(2, '0');
}
