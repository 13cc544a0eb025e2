import type { ColorToken } from '@/design/colors';

/** The colour of a tick box or a radio button in its state. */
export function markerColor(isSelected: boolean, isDisabled: boolean): ColorToken {
  if (isSelected) return isDisabled ? 'brand-blue-disabled' : 'brand-blue';
  return isDisabled ? 'icon-disabled' : 'icon-secondary';
}
