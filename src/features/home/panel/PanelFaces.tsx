/*
 * Stacks the cards and the account as two overlapping faces under one row of titles. The caller
 * decides which is in front and gets the tapped face back through onTitlePress. Both faces stay
 * mounted: the one behind keeps its coloured shape, whose tab remains visible, but its content is
 * hidden. Stacking depends on zIndex, with the titles at 2 and the front face at 1.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { TessaryIcon } from '@/features/account/offers/TessaryIcon';
import { useLocalization } from '@/hooks';
import { Image, Text } from '@/kit';
import { areCardsKnown } from '@/services/shared-data/areCardsKnown';
import { CD, computeContentH } from '../homeMetrics';
import { useIsVip } from '../vipFlagContext';
import { CardTabShape } from './CardTabShape';

export type Face = 'rovuv' | 'tessary';

/**
 * What is not named in the parameters is gathered as titles and passed on whole, so a new field of
 * TitlesProps reaches Titles without further changes.
 */
type PanelFacesProps = TitlesProps & { width: number; cards: ReactNode; account: ReactNode };

/** The two folders, one in front of the other. */
export function PanelFaces({ width, cards, account, ...titles }: PanelFacesProps) {
  const isVip = useIsVip();
  const isCardsInFront = titles.front === 'rovuv';
  // The cards' layer follows the height of the parent, whereas the account's stays at minH however
  // far the panel is stretched. The titles come first in the tree and would be covered by the
  // faces without their higher zIndex.
  return (
    <>
      <Titles {...titles} />
      <View style={[StyleSheet.absoluteFill, isCardsInFront && styles.front]}>
        {/* As high as it may get: the panel shows as much of it as there is room for. */}
        <CardTabShape
          face={isVip ? 'vip' : 'rovuv'}
          width={width}
          height={computeContentH(titles.cardLength)}
        />
        <View style={[styles.content, !isCardsInFront && styles.behind]}>{cards}</View>
      </View>
      <View style={[styles.account, !isCardsInFront && styles.front]}>
        <CardTabShape face="tessary" width={width} height={CD.minH} />
        <View style={[styles.content, isCardsInFront && styles.behind]}>{account}</View>
      </View>
    </>
  );
}

type TitlesProps = { front: Face; cardLength: number; onTitlePress?: (face: Face) => void };

function Titles({ front, cardLength, onTitlePress }: TitlesProps) {
  const { t } = useLocalization();
  // Cards in the list count as known even if the selector says otherwise. An empty list shows 0
  // once it is known and a dash before that.
  const isKnown = useAppSelector(areCardsKnown) || cardLength > 0;
  return (
    <View role="tablist" style={styles.titles}>
      <Pressable
        role="tab"
        aria-selected={front === 'rovuv'}
        style={styles.title}
        onPress={() => onTitlePress?.('rovuv')}
      >
        <Text variant="heading-xs" color="text-on-primary" numberOfLines={1}>
          {t('home_card_tab_title', { count: isKnown ? String(cardLength) : '-' })}
        </Text>
      </Pressable>
      <Pressable
        role="tab"
        aria-selected={front === 'tessary'}
        style={styles.title}
        onPress={() => onTitlePress?.('tessary')}
      >
        <TessaryIcon type="tessary" tintColor="text-on-accent" />
        <LevelBadge />
      </Pressable>
    </View>
  );
}

/** What the customer has earned by referring others; it counts in Singapore dollars alone. */
function LevelBadge() {
  const level = useAppSelector(({ mgm }) => mgm.mgmData?.currentLevel?.level);
  const isShown = useAppSelector(({ global }) => global.homeCurrency === 'SGD');
  const images = useAppConfig((config) => config.mGMLevelImgs);
  // The first entry whose level equals the customer's wins. The badge is left out if no entry
  // matches, if the level is missing or zero, or if the home currency is not SGD.
  const image = images.find((entry) => entry.level === level)?.image;
  if (!level || !isShown || !image) return null;
  return <Image source={{ uri: image }} placeholderContent={null} style={styles.badge} />;
}

const styles = StyleSheet.create({
  account: { position: 'absolute', top: 0, left: 0, right: 0, height: CD.minH },
  front: { zIndex: 1 },
  content: { flex: 1, marginTop: CD.titleH, paddingHorizontal: 12 },
  behind: { display: 'none' },
  titles: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: CD.titleH,
    flexDirection: 'row',
    zIndex: 2,
  },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  badge: { width: 20, height: 28 },
});
