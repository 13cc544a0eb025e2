import type { SavedStep } from '../../api';
import type { StepSave } from '../myInfoSaveBody';
import type { MyInfoRecord } from '../myInfoValues';

/** What each step of the form is given. */
export type StepProps = {
  /** The latest record: what is shown, and what inputs begin with. */
  myInfoData: MyInfoRecord;
  /** The first one, as the register gave it: what it holds can't be changed. */
  orgMyInfoData: MyInfoRecord | undefined;
  /** The record loads anew. Until it is there, nothing is saved over it. */
  isRefreshing: boolean;
  save: (step: Omit<StepSave, 'cards'>) => Promise<SavedStep>;
  /** The step is saved: the form goes on. */
  onSaved: () => void;
};
