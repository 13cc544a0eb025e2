/*
 * Draws the icon and the name of one bottom tab, and reports where each of them lies in the
 * window. The icon and the label put the same question to isMark, so the icon grows to 34 in
 * exactly the state in which the name goes away. Both wrap their content in MeasuredItem, which
 * hands its rectangle on under the tab and the part.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image } from '@/kit/display/Image';
import { useWindowRect } from '@/kit/layout/useWindowRect';
import { reportTabItemRect } from '@/kit/navigation/tabItemRects';
import {
  TAB_ACTIVE_COLOR,
  TAB_INACTIVE_COLOR,
  type TabName,
  tabIcons,
} from '@/kit/navigation/tabs';
import { Text } from '@/kit/text/Text';

type TabItemProps = { tab: TabName; isFocused: boolean };

/** "Home" in front is the application's mark: larger, and without a name. */
const isMark = ({ tab, isFocused }: TabItemProps) => tab === 'Home' && isFocused;

export function TabIcon({ tab, isFocused }: TabItemProps) {
  const isLarge = isMark({ tab, isFocused });
  const size = isLarge ? 34 : 24;
  return (
    <MeasuredItem tab={tab} part="icon" style={isLarge && styles.mark}>
      <Image
        source={tabIcons[tab][isFocused ? 'active' : 'inactive']}
        resizeMode="contain"
        placeholderContent={null}
        style={{ width: size, height: size }}
      />
    </MeasuredItem>
  );
}

export function TabLabel({ tab, isFocused, text }: TabItemProps & { text: string }) {
  // No wrapper is rendered either, so the name of the mark takes up no room and has no View to
  // measure.
  if (isMark({ tab, isFocused })) return null;
  return (
    <MeasuredItem tab={tab} part="label">
      <Text
        variant="caption-sm-400"
        color={isFocused ? TAB_ACTIVE_COLOR : TAB_INACTIVE_COLOR}
        numberOfLines={1}
      >
        {text}
      </Text>
    </MeasuredItem>
  );
}

type MeasuredItemProps = {
  tab: TabName;
  part: 'icon' | 'label';
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

function MeasuredItem({ tab, part, style, children }: MeasuredItemProps) {
  // The rectangle belongs to the wrapping View, which carries what the hook returns. The style
  // comes after the spread and would replace a style found in it.
  const place = useWindowRect((rect) => reportTabItemRect(tab, part, rect));
  return (
    <View {...place} style={style}>
      {children}
    </View>
  );
}

// Without a name below it, the mark takes the middle of the bar.
const styles = StyleSheet.create({ mark: { top: 7 } });
