/** How wide everything is; what hasn't been measured yet is 0, and the text unknown. */
export type RowWidths = { outer: number; left: number; text: number | undefined };

export type RowRules = {
  /** On either side of the row. */
  padding: number;
  /** The least room beside the left part for the text to stay there. */
  minRightTextWidth: number;
  /** Stacks what would otherwise wrap. */
  forceVerticalOnWrap: boolean;
};

export type RowMode = 'horizontal' | 'horizontal-wrap' | 'vertical';

/** Whether a text fits beside the part to its left, breaks into lines there, or goes below it. */
export function adaptiveMode({ outer, left, text }: RowWidths, rules: RowRules): RowMode {
  if (outer === 0 || left === 0 || text === undefined) return 'horizontal';
  const inner = outer - 2 * rules.padding;
  if (inner - left < rules.minRightTextWidth) return 'vertical';
  if (left + text <= inner) return 'horizontal';
  return rules.forceVerticalOnWrap ? 'vertical' : 'horizontal-wrap';
}
