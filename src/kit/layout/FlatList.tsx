// biome-ignore lint/style/noRestrictedImports: what the application's lists are made of
import { type FlatListProps, FlatList as PlatformFlatList } from 'react-native';

/** Lets taps through while the keyboard is up, like `ScrollView`. */
export function FlatList<Item>(props: FlatListProps<Item>) {
  return <PlatformFlatList keyboardShouldPersistTaps="handled" {...props} />;
}
