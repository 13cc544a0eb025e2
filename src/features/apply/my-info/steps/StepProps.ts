import type { FlatProduct } from '@/engine/configuration/applicationChannel';
import type { AttachedFile } from '@/features/application-documents/offers/attachedFiles';
import type { FormStep } from '@/tracking/trackFormStep';
import type { SavedStep } from '../../api';
import type { StepSave } from '../myInfoSaveBody';
import type { MyInfoRecord } from '../myInfoValues';
import type { ResidenceDraft } from '../residenceDraft';

/** What each step of the form is given. */
export type StepProps = {
  /** What events call the step. */
  formStep: FormStep | undefined;
  /** The latest record: what is shown, and what inputs begin with. */
  myInfoData: MyInfoRecord;
  /** The first one, as the register gave it: what it holds can't be changed. */
  orgMyInfoData: MyInfoRecord | undefined;
  /** The record loads anew. Until it is there, nothing is saved over it. */
  isRefreshing: boolean;
  /** The record isn't the present one. Nobody hands in what they haven't seen. */
  reload: (() => void) | undefined;
  save: (step: Omit<StepSave, 'cards'>) => Promise<SavedStep>;
  /** The step is saved: the form goes on. */
  onSaved: () => void;
  /** The application goes on with these cards alone. */
  keepCards: (cards: FlatProduct[]) => void;
  /** What this visit has saved. */
  userPassportFiles: AttachedFile[] | undefined;
  keepFiles: (files: AttachedFile[] | undefined) => void;
  /** What was typed of where the applicant lives and gets mail, and isn't saved. Other steps don't show it. */
  residenceDraft: ResidenceDraft | undefined;
  keepResidence: (draft: ResidenceDraft | undefined) => void;
  /** For the summary: opens a step to be changed. */
  editStep: (name: string) => void;
};
