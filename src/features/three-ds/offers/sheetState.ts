import { createObservable } from '@/engine/utilities/createObservable';
import { setModalGateBlocked } from '@/kit';

/** The approval sheet is there, on top or about to be. */
const isSheetActive = createObservable(false);
let resultPages = 0;

export const getThreeDSActive = isSheetActive.get;
export const subscribeThreeDSActive = isSheetActive.subscribe;

export function setThreeDSActive(value: boolean): void {
  if (value === isSheetActive.get()) return;
  updateGate(value);
  isSheetActive.set(value);
}

/**
 * The result of an approval has the screen to itself as well; returns the function that ends this.
 * Only sheets and dialogs drawn inside the page show meanwhile.
 */
export function holdScreenForResult(): () => void {
  resultPages += 1;
  updateGate(isSheetActive.get());
  return () => {
    resultPages -= 1;
    updateGate(isSheetActive.get());
  };
}

function updateGate(isActive: boolean): void {
  setModalGateBlocked(isActive || resultPages > 0);
}

/** The sheet was only moved back to the top of the stack, so it needn't slide in. */
const isReopened = createObservable(false);

export const markThreeDSSheetReopen = () => isReopened.set(true);
export const takeThreeDSSheetReopen = isReopened.take;
