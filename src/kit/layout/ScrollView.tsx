/*
 * Wraps the platform's scroll view so that a button inside reacts to the first tap while the
 * keyboard is up.
 */
import type { ComponentPropsWithRef } from 'react';
// biome-ignore lint/style/noRestrictedImports: what the application's scroll views are made of
import { ScrollView as PlatformScrollView } from 'react-native';
import { useSafeAreaStyle } from './useSafeAreaStyle';

export interface ScrollViewProps extends ComponentPropsWithRef<typeof PlatformScrollView> {
  /**
   * Has no default here, whereas `FlatList` and `SectionList` turn it on.
   */
  safeAreaBottom?: boolean;
}

/** What a reference to one holds. */
export type ScrollView = PlatformScrollView;

export function ScrollView({
  keyboardShouldPersistTaps = 'handled',
  safeAreaBottom,
  contentContainerStyle,
  ...props
}: ScrollViewProps) {
  // Worked out with the caller's style in hand and applied after it, so where both set a property
  // this one wins.
  const safeAreaStyle = useSafeAreaStyle({ safeAreaBottom }, contentContainerStyle);
  return (
    <PlatformScrollView
      {...props}
      keyboardShouldPersistTaps={keyboardShouldPersistTaps}
      contentContainerStyle={[contentContainerStyle, safeAreaStyle]}
    />
  );
}
