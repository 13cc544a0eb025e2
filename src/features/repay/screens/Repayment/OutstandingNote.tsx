import type { ColorText } from '@/design/colors';
import { useLocalization } from '@/hooks';
import { Spinner, Text } from '@/kit';
import { LoadFailedBlock } from '@/kit/display/LoadFailedBlock';
import type { RepaymentMethods } from './useRepaymentMethods';

type OutstandingNoteProps = { methods: RepaymentMethods; color: ColorText };

/** Says that the account repays no more than is owed, once it is known how much that is. */
export function OutstandingNote({ methods, color }: OutstandingNoteProps) {
  const { t } = useLocalization();
  const { exceedsOutstanding, isOutstandingKnown, bill } = methods;
  if (!exceedsOutstanding) return null;
  if (!isOutstandingKnown) {
    return bill.isRunning ? <Spinner /> : <LoadFailedBlock onRetry={bill.refresh} />;
  }
  return (
    <Text variant="body-sm" color={color}>
      {t('repayment_va_no_tip')}
    </Text>
  );
}
