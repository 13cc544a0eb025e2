import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/hooks';
import { Image, SkeletonText, Text } from '@/kit';
import { useGlide } from '@/kit/useGlide';
import type { SetLayout } from '../homeLayout';
import { CD, computeContentH, HOME_GUTTER, homeContentWidth } from '../homeMetrics';
import { TessaryIcon } from '../offers/TessaryIcon';
import { trackHome } from '../offers/trackHome';
import { useIsVip } from '../vipFlagContext';
import { CardTabShape } from './CardTabShape';
import { IndexCDRovuv } from './IndexCDRovuv';
import { IndexCDTessary } from './IndexCDTessary';
import { LightBand, PremiumBand } from './PanelBand';
import { StretchButton } from './StretchButton';

type Face = 'rovuv' | 'tessary';

const STRETCH_MS = 220;

type IndexCDProps = {
  /** A list of cards is on its way. */
  cardLoading: boolean;
  /** So are the figures of the account. */
  vaLoading: boolean;
  reqCardError: boolean;
  setLayout: SetLayout;
};

/** The cards and the account of the home currency, one in front of the other like two folders. */
export function IndexCD({ cardLoading, vaLoading, reqCardError, setLayout }: IndexCDProps) {
  const width = homeContentWidth(useWindowDimensions().width);
  const isVip = useIsVip();
  const cards = useAppSelector(({ creditCard }) => creditCard.creditCardListHome);
  const cardLength = cards.length;
  const [front, setFront] = useState<Face>('rovuv');
  const { isExpanded, setExpanded } = usePanelStretch();
  const height = isExpanded ? computeContentH(cardLength) : CD.minH;
  const shownHeight = useGlide(height, { from: height, duration: STRETCH_MS });
  const stretch = useAnimatedStyle(() => ({ height: shownHeight.get() }));
  const isCardsInFront = front === 'rovuv';
  const shownCards = height === CD.minH ? cards.slice(0, 1) : cards;
  const isFirstLoad = cardLoading && cardLength === 0;

  const bringToFront = (face: Face) => {
    trackHome('cardAccountAreaClickTab', {
      tab_type: face === 'rovuv' ? 'credit_card' : 'dedicated_account',
      card_count: cardLength,
    });
    setFront(face);
    setExpanded(false);
  };

  return (
    <View style={styles.panel}>
      <Animated.View style={[styles.faces, stretch]}>
        <Titles cardLength={cardLength} front={front} onPress={bringToFront} />
        <View style={[StyleSheet.absoluteFill, isCardsInFront && styles.front]}>
          {/* As high as it may get: the panel shows as much of it as there is room for. */}
          <CardTabShape
            face={isVip ? 'vip' : 'rovuv'}
            width={width}
            height={computeContentH(cardLength)}
          />
          <View style={[styles.content, !isCardsInFront && styles.behind]}>
            {isFirstLoad ? (
              <SkeletonText lines={3} style={styles.placeholder} />
            ) : (
              <IndexCDRovuv
                cardList={shownCards}
                setLayout={setLayout}
                reqCardError={reqCardError}
              />
            )}
          </View>
        </View>
        <View style={[styles.account, !isCardsInFront && styles.front]}>
          <CardTabShape face="tessary" width={width} height={CD.minH} />
          <View style={[styles.content, isCardsInFront && styles.behind]}>
            <IndexCDTessary cardLength={cardLength} vaLoading={vaLoading} />
          </View>
        </View>
      </Animated.View>
      {isCardsInFront && cardLength > 1 && (
        <StretchButton isExpanded={isExpanded} onPress={() => setExpanded(!isExpanded)} />
      )}
      {isVip ? <PremiumBand /> : <LightBand />}
    </View>
  );
}

/** Whether the panel shows all its cards: not any longer on a new visit or in another currency. */
function usePanelStretch() {
  const homeCurrency = useAppSelector(({ global }) => global.homeCurrency);
  const [isExpanded, setExpanded] = useState(false);
  const [currency, setCurrency] = useState(homeCurrency);

  if (currency !== homeCurrency) {
    setCurrency(homeCurrency);
    setExpanded(false);
  }
  useFocusEffect(useCallback(() => setExpanded(false), []));

  return { isExpanded, setExpanded };
}

type TitlesProps = { cardLength: number; front: Face; onPress: (face: Face) => void };

function Titles({ cardLength, front, onPress }: TitlesProps) {
  const { t } = useLocalization();
  return (
    <View role="tablist" style={styles.titles}>
      <Pressable
        role="tab"
        aria-selected={front === 'rovuv'}
        style={styles.title}
        onPress={() => onPress('rovuv')}
      >
        <Text variant="heading-xs" color="text-on-primary" numberOfLines={1}>
          {t('home_card_tab_title', { count: String(cardLength) })}
        </Text>
      </Pressable>
      <Pressable
        role="tab"
        aria-selected={front === 'tessary'}
        style={styles.title}
        onPress={() => onPress('tessary')}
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
  const image = images.find((entry) => entry.level === level)?.image;
  if (!level || !isShown || !image) return null;
  return <Image source={{ uri: image }} placeholderContent={null} style={styles.badge} />;
}

const styles = StyleSheet.create({
  panel: { marginHorizontal: HOME_GUTTER, zIndex: 1 },
  faces: { overflow: 'hidden' },
  account: { position: 'absolute', top: 0, left: 0, right: 0, height: CD.minH },
  front: { zIndex: 1 },
  content: { flex: 1, marginTop: CD.titleH, paddingHorizontal: 12 },
  behind: { display: 'none' },
  placeholder: { paddingTop: 20, opacity: 0.5 },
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
