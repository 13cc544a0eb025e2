import { colors, withAlpha } from '@/design/colors';

/** Tells a value that can't be changed from a field to fill in, and leaves it easy to read. */
export const lockedBackground = withAlpha(colors.icon.disabled, 0.5);
