// biome-ignore lint/style/noRestrictedImports: what the application's lists are made of
import { SectionList as PlatformSectionList, type SectionListProps } from 'react-native';
import type { ListEdge } from './FlatList';
import { useSafeAreaStyle } from './useSafeAreaStyle';

/** Lets taps through while the keyboard is up, like `ScrollView`. */
export function SectionList<Item, Section>({
  safeAreaBottom = true,
  contentContainerStyle,
  ...props
}: SectionListProps<Item, Section> & ListEdge) {
  const safeAreaStyle = useSafeAreaStyle({ safeAreaBottom }, contentContainerStyle);
  return (
    <PlatformSectionList
      keyboardShouldPersistTaps="handled"
      {...props}
      contentContainerStyle={[contentContainerStyle, safeAreaStyle]}
    />
  );
}
