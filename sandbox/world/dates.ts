import type { Language } from '../wire/Language';

/** A calendar day as "YYYY-MM-DD", counted from the given one. */
export function daysFrom(day: Date, days: number): string {
  const moved = new Date(day.getFullYear(), day.getMonth(), day.getDate() + days);
  return [moved.getFullYear(), pad(moved.getMonth() + 1), pad(moved.getDate())].join('-');
}

export function millisecondsAfter(moment: Date, milliseconds: number): Date {
  return new Date(moment.getTime() + milliseconds);
}

/** "YYYY-MM-DD HH:mm:ss" */
export function timeOf(moment: Date): string {
  const time = [moment.getHours(), moment.getMinutes(), moment.getSeconds()].map(pad).join(':');
  return `${daysFrom(moment, 0)} ${time}`;
}

/** "HH:mm:ss" in the daytime, at no moment in particular: another one for each number. */
export function someTime(number: number): string {
  return [9 + ((number * 5) % 12), (number * 23) % 60, (number * 41) % 60].map(pad).join(':');
}

/** "February 13, 2027" for "2027-02-13". */
export function writeDay(day: string, language: Language): string {
  const locale = { en: 'en-US', zh: 'zh-CN' }[language];
  return new Date(`${day}T00:00`).toLocaleDateString(locale, { dateStyle: 'long' });
}

function pad(part: number): string {
  return String(part).padStart(2, '0');
}
