import { appStore } from '@/engine/store/appStore';
import type { ApplyExtras } from '@/engine/store/records/applicationRecords';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';

type ClearOptions = {
  /** Who begins anew, for the log. */
  source?: string;
  /** Keeps the record of the extras, without who referred the applicant. */
  keepReferralShell?: boolean;
  /** The journey goes on with all that a page has told of the applicant. */
  keepExtras?: boolean;
};

/**
 * Begins an application anew: its numbers, drafts and results are forgotten, the choice of cards and
 * the way in which it began are not. What a product page told of the applicant stays whole in a journey
 * that began with a scanned code; in others it goes, or keeps the fields that `shellSource` has.
 */
export function clearDataFun(
  isScan: boolean,
  { source = 'unknown', keepReferralShell = false, keepExtras = false }: ClearOptions = {},
  shellSource?: ApplyExtras,
): void {
  console.info('[apply-card] clearData', {
    from: source,
    isScan,
    extra: isScan ? 'kept(scan)' : keepExtras || keepReferralShell ? 'kept-partial' : 'cleared',
    extraKeys: shellSource && Object.keys(shellSource),
  });
  const { applyExtraParms } = appStore.getState().cardApply;
  const shell = keepReferralShell ? { ...shellSource, staff_id: '', location: '' } : undefined;
  const { clearApplication } = cardApplyProcessSlice.actions;
  appStore.dispatch(clearApplication(isScan || keepExtras ? applyExtraParms : shell));
}
