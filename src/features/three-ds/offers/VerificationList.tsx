import { EmptyStatusPage } from '@/kit/display/EmptyStatus';

export type VerificationListProps = {
  /** The list is the one in front. */
  active: boolean;
};

/** Stands where the history of approved online payments will be, and says so. */
export function VerificationList(_props: VerificationListProps) {
  return <EmptyStatusPage intlKey="cash_centre_empty_title" />;
}
