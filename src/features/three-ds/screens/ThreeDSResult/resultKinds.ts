/*
 * Maps each kind of result to its badge, its texts and the switches that decide which buttons and
 * facts the page shows. The page first passes the kind from its route through readResultKind and
 * then asks resultLook for the entry.
 */
import type { ResultPage } from '@/engine/store/reasonCodes';
import type { ResultStatus } from '@/forms/results/ResultBadge';
import type { MessageKey } from '@/i18n/locales';

/**
 * A result told by a toast has no page, so it has no look either.
 */
export type ResultKind = Exclude<ResultPage, 'toast'>;

type ResultLook = {
  badge: ResultStatus;
  title: MessageKey;
  description: MessageKey;
  hasFacts?: boolean;
  /** The first button leads to customer service. */
  offersHelp?: boolean;
  /** Nothing is left to do at the merchant's. */
  staysHere?: boolean;
  /** By this name reports know the result. */
  reportedAs: string;
};

/**
 * The Record type demands an entry for each kind, so a new result page does not compile until its
 * look is added here.
 */
const looks: Readonly<Record<ResultKind, ResultLook>> = {
  approved: {
    badge: 'success',
    title: 'threeds_approved_title',
    description: 'threeds_approved_desc',
    reportedAs: 'approved',
  },
  failed: {
    badge: 'error',
    title: 'threeds_failed_title',
    description: 'threeds_failed_desc',
    reportedAs: 'failed',
  },
  timeout: {
    badge: 'pending',
    title: 'threeds_result_timeout',
    description: 'threeds_result_timeout_body',
    reportedAs: 'timeout',
  },
  denied: {
    badge: 'warning',
    title: 'threeds_denied_title',
    description: 'threeds_denied_desc',
    hasFacts: true,
    offersHelp: true,
    reportedAs: 'denied',
  },
  cancelled: {
    badge: 'warning',
    title: 'threeds_cancelled_title',
    description: 'threeds_cancelled_desc',
    hasFacts: true,
    staysHere: true,
    reportedAs: 'merchant_cancelled',
  },
};

/** A link may name any kind. */
export function readResultKind(kind: ResultKind | undefined): ResultKind {
  // Object.hasOwn looks at the table's own keys only, so a name such as 'toString', which objects
  // inherit, is not taken for a kind.
  return kind && Object.hasOwn(looks, kind) ? kind : 'approved';
}

export const resultLook = (kind: ResultKind): ResultLook => looks[kind];
