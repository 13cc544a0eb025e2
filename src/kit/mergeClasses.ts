import { extendTailwindMerge } from 'tailwind-merge';
import { radius, shadow } from '@/design/spacing';
import { typography } from '@/design/typography';

/** Joins utility classes. Of two that set the same thing, the later one stays. */
export const mergeClasses = extendTailwindMerge({
  extend: {
    classGroups: {
      'font-size': [{ text: Object.keys(typography) }],
      rounded: [{ rounded: Object.keys(radius).map((step) => `radius-${step}`) }],
      shadow: [{ shadow: Object.keys(shadow).map((step) => `shadow-${step}`) }],
    },
  },
});
