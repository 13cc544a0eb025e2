import { Button, type ButtonProps } from './Button';

export type MainButtonProps = Omit<ButtonProps, 'variant' | 'size' | 'widthFull'>;

/** What a page or a sheet is there for: as wide as it, and the most prominent. */
export function MainButton(props: MainButtonProps) {
  return <Button variant="primary" size="lg" widthFull {...props} />;
}
