/*
 * Picks one of four drawings by shape and selection and draws it in the colour that `markerColor`
 * gives for the selected and disabled state.
 */
import { markerColor } from './markerColor';
import { CheckedCircle, CheckedSquare, EmptyCircle, EmptySquare } from './markers';

export type CheckboxShape = 'circle' | 'square';

export type CheckboxMarkerProps = {
  selected?: boolean;
  disabled?: boolean;
  /** Width and height. */
  sizePx: number;
  shape?: CheckboxShape;
};

/** The drawn tick box alone. */
export function CheckboxMarker({
  selected = false,
  disabled = false,
  sizePx,
  shape,
}: CheckboxMarkerProps) {
  // Without a shape the circle is drawn, so a square has to be asked for.
  const [Empty, Checked] =
    shape === 'square' ? [EmptySquare, CheckedSquare] : [EmptyCircle, CheckedCircle];
  const Marker = selected ? Checked : Empty;

  return <Marker width={sizePx} color={markerColor(selected, disabled)} />;
}
