import { useEffect, useState } from 'react';
import { type GlobalState, globalSlice } from '@/engine/store/slices/globalSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';
import { ENROLL_FREEZE_MS } from '../codes';
import { getCurrentUserId } from '../credential/enrollRules';

/** What the device remembers of a freeze that the server keeps up; the latest one alone. */
export type EnrollFreezeRecord = NonNullable<GlobalState['threeDSEnrollFrozen']>;

/** The timer goes off when the freeze is surely over. */
const AFTER_FREEZE_MS = 50;
const LONGEST_TIMER_MS = 2_147_483_647;

export function freezeFrom(userId: string, now: number): EnrollFreezeRecord {
  return { userId, until: now + ENROLL_FREEZE_MS };
}

export function isEnrollFrozen(
  record: EnrollFreezeRecord | null,
  userId: string | null,
  now: number,
): boolean {
  return record !== null && record.userId === userId && record.until > now;
}

/** After too many failures the signed-in customer is not invited again for a while. */
export function useMarkEnrollFrozen(): () => void {
  const dispatch = useAppDispatch();
  return () => {
    const userId = getCurrentUserId();
    if (userId === null) return;
    dispatch(globalSlice.actions.setThreeDSEnrollFrozen(freezeFrom(userId, Date.now())));
    trackThreeDSOob('enrollmentOtpFreezeNoticeView', {
      remaining_freeze_seconds: ENROLL_FREEZE_MS / 1000,
    });
  };
}

/** Whether enrolment is frozen for the signed-in customer. */
export function useThreeDSEnrollFrozen(): boolean {
  const [now, setNow] = useState(Date.now);
  const record = useAppSelector(({ global }) => global.threeDSEnrollFrozen);
  const isFrozen = useAppSelector(({ global }) =>
    isEnrollFrozen(global.threeDSEnrollFrozen, getCurrentUserId(), now),
  );

  useEffect(() => {
    if (!isFrozen || !record) return undefined;
    const wait = Math.min(record.until - now + AFTER_FREEZE_MS, LONGEST_TIMER_MS);
    const timer = setTimeout(() => setNow(Date.now()), wait);
    return () => clearTimeout(timer);
  }, [isFrozen, record, now]);

  return isFrozen;
}
