/** Of the slider's large thumb. */
const THUMB_WIDTH = 38;
/** How near the pointer comes to the bubble's ends. */
const POINTER_MARGIN = 12;

const between = (value: number, lowest: number, highest: number) =>
  Math.min(Math.max(value, lowest), highest);

type BubbleScene = {
  position: number;
  minimum: number;
  maximum: number;
  trackWidth: number;
  bubbleWidth: number;
};

/**
 * Where the bubble over the slider's thumb begins, and where in it its pointer is. The bubble stays
 * over the track, and the pointer within the bubble.
 */
export function placeBubble({ position, minimum, maximum, trackWidth, bubbleWidth }: BubbleScene) {
  const range = maximum - minimum;
  const fraction = range > 0 ? between((position - minimum) / range, 0, 1) : 0;
  const thumbCentre = THUMB_WIDTH / 2 + fraction * Math.max(trackWidth - THUMB_WIDTH, 0);
  const left = between(thumbCentre - bubbleWidth / 2, 0, Math.max(trackWidth - bubbleWidth, 0));
  const pointer = between(
    thumbCentre - left,
    POINTER_MARGIN,
    Math.max(bubbleWidth - POINTER_MARGIN, POINTER_MARGIN),
  );
  return { left, pointer };
}
