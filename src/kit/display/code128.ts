/** Widths in modules of the bars and spaces of each symbol, from a bar on; the last one ends. */
const symbolWidths = `
212222 222122 222221 121223 121322 131222 122213 122312 132212 221213 221312 231212
112232 122132 122231 113222 123122 123221 223211 221132 221231 213212 223112 312131
311222 321122 321221 312212 322112 322211 212123 212321 232121 111323 131123 131321
112313 132113 132311 211313 231113 231311 112133 112331 132131 113123 113321 133121
313121 211331 231131 213113 213311 213131 311123 311321 331121 312113 312311 332111
314111 221411 431111 111224 111422 121124 121421 141122 141221 112214 112412 122114
122411 142112 142211 241211 221114 413111 241112 134111 111242 121142 121241 114212
124112 124211 411212 421112 421211 212141 214121 412121 111143 111341 131141 114113
114311 411113 411311 113141 114131 311141 411131 211412 211214 211232 2331112`
  .trim()
  .split(/\s+/);

const STOP = 106;

/** A has the control characters, B the small letters, C pairs of digits. */
const codeSets = ['C', 'B', 'A'] as const;
type CodeSet = (typeof codeSets)[number];

const startSymbols: Readonly<Record<CodeSet, number>> = { A: 103, B: 104, C: 105 };
const switchSymbols: Readonly<Record<CodeSet, number>> = { A: 101, B: 100, C: 99 };

/** The symbol with which a code set writes the next character, or in C the next two. */
function symbolFor(characters: string, codeSet: CodeSet) {
  if (codeSet === 'C') return /^\d\d$/.test(characters) ? Number(characters) : undefined;

  const code = characters.charCodeAt(0);
  if (code < 32) return codeSet === 'A' ? code + 64 : undefined;
  return codeSet === 'B' || code < 96 ? code - 32 : undefined;
}

function shortest(candidates: readonly number[][]) {
  return candidates.reduce((best, next) => (next.length < best.length ? next : best));
}

/** The symbols for the rest of a text, by the code set that is in force before it. */
type Plans = Readonly<Record<CodeSet, readonly number[]>>;

const nothingLeft: Plans = { A: [], B: [], C: [] };

/** Goes from the text's end to its start, so that the fewest symbols are found in one pass. */
function planSymbols(text: string) {
  let next = nothingLeft;
  let afterNext = nothingLeft;

  for (let position = text.length - 1; position >= 0; position -= 1) {
    const characters = text.slice(position, position + 2);
    const written = codeSets.flatMap((codeSet) => {
      const symbol = symbolFor(characters, codeSet);
      const rest = codeSet === 'C' ? afterNext : next;
      return symbol === undefined ? [] : [{ codeSet, symbols: [symbol, ...rest[codeSet]] }];
    });
    const plan = (current: CodeSet) =>
      shortest(
        written.map(({ codeSet, symbols }) =>
          codeSet === current ? symbols : [switchSymbols[codeSet], ...symbols],
        ),
      );
    [next, afterNext] = [{ A: plan('A'), B: plan('B'), C: plan('C') }, next];
  }
  return next;
}

function checkSymbol(symbols: readonly number[]) {
  const sum = symbols.reduce((total, symbol, place) => total + symbol * Math.max(place, 1), 0);
  return sum % 103;
}

function modules(symbol: number) {
  const widths = [...(symbolWidths[symbol] ?? '')].map(Number);
  return widths.map((width, place) => (place % 2 === 0 ? '1' : '0').repeat(width)).join('');
}

/** Code 128 (ISO/IEC 15417), without the quiet zones around it. */
export const code128 = {
  isValid: (text: string) => [...text].every((character) => character.charCodeAt(0) < 128),

  /** One segment for each symbol, "1" a bar module and "0" a space. */
  encode: (text: string) => {
    const plans = planSymbols(text);
    const symbols = shortest(codeSets.map((codeSet) => [startSymbols[codeSet], ...plans[codeSet]]));
    return [...symbols, checkSymbol(symbols), STOP].map(modules);
  },
};
