/*
 * Slides a panel with one agreement's terms up from the bottom edge while a scrim fades in behind
 * it. An agreement with a termsUrl is shown as a web page by TermsPage, any other as plain text in
 * a ScrollView. The page posts its own height back through MEASURE_SCRIPT, and the panel glides to
 * it within the limit that the window leaves. Whether the sheet is open is the caller's state: the
 * scrim and the header only call onClose.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { isRecord } from '@/engine/utilities/isRecord';
import { BottomSheetHeader, ScrollView, Text } from '@/kit';
import { FadeLayer } from '@/kit/overlays/FadeLayer';
import { Scrim } from '@/kit/overlays/Scrim';
import { useGlide } from '@/kit/useGlide';
import { getHost } from '@/web/hostRules';
import { WebView } from '@/web/WebView';
import type { KestraInviteAgreement } from './kestraInvite';

/**
 * The slide of the panel and the fade of the scrim share this, so that they end together.
 */
export const TERMS_SHEET_MS = 200;

const HEADER_HEIGHT = 56;

/** Has the page tell how high it is, now and once its pictures are there. */
const MEASURE_SCRIPT = `(function () {
  function tell() {
    var body = document.body;
    if (!body) return;
    var height = Math.ceil(body.getBoundingClientRect().height) || body.scrollHeight;
    window.ReactNativeWebView.postMessage(JSON.stringify({ velkContentHeight: height }));
  }
  tell();
  window.addEventListener('load', tell);
})();
true;`;

type KestraTermsSheetProps = {
  title: string;
  agreement: KestraInviteAgreement;
  isOpen: boolean;
  onClose: () => void;
  /** Gets the address of a link that leads away from the terms' own site. */
  openTerms: (url: string) => void;
};

/** The terms of one agreement, over the pop-up that names it. */
export function KestraTermsSheet({
  title,
  agreement: { termsUrl, content },
  isOpen,
  onClose,
  openTerms,
}: KestraTermsSheetProps) {
  const { height: windowHeight } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  // Leaves the status bar area free, or at least a header's height: with a window of 800 and a top
  // inset of 47, the panel gets 800 - 56 = 744.
  const maxHeight = windowHeight - Math.max(top, HEADER_HEIGHT);
  // Closed means moved down by a whole window height, so the panel stays mounted and can glide
  // both ways.
  const fall = useGlide(isOpen ? 0 : windowHeight, {
    from: windowHeight,
    duration: TERMS_SHEET_MS,
  });
  const position = useAnimatedStyle(() => ({ transform: [{ translateY: fall.get() }] }));

  // The layer covers the screen even while the sheet is closed. Without box-none it would take the
  // touches meant for the pop-up beneath.
  return (
    <View pointerEvents="box-none" style={styles.layer}>
      <FadeLayer isShown={isOpen} enterMs={TERMS_SHEET_MS} exitMs={TERMS_SHEET_MS}>
        <Scrim color="#00000066" onPress={onClose} />
      </FadeLayer>
      <Animated.View style={[styles.panel, { maxHeight }, position]}>
        <BottomSheetHeader title={title} onClose={onClose} />
        {termsUrl ? (
          <TermsPage url={termsUrl} maxHeight={maxHeight - HEADER_HEIGHT} openTerms={openTerms} />
        ) : (
          <ScrollView contentContainerStyle={[styles.text, { paddingBottom: bottom + 16 }]}>
            <Text variant="body-md">{content}</Text>
          </ScrollView>
        )}
      </Animated.View>
    </View>
  );
}

type TermsPageProps = { url: string; maxHeight: number; openTerms: (url: string) => void };

/** As high as its content, once the page has told that. */
function TermsPage({ url, maxHeight, openTerms }: TermsPageProps) {
  // Until the page tells its height, header and page together take half of the panel's limit. For
  // a limit of 744, maxHeight is 688 here and this gives 372 - 56 = 316.
  const firstHeight = Math.round((maxHeight + HEADER_HEIGHT) / 2) - HEADER_HEIGHT;
  const [contentHeight, setContentHeight] = useState(firstHeight);
  const height = useGlide(Math.min(contentHeight, maxHeight), { from: firstHeight, duration: 200 });
  const size = useAnimatedStyle(() => ({ height: height.get() }));

  const onSheetNav = (request: { url: string }) => {
    // Compared with the agreement's own address, not with the page last shown. Returning false
    // keeps the WebView from loading what openTerms receives.
    const staysHere = sameSite(request.url, url);
    if (!staysHere) openTerms(request.url);
    return staysHere;
  };

  return (
    <Animated.View style={size}>
      <WebView
        url={url}
        injectedJavaScript={MEASURE_SCRIPT}
        onMessage={(_, message) => {
          // The key must match the one in MEASURE_SCRIPT. Other messages, and a height of zero,
          // leave the last height in place.
          const told = isRecord(message) ? message.velkContentHeight : undefined;
          if (typeof told === 'number' && told > 0) setContentHeight(told);
        }}
        onShouldStartLoadWithRequest={onSheetNav}
      />
    </Animated.View>
  );
}

/** Whether a page belongs to the terms' site; what isn't of the web, like a phone number, does. */
export function sameSite(url: string, termsUrl: string): boolean {
  // The scheme is tested first, so a mailto: or about:blank address never gets as far as the
  // comparison of hosts.
  return !/^https?:/i.test(url) || siteOf(url) === siteOf(termsUrl);
}

const siteOf = (url: string) => getHost(url).replace(/^www\./, '');

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' },
  panel: {
    borderTopLeftRadius: radius.xs,
    borderTopRightRadius: radius.xs,
    overflow: 'hidden',
    backgroundColor: colors.background.white,
  },
  text: { paddingHorizontal: 16 },
});
