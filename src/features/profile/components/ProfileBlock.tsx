/*
 * Wraps a section of the profile tab and sends a view event with its name and position through
 * `useImpression`. The `scope` comes from the parent, and a block can be pressed only if it is
 * given `onPress`.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Pressable, View } from '@/kit';
import { useImpression } from '@/tracking/useImpression';
import type { ImpressionScope } from '@/tracking/useImpressionScope';
import { trackPersonalCenter } from '../trackPersonalCenter';

/**
 * The keys are also the allowed values of `module`, so a new block needs an entry here before it
 * compiles.
 */
const positions = { profile_header: 1, account_settings: 2, support: 3 } as const;

type ProfileBlockProps = {
  scope: ImpressionScope;
  module: keyof typeof positions;
  onPress?: () => void;
  children: ReactNode;
};

/** One block of the profile tab, which reports when it is first seen in a visit. */
export function ProfileBlock({ scope, module, onPress, children }: ProfileBlockProps) {
  const { ref, onLayout } = useImpression(scope, () =>
    trackPersonalCenter('personalCenterModuleView', {
      is_visible: true,
      module_id: module,
      module_position: positions[module],
    }),
  );

  // Both branches need `ref` and `onLayout`; a block without them would give the impression hook
  // nothing to observe.
  return onPress ? (
    <Pressable ref={ref} onLayout={onLayout} onPress={onPress} style={styles.block}>
      {children}
    </Pressable>
  ) : (
    <View ref={ref} onLayout={onLayout} style={styles.block}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ block: { width: '100%' } });
