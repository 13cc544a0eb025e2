/*
 * Holds one referral record, undefined until an answer is stored; `keepEqual` chooses between the
 * record already held and the one that came.
 */
import { createSlice } from '@reduxjs/toolkit';
import { keepEqual } from '@/engine/utilities/keepEqual';
import type { ReferralInfo } from '../records/accountRecords';
import { memberSetter } from './memberSetter';

export type MgmState = { mgmData: ReferralInfo | undefined };

const initialState: MgmState = { mgmData: undefined };

export const mgmSlice = createSlice({
  name: 'mgm',
  initialState,
  reducers: {
    setMgmData: memberSetter<MgmState>(keepEqual)('mgmData'),
  },
});
