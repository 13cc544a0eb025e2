/*
 * Shows one record on a full page in a window of its own, above the list it was opened from. The
 * page is given the record's id and, while the tab is paused, also the record as it stood then.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/design/colors';
import { Pressable } from '@/kit/layout/Pressable';
import { ScrollView } from '@/kit/layout/ScrollView';
import { FadeLayer } from '@/kit/overlays/FadeLayer';
import { OverlayWindow } from '@/kit/overlays/OverlayWindow';
import { ToastProvider } from '@/kit/overlays/ToastProvider';
import { Text } from '@/kit/text/Text';
import { type InspectorRecord, NetworkInspectorDetailView } from '../traffic';

/**
 * Only the entrance is given a time: the owner takes this component out as soon as `onClose` has
 * cleared its id.
 */
const ENTER_MS = 200;

type HudDetailProps = {
  id: string;
  /** The records of a paused tab: what is opened there stands still as well. */
  frozen?: readonly InspectorRecord[];
  /**
   * Serves all three ways out: the window's back action, the link at the top and the detail view's
   * own `onBack`.
   */
  onClose: () => void;
};

/**
 * Without `frozen`, or when it does not hold the id, `record` is undefined and the view has the id
 * alone to go by.
 */
export function HudDetail({ id, frozen, onClose }: HudDetailProps) {
  const { top } = useSafeAreaInsets();
  return (
    <OverlayWindow isShown exitMs={0} onBack={onClose}>
      <FadeLayer enterMs={ENTER_MS}>
        <ToastProvider>
          <View style={[styles.page, { paddingTop: top }]}>
            <Pressable onPress={onClose} style={styles.back}>
              <Text variant="heading-xs" color="text-link">
                ‹ 返回
              </Text>
            </Pressable>
            <ScrollView safeAreaBottom contentContainerStyle={styles.content}>
              <NetworkInspectorDetailView
                id={id}
                record={frozen?.find((record) => record.id === id)}
                onBack={onClose}
              />
            </ScrollView>
          </View>
        </ToastProvider>
      </FadeLayer>
    </OverlayWindow>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.default },
  back: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 48, paddingHorizontal: 16 },
  content: { paddingHorizontal: 16 },
});
