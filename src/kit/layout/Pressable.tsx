/*
 * Offers `DimmingPressable` with a short, fixed list of props, handed on one by one. A new prop
 * has to be added to the type, the parameters and the element to have an effect.
 */
import type { ReactNode } from 'react';
import { DimmingPressable, type DimmingPressableProps } from './DimmingPressable';

export interface PressableProps
  extends Pick<
    DimmingPressableProps,
    | 'ref'
    | 'onPress'
    | 'onLongPress'
    | 'disabled'
    | 'hitSlop'
    | 'style'
    | 'className'
    | 'onLayout'
    | 'accessibilityLabel'
  > {
  isDisabled?: boolean;
  children?: ReactNode;
}

/** The press target of screens, for any content. It takes what is listed above and no more. */
export function Pressable({
  ref,
  onPress,
  onLongPress,
  disabled,
  isDisabled,
  hitSlop,
  style,
  className,
  onLayout,
  accessibilityLabel,
  children,
}: PressableProps) {
  // Either flag is enough to disable it. Without a press or long press handler the content doesn't
  // dim.
  return (
    <DimmingPressable
      ref={ref}
      accessibilityLabel={accessibilityLabel}
      disabled={Boolean(disabled || isDisabled)}
      hitSlop={hitSlop}
      onPress={onPress}
      onLongPress={onLongPress}
      onLayout={onLayout}
      className={className}
      style={style}
    >
      {children}
    </DimmingPressable>
  );
}
