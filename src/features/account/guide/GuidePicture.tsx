import Svg, { Path, Rect } from 'react-native-svg';
import { colors } from '@/design/colors';

const glyphs = {
  /** A limit that grows. */
  limit: 'M14 42V34M24 42V27M34 42V19M13 21L24 12L30 15L42 8M35 8H42V15',
  /** A card that is repaid. */
  repay: 'M10 16H46V40H10ZM10 23H46M17 33L21 37L30 29',
  /** Several ways into one place. */
  ways: 'M10 12L24 26M46 12L32 26M28 8V24M16 30H40V46H16ZM24 38H32',
  bank: 'M10 22L28 10L46 22ZM15 26V38M24 26V38M32 26V38M41 26V38M10 44H46',
  token: 'M28 9L44 18.5V37.5L28 47L12 37.5V18.5ZM28 21V35M22 24.5L34 31.5',
  card: 'M9 15H47V41H9ZM9 23H47M15 34H25',
  /** A person who is let in. */
  person: 'M28 10A8 8 0 0 1 28 26A8 8 0 0 1 28 10M12 46C12 36 19 31 28 31S44 36 44 46',
} as const;

export type GuidePictureName = keyof typeof glyphs;

/** What a text of the guide is about, in a few strokes. */
export function GuidePicture({ name }: { name: GuidePictureName }) {
  return (
    <Svg width={56} height={56} viewBox="0 0 56 56">
      <Rect width={56} height={56} rx={14} fill="#FFF1E4" />
      <Path
        d={glyphs[name]}
        fill="none"
        stroke={colors.brand.accent}
        strokeWidth={2.4}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
