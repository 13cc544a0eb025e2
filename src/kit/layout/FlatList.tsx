// biome-ignore lint/style/noRestrictedImports: what the application's lists are made of
import { type FlatListProps, FlatList as PlatformFlatList } from 'react-native';
import { useSafeAreaStyle } from './useSafeAreaStyle';

export type ListEdge = {
  /** Ends above the phone's own buttons. Off where something else lies below the list. */
  safeAreaBottom?: boolean;
};

/** Lets taps through while the keyboard is up, like `ScrollView`. */
export function FlatList<Item>({
  safeAreaBottom = true,
  contentContainerStyle,
  ...props
}: FlatListProps<Item> & ListEdge) {
  const safeAreaStyle = useSafeAreaStyle({ safeAreaBottom }, contentContainerStyle);
  return (
    <PlatformFlatList
      keyboardShouldPersistTaps="handled"
      {...props}
      contentContainerStyle={[contentContainerStyle, safeAreaStyle]}
    />
  );
}
