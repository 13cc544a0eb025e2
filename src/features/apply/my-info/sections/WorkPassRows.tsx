/*
 * Shows type, status, expiry date and sector of a work pass as rows. It doesn't check whether the
 * applicant has one: `IncomeInfo` and `Declaration` draw it only for `isAlien` '0', and another
 * caller needs the same condition.
 */
import { useLocalization } from '@/hooks';
import { ListItem } from '@/kit';
import { TextTime } from '@/kit/display/TextTime';
import type { MyInfoRecord } from '../myInfoValues';

/** The pass with which a foreigner works here. */
export function WorkPassRows({
  myInfoData: { passtype, passstatus, passexpirydate, employmentsector },
}: {
  myInfoData: MyInfoRecord;
}) {
  const { t } = useLocalization();
  return (
    <>
      <ListItem label={t('apply_guide_work_type')} value={passtype} />
      <ListItem label={t('apply_guide_work_status')} value={passstatus} />
      <ListItem
        label={t('apply_guide_work_maturity_time')}
        value={<TextTime value={passexpirydate} variant="subtitle-sm" />}
      />
      <ListItem label={t('apply_guide_work_department')} value={employmentsector} />
    </>
  );
}
