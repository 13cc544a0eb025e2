import type { Language } from '@/engine/store/slices/localizationSlice';
import { singaporeClock, singaporeHour } from '@/engine/utilities/singaporeClock';

/** A day and an hour of Singapore as the wheel shows them; months are counted from 0. */
type Selection = { year: number; month: number; day: number; hour: number };

export type Unit = keyof Selection;

const YEARS = 6;
const FEBRUARY = 1;
const smallMonthIndex = [3, 5, 8, 10];

const monthDatas = [
  'Jan.',
  'Feb.',
  'Mar.',
  'Apr.',
  'May',
  'Jun.',
  'Jul.',
  'Aug.',
  'Sept.',
  'Oct.',
  'Nov.',
  'Dec.',
];

export type Column = { unit: Unit; first: number; labels: string[]; selected: number };

/** The four columns with `moment` selected; the years begin with that of `earliest`. */
export function columnsAt(moment: number, earliest: number, language: Language): Column[] {
  const selection = selectionAt(moment);
  const firstYear = singaporeClock(earliest).year();
  const write = writers[language];
  const column = (unit: Unit, first: number, count: number): Column => ({
    unit,
    first,
    labels: Array.from({ length: count }, (_, row) => write[unit](first + row)),
    selected: Math.min(Math.max(selection[unit] - first, 0), count - 1),
  });
  return [
    column('year', firstYear, YEARS),
    column('month', 0, 12),
    column('day', 1, daysIn(selection)),
    column('hour', 0, 24),
  ];
}

/** The moment once a column has settled on another value; a day past the month's end is its last. */
export function settleOn(moment: number, unit: Unit, value: number): number {
  const selection = selectionAt(moment);
  selection[unit] = value;
  const { year, month, day, hour } = selection;
  return singaporeHour(year, month, Math.min(day, daysIn({ year, month })), hour);
}

function selectionAt(moment: number): Selection {
  const clock = singaporeClock(moment);
  return { year: clock.year(), month: clock.month(), day: clock.date(), hour: clock.hour() };
}

/** No century year comes up in what can be chosen. */
function daysIn({ year, month }: Pick<Selection, 'year' | 'month'>): number {
  if (month === FEBRUARY) return year % 4 === 0 ? 29 : 28;
  return smallMonthIndex.includes(month) ? 30 : 31;
}

const writers: Record<Language, Record<Unit, (value: number) => string>> = {
  en: {
    year: String,
    month: (month) => monthDatas[month] ?? '',
    day: String,
    hour: (hour) => `${hour}h`,
  },
  zh: {
    year: (year) => `${year}年`,
    month: (month) => `${month + 1}月`,
    day: (day) => `${day}日`,
    hour: (hour) => `${hour}时`,
  },
};
