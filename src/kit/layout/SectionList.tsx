// biome-ignore lint/style/noRestrictedImports: what the application's lists are made of
import { SectionList as PlatformSectionList, type SectionListProps } from 'react-native';

/** Lets taps through while the keyboard is up, like `ScrollView`. */
export function SectionList<Item, Section>(props: SectionListProps<Item, Section>) {
  return <PlatformSectionList keyboardShouldPersistTaps="handled" {...props} />;
}
