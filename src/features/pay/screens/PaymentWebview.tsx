/*
 * Shows an outside party's payment page in a web view, or a load failure when the route brings no
 * address. The payment hook supplies the handlers that watch the page, while the header and title
 * hooks tie it to the navigation bar.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { Box } from '@/kit';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { useWebViewHeader } from '@/web/page/useWebViewHeader';
import { useWebViewTitle } from '@/web/page/useWebViewTitle';
import { WebView, type WebViewHandle } from '@/web/WebView';
import { usePaymentPage } from '../webview/usePaymentPage';

type PaymentWebviewProps = RouteScreenProps<'PaymentWebview'>;

/** The page of an outside payment party, until it leads back to the application. */
export function PaymentWebview(props: PaymentWebviewProps) {
  // Whoever opens a screen by its name alone gives none.
  const hasAddress = Boolean(props.route.params?.url);
  if (!hasAddress) return <EmptyStatusPage type="no-network" intlKey="common_load_failed" />;
  return <PaymentPage {...props} />;
}

/**
 * A component of its own so that its hooks run only once an address is certain; the check above
 * returns early and couldn't stand before them in one function.
 */
function PaymentPage(props: PaymentWebviewProps) {
  const { url, title } = props.route.params;
  // Shared by the web view, which fills it, and the header hook, which is given it to reach the
  // page.
  const view = useRef<WebViewHandle>(null);
  const handlers = usePaymentPage(props);
  useWebViewHeader(view);
  const setTitle = useWebViewTitle(title);

  return (
    <Box safeAreaBottom style={styles.page}>
      <WebView ref={view} url={url} setTitle={setTitle} {...handlers} />
    </Box>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.white },
});
