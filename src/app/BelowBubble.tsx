import { HeaderHeightContext, useHeaderHeight } from '@react-navigation/elements';
import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/design/colors';
import type { RouteName } from '@/engine/navigation/routeParams';
import { headerEnd, useBubbleRoom } from '@/features/three-ds/offers/bubbleRoom';
import { LoweredTop } from '@/kit/layout/LoweredTop';
import type { TabName } from '@/kit/navigation/tabs';

/** Each tab makes its own room, and the home does so below its bell. */
const MAKE_NONE: readonly string[] = ['TabBar' satisfies RouteName, 'Home' satisfies TabName];

export type HeaderOptions = { headerTransparent?: boolean; headerStyle?: unknown };

type BelowBubbleProps = { name: string; header: HeaderOptions; children: ReactNode };

/**
 * Has what follows the header of a page begin below the payment that waits for approval, or all of the
 * page where it has none. Nothing of the page is mounted anew by that.
 */
export function BelowBubble({ name, header, children }: BelowBubbleProps) {
  const headerHeight = useHeaderHeight();
  const bubble = useBubbleRoom();
  const room = MAKE_NONE.includes(name) ? 0 : bubble;
  const hasHeader = headerHeight > 0;
  useFocusEffect(useCallback(() => headerEnd.set(headerHeight), [headerHeight]));

  return (
    <HeaderHeightContext value={hasHeader ? headerHeight + room : 0}>
      <LoweredTop by={hasHeader ? 0 : room}>
        {hasHeader && !header.headerTransparent && room > 0 && (
          <View
            style={[styles.header, header.headerStyle as StyleProp<ViewStyle>, { height: room }]}
          />
        )}
        <View style={styles.page}>{children}</View>
      </LoweredTop>
    </HeaderHeightContext>
  );
}

const styles = StyleSheet.create({
  // As the navigator draws it.
  header: { backgroundColor: colors.background.white },
  page: { flex: 1 },
});
