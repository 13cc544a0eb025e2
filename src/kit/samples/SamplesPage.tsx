/*
 * Shows samples in a scrolling list, under two buttons that switch the language. The page merges
 * the kit's groups with those its caller passes in, and the list picks one group by name or falls
 * back to them all. The list is drawn inside a navigation container, so that samples can use what
 * depends on navigation.
 */
import { NavigationContainer } from '@react-navigation/native';
import { colors } from '@/design/colors';
import { useLocalization } from '@/i18n/useLocalization';
import { Button } from '../buttons/Button';
import { Container } from '../layout/Container';
import { Divider } from '../layout/Divider';
import { HStack } from '../layout/HStack';
import { VStack } from '../layout/VStack';
import { Text } from '../text/Text';
import { sampleGroups } from './sampleGroups';

type SamplesPageProps = {
  group: string;
  /** Of the floors above the kit. */
  moreGroups: typeof sampleGroups;
};

/** Every component of the kit in its variants and states, for looking at them. */
export function SamplesPage({ group, moreGroups }: SamplesPageProps) {
  // Where both sets have a group of the same name, the one from `moreGroups` replaces the kit's,
  // as it is spread last.
  return (
    <NavigationContainer documentTitle={{ enabled: false }}>
      <SampleList group={group} groups={{ ...sampleGroups, ...moreGroups }} />
    </NavigationContainer>
  );
}

function SampleList({ group, groups }: { group: string; groups: typeof sampleGroups }) {
  const { changeLanguage } = useLocalization();
  // An unknown name shows the samples of all groups one after another. Titles serve as React keys
  // below, so they must differ across groups too, not just within one.
  const samples = groups[group] ?? Object.values(groups).flat();

  return (
    <Container
      scroll="keyboard"
      style={{ backgroundColor: colors.background.default }}
      contentContainerStyle={{ gap: 24, paddingVertical: 16 }}
    >
      <HStack style={{ gap: 8 }}>
        <Button variant="text" onPress={() => changeLanguage('en')}>
          English
        </Button>
        <Button variant="text" onPress={() => changeLanguage('zh')}>
          中文
        </Button>
      </HStack>
      {samples.map(({ title, element }) => (
        <VStack key={title} style={{ gap: 12 }}>
          <Text variant="heading-xs">{title}</Text>
          {element}
          <Divider />
        </VStack>
      ))}
    </Container>
  );
}
