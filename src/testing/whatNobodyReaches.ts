import { layOutAsPhone, type PlacedView, readText } from './layOutAsPhone';

/**
 * The texts, fields and labelled buttons that a phone shows to nobody, each with the reason:
 * "Retry: no height". They may well stand there in a browser.
 */
export async function whatNobodyReaches(): Promise<string[]> {
  const views = await layOutAsPhone();
  return views.flatMap((view) => {
    const name = readText(view) || view.props.accessibilityLabel;
    const reason = reasonOf(view);
    return name && reason ? [`${name}: ${reason}`] : [];
  });
}

/** Each view is rounded to whole pixels by itself, which adds up. */
const ROUNDING = 2;

function reasonOf({ area, reach, layout: { width, height } }: PlacedView): string | undefined {
  // What is only for screen readers takes a single pixel.
  if (reach.right - reach.left === 1 && reach.bottom - reach.top === 1) return undefined;
  if (reach.top === reach.bottom) return 'in a view without height';
  if (height === 0) return 'no height';
  if (width === 0) return 'no width';
  const isInReach =
    area.left >= reach.left - ROUNDING &&
    area.top >= reach.top - ROUNDING &&
    area.right <= reach.right + ROUNDING &&
    area.bottom <= reach.bottom + ROUNDING;
  return isInReach ? undefined : 'out of reach';
}
