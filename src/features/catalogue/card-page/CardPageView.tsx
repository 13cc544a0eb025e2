import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { withLanguage } from '@/engine/utilities/withLanguage';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { Box } from '@/kit';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import { getHost, isTrustedWebviewEntry } from '@/web/hostRules';
import { useWebViewHeader } from '@/web/page/useWebViewHeader';
import { WebView, type WebViewHandle } from '@/web/WebView';

type CardPageViewProps = {
  url: string;
  /** Hears what the page posts, with its value where it is JSON. Pages of strangers aren't heard. */
  onMessage: (value: unknown) => void;
  /** Hears the address of every page that the customer goes on to. */
  onPage?: (address: string) => void;
};

/** A page of the issuer's web site about one card. */
export function CardPageView({ url, onMessage, onPage }: CardPageViewProps) {
  const language = useMessageLanguage();
  const view = useRef<WebViewHandle>(null);
  const [shown] = useState(() => ({ address: url }));
  useWebViewHeader(view);

  // A link may have opened the screen with anything.
  if (!getHost(url)) return <EmptyStatusPage />;

  const receive = (_text: string, value?: unknown) => {
    const { webviewTrustedHosts } = appConfigCache.get();
    if (isTrustedWebviewEntry(shown.address, webviewTrustedHosts)) onMessage(value);
    else console.warn('[apply-card] message of a stranger', { host: getHost(shown.address) });
  };
  return (
    <Box safeAreaBottom style={styles.page}>
      <WebView
        ref={view}
        url={withLanguage(url, language)}
        onMessage={receive}
        onNavigationStateChange={({ url: address }) => {
          shown.address = address;
          onPage?.(address);
        }}
      />
    </Box>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.white },
});
