import { colors } from '@/design/colors';
import { radius, shadow } from '@/design/spacing';

/** The white, softly raised ground of a card, for those that aren't a `Box`: rows to press, say. */
export const cardSurface = {
  backgroundColor: colors.background.white,
  borderRadius: radius.xxs,
  boxShadow: shadow.sm,
} as const;
