type Letter = { width: number; d: string };

/** Letters of one stroke width, as centre lines: capitals stand from 1.5 to 12, small ones from 5. */
const letters: Readonly<Record<string, Letter>> = {
  T: { width: 7, d: 'M0 1.5h8M4 1.5v10.5' },
  L: { width: 6, d: 'M0 1.5v10.5h6' },
  O: { width: 10.5, d: 'M0 6.75a5.25 5.25 0 1 0 10.5 0a5.25 5.25 0 1 0-10.5 0' },
  a: { width: 7, d: 'M0 8.5a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0-7 0M7 5v7' },
  e: { width: 7, d: 'M0 8.5h7a3.5 3.5 0 1 0-1.1 2.55' },
  i: { width: 0, d: 'M0 5v7M0 1.8v.01' },
  m: {
    width: 11,
    d: 'M0 12v-7M0 7.75a2.75 2.75 0 0 1 5.5 0v4.25M5.5 7.75a2.75 2.75 0 0 1 5.5 0v4.25',
  },
  n: { width: 6, d: 'M0 12v-7M0 8a3 3 0 0 1 6 0v4' },
  o: { width: 7, d: 'M0 8.5a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0-7 0' },
  r: { width: 3.2, d: 'M0 12v-7M0 8.2c.2-2 1.4-3.2 3.4-3.2' },
  s: {
    width: 5.2,
    d: 'M5 6.2c-.5-.8-1.4-1.2-2.4-1.2-1.4 0-2.4.7-2.4 1.8 0 2.4 5.2 1.1 5.2 3.5 0 1.1-1.1 1.7-2.6 1.7-1.2 0-2.2-.4-2.8-1.3',
  },
  t: { width: 4.2, d: 'M0 5h4.2M1.7 2v7.8c0 1.5.8 2.2 2.5 2.2' },
  y: { width: 6.4, d: 'M0 5l3.2 7M6.4 5l-3.8 8.8c-.4.9-1 1.2-1.9 1.2' },
};

const GAP = 3.2;

/** The letters of a word, each with its place, and how far the last one's line reaches. */
export function drawWord(word: string): {
  width: number;
  glyphs: readonly { x: number; d: string }[];
} {
  let x = 0;
  const glyphs = [...word].flatMap((character) => {
    const letter = letters[character];
    if (!letter) return [];
    const glyph = { x, d: letter.d };
    x += letter.width + GAP;
    return [glyph];
  });
  return { width: x - GAP, glyphs };
}
