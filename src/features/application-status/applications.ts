import { readDate } from '@/engine/utilities/readDate';
import type { MessageKey } from '@/i18n/locales';
import type { CardApplication } from './api';

/** The application waits for a further identity check. */
export const SUPPLEMENT_STATE = 3;

const stateKeys: Readonly<Record<number, MessageKey>> = {
  0: 'status_submitted',
  1: 'status_processing',
  2: 'status_approved',
  [SUPPLEMENT_STATE]: 'status_supporting_documents',
  4: 'status_rejected',
  5: 'status_cancel',
  6: 'status_abnormal',
};

/** Nothing for a state that this version doesn't know. */
export const stateKey = (state = Number.NaN): MessageKey | undefined => stateKeys[state];

type ApplicationDay = { day: string; data: CardApplication[] };

/**
 * Days are the phone's. They keep the order in which the server's list first names them. A time that
 * can't be read stands as a day of its own.
 */
export function groupByDay(applications: readonly CardApplication[]): ApplicationDay[] {
  const days = new Map<string, CardApplication[]>();
  for (const application of applications) {
    const day = readDate(application.createTime)?.format('YYYY-MM-DD') ?? application.createTime;
    days.set(day, [...(days.get(day) ?? []), application]);
  }
  return [...days].map(([day, data]) => ({ day, data }));
}
