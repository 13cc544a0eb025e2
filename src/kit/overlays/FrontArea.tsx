import { useEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';
import { useScene } from '@/engine/navigation/secondTap';
import { takeFocus } from '@/platform/focus';

interface FrontAreaProps extends ViewProps {
  isShown?: boolean;
}

/** What comes up above other content in the same window, and takes the focus with it. */
export function FrontArea({ isShown = true, ...props }: FrontAreaProps) {
  const area = useRef<View>(null);
  useScene(isShown);
  useEffect(() => {
    if (isShown && area.current) takeFocus(area.current);
  }, [isShown]);
  return <View {...props} ref={area} />;
}
