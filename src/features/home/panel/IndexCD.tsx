/*
 * Puts the home panel together: two faces, a button that stretches the cards, and a band along the
 * lower edge. It owns which face is in front and whether the panel is expanded; the target height
 * follows from the latter and from the number of cards. That height drives the animated frame and
 * also decides how many cards are handed down. The panel's measured place is reported through
 * setLayout for use outside.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useWindowRect } from '@/kit/layout/useWindowRect';
import { useGlide } from '@/kit/useGlide';
import { areCardsKnown } from '@/services/shared-data/areCardsKnown';
import type { SetLayout } from '../homeLayout';
import { CD, computeContentH, HOME_GUTTER, homeContentWidth } from '../homeMetrics';
import { trackHome } from '../offers/trackHome';
import { useIsVip } from '../vipFlagContext';
import { IndexCDRovuv } from './IndexCDRovuv';
import { IndexCDTessary } from './IndexCDTessary';
import { LightBand, PremiumBand } from './PanelBand';
import { type Face, PanelFaces } from './PanelFaces';
import { StretchButton } from './StretchButton';
import { UnknownFace } from './UnknownFace';

const STRETCH_MS = 220;

type IndexCDProps = {
  /** The list that tells whether there are cards is on its way. */
  cardLoading: boolean;
  /** Whether there is an account is being asked. */
  figuresLoading: boolean;
  /** Whether the figures of the account are on their way. Asked at a tap: it draws nothing. */
  vaLoading: () => boolean;
  onRetry: () => void;
  setLayout: SetLayout;
};

/** The cards and the account of the home currency, one in front of the other like two folders. */
export function IndexCD({
  cardLoading,
  figuresLoading,
  vaLoading,
  onRetry,
  setLayout,
}: IndexCDProps) {
  const width = homeContentWidth(useWindowDimensions().width);
  const isVip = useIsVip();
  const cards = useAppSelector(({ creditCard }) => creditCard.creditCardListHome);
  const cardLength = cards.length;
  const areKnown = useAppSelector(areCardsKnown);
  // Unlike the stretch, this choice is not reset by a change of home currency.
  const [front, setFront] = useState<Face>('rovuv');
  const { isExpanded, setExpanded } = usePanelStretch();
  const height = isExpanded ? computeContentH(cardLength) : CD.minH;
  const shownHeight = useGlide(height, { from: height, duration: STRETCH_MS });
  const stretch = useAnimatedStyle(() => ({ height: shownHeight.get() }));
  const place = useWindowRect((rect) => setLayout({ cdY: rect.y, cdRect: rect }));
  const isCardsInFront = front === 'rovuv';
  // Compares the target height, not the gliding one, so on collapsing the list is cut to one card
  // at once while the frame may still be moving.
  const shownCards = height === CD.minH ? cards.slice(0, 1) : cards;
  // Reloading with cards already in the store does not count, so they stay on screen instead of
  // giving way to the loading face.
  const isFirstLoad = cardLoading && cardLength === 0;

  // Runs for a tap on either title, also that of the face already in front, which then collapses
  // the panel.
  const bringToFront = (face: Face) => {
    trackHome('cardAccountAreaClickTab', {
      tab_type: face === 'rovuv' ? 'credit_card' : 'dedicated_account',
      card_count: cardLength,
    });
    setFront(face);
    // The stretch button is shown with the cards in front, so an account brought forward in an
    // expanded panel would have no button to collapse it.
    setExpanded(false);
  };

  return (
    <View {...place} collapsable={false} style={styles.panel}>
      <Animated.View style={[styles.faces, stretch]}>
        <PanelFaces
          front={front}
          width={width}
          cardLength={cardLength}
          onTitlePress={bringToFront}
          cards={
            areKnown && !isFirstLoad ? (
              <IndexCDRovuv cardList={shownCards} setLayout={setLayout} />
            ) : (
              <UnknownFace isLoading={cardLoading} onRetry={onRetry} color="text-on-primary" />
            )
          }
          account={
            <IndexCDTessary
              cardLength={cardLength}
              isFirstLoad={figuresLoading}
              vaLoading={vaLoading}
              onRetry={onRetry}
            />
          }
        />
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

  // State is set during render so that React starts over before an expanded panel appears in the
  // new currency. Storing the currency makes the condition false on the next pass; without that
  // the render would loop.
  if (currency !== homeCurrency) {
    setCurrency(homeCurrency);
    setExpanded(false);
  }
  // useCallback keeps the effect's identity. A new function on each render would run the effect
  // again while focused and undo a press on the stretch button straight away.
  useFocusEffect(useCallback(() => setExpanded(false), []));

  return { isExpanded, setExpanded };
}

const styles = StyleSheet.create({
  panel: { marginHorizontal: HOME_GUTTER },
  faces: { overflow: 'hidden' },
});
