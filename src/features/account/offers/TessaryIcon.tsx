/*
 * Draws the word marks as vector pictures, picking the wording by language and currency.
 * TessaryIcon looks up the mark, sets the outer size and draws the frame if there is one.
 * Lettering then measures the word and its characters, shrinks them if they are too wide, and
 * places them. The measures in Lettering are units of the mark's viewBox, so a different width
 * scales the whole picture.
 */
import Svg, { G, Path, Rect, Text } from 'react-native-svg';
import { type ColorText, resolveColor } from '@/design/colors';
import type { Currency } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { drawWord } from '../letterShapes';

type MarkType = 'tessary' | 'ormint' | 'lomary' | 'ormint_border' | 'lomary_border';

/** A word in the letters of the brand, in Chinese characters, or in both. */
type Wording = { word?: string; characters?: string };

type Mark = {
  width: number;
  height: number;
  color: ColorText;
  isFramed?: boolean;
  en: Wording;
  /**
   * A currency's own wording replaces the general one as a whole, so it has to repeat the word if
   * that should stay.
   */
  zh: Wording & Partial<Record<Currency, Wording>>;
};

const lomary = {
  en: { word: 'Lomary' },
  zh: { word: 'Lomary', USD: { word: 'Lomary', characters: '美金' } },
};
const ormint = { en: { word: 'Ormint' }, zh: { word: 'Ormint' } };
const plain = { width: 80, height: 16, color: 'brand-accent' };
const framed = { width: 74, height: 22, color: 'brand-accent', isFramed: true };

const marks: Readonly<Record<MarkType, Mark>> = {
  tessary: { ...plain, en: { word: 'Tessary' }, zh: { characters: '专用账户' } },
  ormint: { ...plain, ...ormint },
  lomary: { ...plain, ...lomary },
  ormint_border: { ...framed, ...ormint },
  lomary_border: { ...framed, ...lomary },
};

type TessaryIconProps = {
  type: MarkType;
  width?: number;
  tintColor?: ColorText;
  /** Begins at the left edge, in line with the texts below, in place of the middle. */
  isFlushLeft?: boolean;
};

/** The word marks of the account's products, in the language and for the currency of the moment. */
export function TessaryIcon({ type, width, tintColor, isFlushLeft = false }: TessaryIconProps) {
  const lang = useMessageLanguage();
  const currency = useAppSelector(({ global }) => global.defaultCurrency);
  const mark = marks[type];
  // In Chinese, "lomary" with USD gets the word and two characters; with a currency that has no
  // entry it falls back to the word alone.
  const wording = lang === 'en' ? mark.en : (mark.zh[currency] ?? mark.zh);
  const shownWidth = width ?? mark.width;
  const color = resolveColor(tintColor ?? mark.color);

  // The height follows the width to keep the proportions: a framed mark of 74 by 22 asked for at
  // width 37 is 18.5 by 5.5 short of nothing, that is, 37 by 11.
  return (
    <Svg
      width={shownWidth}
      height={(shownWidth * mark.height) / mark.width}
      viewBox={`0 0 ${mark.width} ${mark.height}`}
      accessibilityLabel={[wording.word, wording.characters].filter(Boolean).join(' ')}
    >
      {mark.isFramed && (
        <Rect
          x={0.5}
          y={0.5}
          width={mark.width - 1}
          height={mark.height - 1}
          rx={(mark.height - 1) / 2}
          fill="none"
          stroke={color}
        />
      )}
      <Lettering {...wording} mark={mark} color={color} isFlushLeft={isFlushLeft} />
    </Svg>
  );
}

/** Characters are as high as capitals, and a little apart from them. */
const CHARACTER_SIZE = 15;
const LINE_HEIGHT = 16;
const WORD_GAP = 5;
const STROKE = 2;
/**
 * Kept free at each end inside a frame, which leaves 74 - 16 = 58 for the lettering.
 */
const FRAME_ROOM = 8;

function Lettering({
  word = '',
  characters = '',
  mark,
  color,
  isFlushLeft,
}: Wording & { mark: Mark; color: string; isFlushLeft: boolean }) {
  const { glyphs, width: wordWidth } = drawWord(word);
  // Glyph widths are measured between centre lines, so half a stroke is added at either end. An
  // empty word needs the explicit 0, because drawWord returns -3.2 for it.
  const lineWidth = word ? wordWidth + STROKE : 0;
  const gap = word && characters ? WORD_GAP : 0;
  const contentWidth = lineWidth + gap + characters.length * CHARACTER_SIZE;
  const room = mark.width - (mark.isFramed ? 2 * FRAME_ROOM : 0);
  // Shrinks but never enlarges. "Lomary" with two characters takes 58.6 + 5 + 30 = 93.6, so in a
  // frame with room for 58 the scale is about 0.62, and left becomes 8.
  const scale = Math.min(1, room / contentWidth);
  const left = isFlushLeft ? 0 : (mark.width - contentWidth * scale) / 2;
  const top = (mark.height - LINE_HEIGHT * scale) / 2;

  return (
    <G transform={`translate(${left} ${top}) scale(${scale})`}>
      {glyphs.map(({ x, d }) => (
        <Path
          key={x}
          d={d}
          transform={`translate(${x + STROKE / 2} 0)`}
          fill="none"
          stroke={color}
          strokeWidth={STROKE}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      ))}
      {characters !== '' && (
        <Text x={lineWidth + gap} y={13} fontSize={CHARACTER_SIZE} fontWeight="700" fill={color}>
          {characters}
        </Text>
      )}
    </G>
  );
}
