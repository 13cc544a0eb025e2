/*
 * Gathers the building blocks of a screen, such as boxes, stacks, navigation bars, header buttons,
 * skeletons and the scrolling container, into one list of titled samples. Nothing here holds
 * state: the elements are constants, with one shared tile style that makes the placed items
 * visible and one shared empty handler for presses. Long texts in both languages stand where a
 * layout has to wrap or shorten its content.
 */
import { View } from 'react-native';
import { colors } from '@/design/colors';
import { CloseLineIcon, SearchIcon } from '@/design/icons/iconSet';
import { Button } from '../buttons/Button';
import { Box } from '../layout/Box';
import { Center } from '../layout/Center';
import { CloseButton } from '../layout/CloseButton';
import { Container } from '../layout/Container';
import { Divider } from '../layout/Divider';
import { Flex } from '../layout/Flex';
import { HeaderBackButton } from '../layout/HeaderBackButton';
import { HeaderButton } from '../layout/HeaderButton';
import { HStack } from '../layout/HStack';
import { IconButton } from '../layout/IconButton';
import { NavBar } from '../layout/NavBar';
import { Pressable } from '../layout/Pressable';
import { ShadowBox } from '../layout/ShadowBox';
import { Skeleton } from '../layout/Skeleton';
import { SkeletonText } from '../layout/SkeletonText';
import { Spacer } from '../layout/Spacer';
import { Spinner } from '../layout/Spinner';
import { VStack } from '../layout/VStack';
import { Text } from '../text/Text';
import { longTexts } from './longTexts';
import type { Sample } from './Sample';

/**
 * The background shows how large an item really is, which bare text would hide. Center puts the
 * tile in a style array with a height of 60 after it; later entries win, so a height added here
 * would not change that sample.
 */
const tile = { padding: 8, backgroundColor: colors.background.highlight };
/**
 * Stands in wherever a sample needs a press handler, so that pressing it leaves the page as it is.
 */
const doNothing = () => {};

/**
 * A few wrappers matter to what they hold. The navigation bars sit in a stack with margins of -16,
 * which makes it 16 wider on either side than the samples around it. The container gets a parent
 * of fixed height, 320, because a scrolling body needs a bounded space; without it the five
 * paragraphs could simply stretch the page. Those paragraphs have the same text, so their numbers
 * serve as keys, whereas the words in the wrapping row are their own keys and must stay distinct.
 * The third navigation bar has neither title nor back handler.
 */
export const layoutSamples: readonly Sample[] = [
  {
    title: 'Box: card, ShadowBox',
    element: (
      <VStack style={{ gap: 16 }}>
        <Box card>
          <Text variant="body-md">{longTexts.en}</Text>
        </Box>
        <ShadowBox style={{ padding: 16, backgroundColor: 'white' }}>
          <Text variant="body-md">{longTexts.zh}</Text>
        </ShadowBox>
      </VStack>
    ),
  },
  {
    title: 'HStack, VStack, Flex, Center, Spacer, Divider',
    element: (
      <VStack style={{ gap: 12 }}>
        <HStack style={{ gap: 8 }}>
          <Text style={tile}>one</Text>
          <Spacer />
          <Text style={tile}>two</Text>
          <Divider orientation="vertical" thickness={2} />
          <Text style={tile}>three</Text>
        </HStack>
        <Flex wrap="wrap" style={{ gap: 8 }}>
          {['Groceries', 'Travel', '餐饮', 'Utilities and telephone', 'Insurance'].map((name) => (
            <Text key={name} style={tile}>
              {name}
            </Text>
          ))}
        </Flex>
        <Center style={[tile, { height: 60 }]}>
          <Text>centred</Text>
        </Center>
      </VStack>
    ),
  },
  {
    title: 'Pressable, Spinner',
    element: (
      <HStack style={{ gap: 16, alignItems: 'center' }}>
        <Pressable onPress={doNothing} style={tile}>
          <Text>Press and hold</Text>
        </Pressable>
        <Spinner />
        <Spinner size="large" color={colors.icon.accent} />
      </HStack>
    ),
  },
  {
    title: 'NavBar',
    element: (
      <VStack style={{ gap: 12, marginHorizontal: -16 }}>
        <NavBar title="Card details" onBack={doNothing} right={<SearchIcon />} />
        <NavBar title={longTexts.en} onBack={doNothing} />
        <NavBar right={<HeaderButton side="right" label="Skip" color="text-link" />} />
        <View style={{ backgroundColor: colors.brand.blue }}>
          <NavBar title="向海外收款人付款" colorMode="onPrimary" onBack={doNothing} />
        </View>
      </VStack>
    ),
  },
  {
    title: 'HeaderButton, HeaderBackButton, IconButton, CloseButton',
    element: (
      <HStack style={{ gap: 16, alignItems: 'center' }}>
        <HeaderBackButton onPress={doNothing} />
        <HeaderButton side="right" label="Save" color="text-link" onPress={doNothing} />
        <HeaderButton side="right" label="Save" color="text-link" loading />
        <HeaderButton side="right" label="Save" color="text-link" disabled />
        <IconButton
          icon={<CloseLineIcon size="md" />}
          size="md"
          accessibilityLabel="Clear"
          style={tile}
          onPress={doNothing}
        />
        <CloseButton onPress={doNothing} />
      </HStack>
    ),
  },
  {
    title: 'Skeleton, SkeletonText',
    element: (
      <VStack style={{ gap: 12 }}>
        <HStack style={{ gap: 12, alignItems: 'center' }}>
          <Skeleton variant="circular" style={{ width: 48, height: 48 }} />
          <SkeletonText lines={2} style={{ flex: 1 }} />
        </HStack>
        <Skeleton startColor="primary.100" speed={4} style={{ height: 40, borderRadius: 12 }} />
        <Skeleton variant="sharp" />
        <SkeletonText gap={3} className="h-24" />
      </VStack>
    ),
  },
  {
    title: 'Container: header, scrolling body, footer',
    element: (
      <View style={{ height: 320, borderWidth: 1, borderColor: colors.text.disabled }}>
        <Container
          scroll
          header={<NavBar title="Terms" onBack={doNothing} />}
          footer={
            <Box style={{ padding: 16 }}>
              <Button variant="primary" size="lg" widthFull>
                Agree
              </Button>
            </Box>
          }
        >
          {[1, 2, 3, 4, 5].map((paragraph) => (
            <Text key={paragraph} variant="body-md" style={{ paddingBottom: 12 }}>
              {longTexts.en}
            </Text>
          ))}
        </Container>
      </View>
    ),
  },
];
