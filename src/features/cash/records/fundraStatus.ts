import type { ColorToken } from '@/design/colors';
import type { AppConfig } from '@/engine/configuration/appConfig';
import type { MessageKey } from '@/i18n/locales';
import type { FundraApplicationRecord } from '../api';

type Tone = 'submitted' | 'approved';

type FundraStatusView = {
  label: MessageKey;
  tone: Tone;
  /** The loan is paid out: it has instalments, and a way to settle them early. */
  isRunning: boolean;
};

export const STATUS_COLOR: Readonly<Record<Tone, ColorToken>> = {
  submitted: 'status-warning',
  approved: 'status-success',
};

const views: Readonly<Record<number, FundraStatusView>> = {
  1: { label: 'cash_records_status_submitted', tone: 'submitted', isRunning: false },
  2: { label: 'cash_records_status_approved', tone: 'approved', isRunning: true },
};

/** How an application stands, as screens tell it; nothing where there is no word for it. */
export const fundraStatusView = (status: number | undefined) => views[status ?? 0];

/** The same for analytics. */
const FUNDRA_VISIBLE_STATUS: Readonly<Record<number, string>> = { 1: 'SUBMITTED', 2: 'APPROVED' };

export const visibleStatus = (status: number | undefined) => FUNDRA_VISIBLE_STATUS[status ?? 0];

/** The statuses on a list, each once. */
export function visibleStatuses(
  applications: readonly FundraApplicationRecord[],
): string | undefined {
  const names = applications.map(({ status }) => visibleStatus(status)).filter(Boolean);
  return [...new Set(names)].join(',') || undefined;
}

type Notices = AppConfig['fundraApplyStatusNotice'];

/** What the issuer has to say about a status at present. */
export function noticeText(notices: Notices, slot: keyof Notices, language: 'en' | 'zh'): string {
  return notices[slot]?.[language]?.trim() ?? '';
}
