/*
 * Covers what a list or page shows around its data: a skeleton before it, a footer below it and an
 * illustrated message in its place. The empty states are nested: the page places a block, and the
 * block puts a badge above its texts and optional button. `size` goes through the block to the
 * badge, so that picture and text change together.
 */
import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { MessageKey } from '@/i18n/locales';
import { useLocalization } from '@/i18n/useLocalization';
import { Button } from '../buttons/Button';
import { GutterContext } from '../layout/GutterContext';
import { HStack } from '../layout/HStack';
import { SkeletonText, type SkeletonTextProps } from '../layout/SkeletonText';
import { Spinner } from '../layout/Spinner';
import { VStack } from '../layout/VStack';
import { Text } from '../text/Text';
import { TextLang } from '../text/TextLang';
import {
  type IllustrationProps,
  NoCardIllustration,
  NoDataIllustration,
  NoNetworkIllustration,
  NoServiceIllustration,
} from './emptyIllustrations';
import { Image, type ImageProps } from './Image';

export type EmptyStatusType = 'no-data' | 'no-network' | 'no-card' | 'no-service';

type Illustration = (props: IllustrationProps) => ReactNode;

/**
 * `satisfies` makes the compiler ask for an illustration for each `EmptyStatusType`, while the
 * wider declared type lets other code look up by a plain string.
 */
export const TYPE_TO_SOURCE: Readonly<Record<string, Illustration>> = {
  'no-data': NoDataIllustration,
  'no-network': NoNetworkIllustration,
  'no-card': NoCardIllustration,
  'no-service': NoServiceIllustration,
} satisfies Record<EmptyStatusType, Illustration>;

export const SIZE_TO_DIM = {
  sm: { width: 100, height: 70 },
  md: { width: 140, height: 100 },
} as const;

/**
 * Needs the same keys as `SIZE_TO_DIM`, since the block looks up both with one `size`.
 */
const textLooks = {
  sm: { title: 'subtitle-sm', subtitle: 'body-sm', distance: 16 },
  md: { title: 'heading-sm', subtitle: 'body-md', distance: 10 },
} as const;

export type EmptyStatusBadgeProps = {
  type?: EmptyStatusType;
  size?: keyof typeof SIZE_TO_DIM;
  /** An image in place of the type's illustration. */
  source?: ImageProps['source'];
};

export function EmptyStatusBadge({ type = 'no-data', size = 'md', source }: EmptyStatusBadgeProps) {
  const dimensions = SIZE_TO_DIM[size];
  // A given image wins over `type`, and is fitted whole into the same box as the illustration.
  if (source) return <Image source={source} resizeMode="contain" style={dimensions} />;

  const Illustration = TYPE_TO_SOURCE[type];
  // A `type` without an entry, which a value from outside the type checker could be, draws nothing
  // instead of failing on an undefined component.
  return Illustration && <Illustration {...dimensions} />;
}

export interface EmptyStatusBlockProps extends EmptyStatusBadgeProps {
  /** The title. */
  intlKey?: MessageKey;
  subtitleKey?: MessageKey;
  /** A text from the server, in place of the application's own. */
  subtitle?: string;
  action?: { label: string; onPress: () => void };
}

/** Says that there is nothing to show, and what to do about it. */
export function EmptyStatusBlock({
  intlKey = 'common_no_records',
  subtitleKey,
  subtitle,
  action,
  size = 'md',
  ...badgeProps
}: EmptyStatusBlockProps) {
  const { t } = useLocalization();
  const looks = textLooks[size];

  // `subtitle` goes before `subtitleKey`, and an empty string counts as missing: with `subtitle`
  // '' and a key, the translated text is shown; with neither, the line is left out along with its
  // gap. The button depends on `action` alone.
  return (
    <VStack style={[styles.centred, { gap: looks.distance }]}>
      <EmptyStatusBadge {...badgeProps} size={size} />
      <VStack style={[styles.centred, styles.texts]}>
        <TextLang intlKey={intlKey} variant={looks.title} textAlign="center" />
        {(subtitle || subtitleKey) && (
          <Text variant={looks.subtitle} color="text-sec" textAlign="center">
            {subtitle || t(subtitleKey)}
          </Text>
        )}
      </VStack>
      {action && (
        <Button variant="primary" size="md" onPress={action.onPress}>
          {action.label}
        </Button>
      )}
    </VStack>
  );
}

export interface EmptyStatusPageProps extends EmptyStatusBlockProps {
  /** Keeps the block clear of the device's lower edge. */
  respectSafeArea?: boolean;
}

export function EmptyStatusPage({ respectSafeArea = true, ...blockProps }: EmptyStatusPageProps) {
  const { bottom } = useSafeAreaInsets();
  // `paddingBottom` replaces the page's 20 at that edge and isn't added to it: an inset of 34
  // gives 34, not 54.
  return (
    <View style={[styles.page, respectSafeArea && { paddingBottom: bottom }]}>
      <EmptyStatusBlock {...blockProps} />
    </View>
  );
}

export type ListFooterProps = {
  loading?: boolean;
  /** The last page is there. */
  loadingDone?: boolean;
  hasData?: boolean;
  /** The text at the list's end. */
  intlKey?: MessageKey;
};

/**
 * What stands below the last row of a list. Loading goes first, whatever the other flags say. The
 * end text needs both `loadingDone` and `hasData`, so an empty list doesn't get an end line, nor
 * does one with more pages to come.
 */
export function ListFooter({
  loading = false,
  loadingDone = false,
  hasData = false,
  intlKey = 'empty_png_no_data',
}: ListFooterProps) {
  if (loading) return <Spinner style={styles.spinner} />;
  if (!loadingDone || !hasData) return null;
  return (
    <HStack style={styles.listEnd}>
      <TextLang intlKey={intlKey} color="rgba(144, 157, 170, 1)" />
    </HStack>
  );
}

/** Stands in for a list while its first page loads, in line with the rest of the page. */
export function LoadingSkeleton(props: SkeletonTextProps) {
  const hasGutter = useContext(GutterContext);
  // The inset of 16 is added where no surrounding gutter is reported, so the two don't add up. The
  // props come last: a `style` from the caller replaces this one whole, margin included.
  return <SkeletonText style={[styles.skeleton, !hasGutter && styles.inset]} {...props} />;
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center' },
  texts: { gap: 8 },
  page: { flexGrow: 1, width: '100%', alignItems: 'center', marginVertical: 60, padding: 20 },
  spinner: { marginVertical: 16 },
  listEnd: { justifyContent: 'center', marginVertical: 8 },
  skeleton: { marginTop: 16 },
  inset: { paddingHorizontal: 16 },
});
