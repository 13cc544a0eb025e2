import { customerRecords } from '../../world/records';

type Invitation = {
  batchId: string;
  /** The agreements whose present version the customer has agreed to. */
  agreedTo: Set<string>;
  /** What became of the pop-up, in order. */
  events: string[];
};

type Invitations = { toKestra: Invitation | null };

/** Whom a campaign has chosen. An invitation is gone once the customer has applied. */
export const invitationsOf = customerRecords<Invitations>(() => ({ toKestra: null }), {
  mei: () => ({ toKestra: { batchId: 'KESTRA-2026-12', agreedTo: new Set(), events: [] } }),
});
