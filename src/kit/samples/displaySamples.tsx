/*
 * Gathers the components that show information, such as list rows, amounts, times, tabs, notices,
 * empty states, images and barcodes, into one list of titled samples. Most of them take fixed
 * props directly. Tabs are the exception, since the active tab has to be remembered, so a wrapper
 * holds its index in state. Style fragments, type lists and an inline picture are defined once at
 * the top and reused across the list. Press and close handlers are empty functions, so using a
 * sample leaves it as it is.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { colors } from '@/design/colors';
import { CardIcon, SearchIcon, ShareIcon } from '@/design/icons/iconSet';
import { useLocalization } from '@/i18n/useLocalization';
import { Barcode } from '../display/Barcode';
import { CardFaceImage } from '../display/CardFaceImage';
import { CarouselIndicator } from '../display/CarouselIndicator';
import {
  EmptyStatusBlock,
  type EmptyStatusType,
  ListFooter,
  LoadingSkeleton,
} from '../display/EmptyStatus';
import { Image } from '../display/Image';
import { ImageBackground } from '../display/ImageBackground';
import { LinearGradientContainer } from '../display/LinearGradientContainer';
import { Link } from '../display/Link';
import { ListItem } from '../display/ListItem';
import { Notification } from '../display/Notification';
import { Progress } from '../display/Progress';
import type { TabLabel } from '../display/Tab';
import { TabGroup, type TabGroupProps } from '../display/TabGroup';
import { TextAmount } from '../display/TextAmount';
import { TextTime } from '../display/TextTime';
import { Box } from '../layout/Box';
import { Divider } from '../layout/Divider';
import { HStack } from '../layout/HStack';
import { VStack } from '../layout/VStack';
import { BottomSheetHeader } from '../overlays/BottomSheetHeader';
import { Text } from '../text/Text';
import { longTexts } from './longTexts';
import type { Sample } from './Sample';

/**
 * Used directly as a style and also spread into larger ones, as in the barcode sample, which adds
 * padding and a background. It is readonly, so extend it with a spread and do not assign to it.
 */
const column = { gap: 12 } as const;
/**
 * The const assertion keeps "wrap" and "center" as literal types. As plain strings they would not
 * fit the style types, which accept a fixed set of words.
 */
const wrappingRow = { gap: 12, flexWrap: 'wrap', alignItems: 'center' } as const;

/**
 * Each entry is both the type prop and the React key of its block, so the values have to stay
 * distinct.
 */
const emptyTypes: EmptyStatusType[] = ['no-data', 'no-network', 'no-card'];
/**
 * The const assertion gives map the exact literals, which the type prop of the notice needs. The
 * word is also put into the message, so the error notice reads "A notice of type error 提示".
 */
const notificationTypes = ['info', 'success', 'warning', 'error'] as const;

/** A card's face without a server: any picture that ships with the application does. */
const cardFace = {
  uri: `data:image/svg+xml,${encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" width="181" height="114"><defs><linearGradient id="g"><stop stop-color="#4A82FF"/><stop offset="1" stop-color="#1740FF"/></linearGradient></defs><rect width="181" height="114" fill="url(#g)"/><circle cx="150" cy="90" r="34" fill="#FFFFFF22"/></svg>',
  )}`,
};

/**
 * Keeps the active index for a tab group and starts on the first tab. The type leaves out
 * activeIndex and onTabPress, so a caller cannot pass values that would compete with the state
 * held here. Everything else, such as the tone or the fade colour, goes through unchanged.
 */
function SampleTabs({ tabs, ...props }: Omit<TabGroupProps, 'activeIndex' | 'onTabPress'>) {
  const [activeIndex, setActiveIndex] = useState(0);
  // A press reports the tab's index, which becomes the state as it is: pressing the third tab
  // stores 2, and the next render passes 2 back as the active one.
  return <TabGroup {...props} tabs={tabs} activeIndex={activeIndex} onTabPress={setActiveIndex} />;
}

/**
 * Hooks may run only while a component renders, so the translated labels need a component of their
 * own; the sample list is built at module load and could not call useLocalization. Labels are
 * looked up again on each render, while the chosen index stays in SampleTabs, so a new label text
 * does not move the selection.
 */
function TranslatedTabs() {
  const { t } = useLocalization();
  return <SampleTabs tabs={[t('common_retry'), t('text_time_today'), t('text_time_yesterday')]} />;
}

/**
 * Shows the three forms a tab label can take in one group: a plain string, an object with a logo,
 * and a function. The function is handed the tab's selected flag and colour and returns the
 * content. It has to use that colour for both icon and text, and it picks the heavier text variant
 * when selected, so that custom content changes along with the tab.
 */
const mixedTabs: TabLabel[] = [
  'Statement',
  { logo: cardFace },
  ({ selected, color }) => (
    <HStack style={{ gap: 4, alignItems: 'center' }}>
      <CardIcon width={16} height={16} color={color} />
      <Text variant={selected ? 'subtitle-sm' : 'body-md'} color={color}>
        Cards
      </Text>
    </HStack>
  ),
];

/**
 * Values are chosen at the edges of what the components take. Among the amounts are negatives with
 * the sign in either place, and 0.0000001234, which JavaScript itself would print as 1.234e-7. One
 * image points at a host under the reserved "invalid" domain, which does not resolve, so it shows
 * a picture that fails to load. The progress bars use two scales: 50 without a max, and 0.3 of a
 * max of 1, which is 30 percent. The expression new Date() runs once, when the module loads, and
 * the last TextTime has no value at all.
 */
export const displaySamples: readonly Sample[] = [
  {
    title: 'ListItem',
    element: (
      <Box card style={{ paddingVertical: 4 }}>
        <ListItem label="Card number" value="•••• 4821" />
        <ListItem label="Nothing known" />
        <ListItem
          label="Amount 金额"
          value={<TextAmount value={1234.5} currency="SGD" variant="subtitle-sm" />}
        />
        <ListItem label={longTexts.en} value={longTexts.zh} />
        <ListItem label="Reference" value={longTexts.unbroken} />
        <ListItem label="Change" value="Monthly" trailing="chevron" onPress={() => {}} />
        <ListItem label="Copy" trailing="button" buttonLabel="Copy 复制" />
        <Divider />
        {([12, 14, 16] as const).map((size) => (
          <ListItem
            key={size}
            size={size}
            icon={<SearchIcon color="icon-default" />}
            label={`Menu entry, ${size}`}
            emphasis="left"
            trailing="chevron"
            onPress={() => {}}
          />
        ))}
        <ListItem
          icon={<ShareIcon color="icon-disabled" />}
          label="Disabled"
          value="Off"
          emphasis="left"
          trailing="chevron"
          disabled
          onPress={() => {}}
        />
      </Box>
    ),
  },
  {
    title: 'TextAmount',
    element: (
      <VStack style={column}>
        <TextAmount value={1234567.891} variant="heading-xxxl" />
        <HStack style={wrappingRow}>
          <TextAmount value={-50} currency="USD" />
          <TextAmount value={-50} currency="USD" negSignBefore />
          <TextAmount value={50} currency="SGD" signBit color="text-success" />
          <TextAmount value={5000000} currency="JPY" />
          <TextAmount value={80} currency="CNY" isUpi />
          <TextAmount value={80} currency="SGD" hideValue />
          <TextAmount value={80} currency="SGD" simpleStyles variant="body-md" fontWeight="400" />
          <TextAmount value={80} leftText="Total" leftTextColor="text-sec" />
          <TextAmount value={0.0000001234} currency="DIG" signBit />
        </HStack>
        <View style={{ padding: 16, borderRadius: 12, backgroundColor: colors.brand.accent }}>
          <TextAmount value={98765.43} countUp showTextShadow color="text-on-primary" />
        </View>
      </VStack>
    ),
  },
  {
    title: 'TextTime',
    element: (
      <HStack style={wrappingRow}>
        <TextTime value="2024-03-05 14:30:00" variant="body-md" />
        <TextTime value="2024-03-05 14:30:00" showTime variant="body-md" />
        <TextTime value="2024-03-05" format="ll" variant="body-md" />
        <TextTime value={new Date()} semanticDate variant="body-md" rightText=" 12:00" />
        <TextTime variant="body-md" />
      </HStack>
    ),
  },
  {
    title: 'TabGroup',
    element: (
      <VStack style={{ marginHorizontal: -16, gap: 16 }}>
        <TranslatedTabs />
        <SampleTabs
          edgeFadeColor="#F8F9FE"
          tabs={['All', 'Transactions', 'Promotions', 'Card services', 'Security', '系统通知']}
        />
        <SampleTabs tabs={mixedTabs} />
        <SampleTabs
          type="equal"
          tabs={['Billed transactions', 'Unbilled transactions of this month']}
        />
        <SampleTabs tabs={['Single']} />
        <View style={{ backgroundColor: colors.brand.blue }}>
          <SampleTabs tone="on-primary" tabs={['Pay', 'Receive', '转账']} />
        </View>
      </VStack>
    ),
  },
  {
    title: 'Notification',
    element: (
      <VStack style={column}>
        {notificationTypes.map((type) => (
          <Notification key={type} type={type} message={`A notice of type ${type} 提示`} />
        ))}
        <Notification
          type="warning"
          message={longTexts.en}
          buttonLabel="Details"
          onButtonPress={() => {}}
          onClose={() => {}}
        />
        <Notification level="secondary" type="error" message={longTexts.zh} onClose={() => {}} />
        <Notification
          level="secondary"
          message="No icon"
          showStatusIcon={false}
          buttonLabel="查看"
        />
      </VStack>
    ),
  },
  {
    title: 'Empty states',
    element: (
      <VStack style={{ gap: 32 }}>
        {emptyTypes.map((type) => (
          <EmptyStatusBlock key={type} type={type} />
        ))}
        <EmptyStatusBlock
          size="sm"
          type="no-network"
          intlKey="common_load_failed"
          subtitleKey="common_load_failed_desc"
          action={{ label: 'Retry 重试', onPress: () => {} }}
        />
        <ListFooter loading />
        <ListFooter loadingDone hasData />
        <LoadingSkeleton lines={4} />
      </VStack>
    ),
  },
  {
    title: 'BottomSheetHeader',
    element: (
      <VStack style={{ ...column, backgroundColor: colors.background.white }}>
        <BottomSheetHeader title="Choose an account 选择账户" />
        <BottomSheetHeader title={longTexts.en} />
      </VStack>
    ),
  },
  {
    title: 'Image, ImageBackground, CardFaceImage',
    element: (
      <VStack style={column}>
        <HStack style={wrappingRow}>
          <CardFaceImage source={cardFace} size="sm" />
          <CardFaceImage source={cardFace} />
          <CardFaceImage source={cardFace} blocked />
          <CardFaceImage source={cardFace} size="lg" blocked />
          <Image source={cardFace} style={{ width: 60, height: 60 }} />
          <Image
            source={cardFace}
            resizeMode="cover"
            style={{ width: 60, height: 60, borderRadius: 30 }}
          />
          <Image
            source={{ uri: 'https://unknown.invalid/face.png' }}
            style={{ width: 60, height: 60 }}
          />
        </HStack>
        <ImageBackground source={cardFace} resizeMode="cover" style={{ height: 90, padding: 16 }}>
          <Text color="text-on-primary">{longTexts.zh}</Text>
        </ImageBackground>
      </VStack>
    ),
  },
  {
    title: 'CarouselIndicator, Progress, Link',
    element: (
      <VStack style={column}>
        <CarouselIndicator count={4} activeIndex={1} />
        <View style={{ padding: 8, backgroundColor: colors.brand.blue }}>
          <CarouselIndicator count={4} activeIndex={3} inverse />
        </View>
        <Progress value={50} />
        <Progress value={0.3} max={1} size="xs" />
        <HStack style={{ height: 60, gap: 16 }}>
          <Progress value={70} orientation="vertical" size="sm" />
          <View style={{ flex: 1 }}>
            <LinearGradientContainer />
          </View>
        </HStack>
        <HStack style={wrappingRow}>
          <Link href="tel:+6560000000">+65 6000 0000</Link>
          <Link isUnderlined>Terms & Conditions 条款与条件</Link>
        </HStack>
      </VStack>
    ),
  },
  {
    title: 'Barcode',
    element: (
      <VStack style={{ ...column, padding: 16, backgroundColor: colors.background.white }}>
        <Barcode value="6222021234567890128" height={52} maxWidth={296} />
        <Barcode value="Velk 4821/09-29" height={40} singleBarWidth={1} />
      </VStack>
    ),
  },
];
