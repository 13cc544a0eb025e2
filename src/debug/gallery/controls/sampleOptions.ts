import type { SelectOption } from '@/kit/choice/SelectOption';

/** "Option 01" and on, to try lists of any length with; the third one is disabled. */
export function sampleOptions(count: number): SelectOption[] {
  return Array.from({ length: count }, (_, index) => ({
    value: `opt-${index + 1}`,
    label: `Option ${String(index + 1).padStart(2, '0')}`,
    disabled: index === 2,
  }));
}
