import type { ThreeDSState } from '@/engine/store/slices/threeDSSlice';

/**
 * How the sheet stands. Only on an 'open' one can the payment be answered: 'over' means that its time
 * has run out, 'reading' that the biometric prompt is up, 'settled' that the sheet is about to leave.
 */
export type SheetStage =
  'loadFailed' | 'loading' | 'open' | 'over' | 'reading' | 'verifying' | 'settled';

type StageSource = Pick<ThreeDSState, 'status' | 'view' | 'error'>;

export function stageOf({ status, view, error }: StageSource, isTimeUp: boolean): SheetStage {
  switch (status) {
    case 'idle':
      return 'loadFailed';
    case 'loading':
      return error ? 'loadFailed' : 'loading';
    case 'verifying':
      return 'verifying';
    case 'pending':
      if (view === 'bio') return 'reading';
      return isTimeUp ? 'over' : 'open';
    default:
      return 'settled';
  }
}

/** Nothing may take the sheet away from under an answer that is on its way. */
export const isBusy = (stage: SheetStage) => stage === 'reading' || stage === 'verifying';
