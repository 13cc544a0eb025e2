import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { codeFromOutside } from '@/engine/utilities/codeFromOutside';
import { useLocalization } from '@/i18n/useLocalization';
import { Box } from '@/kit/layout/Box';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { useDialog } from '@/kit/overlays/useDialog';
import { Text } from '@/kit/text/Text';
import type { LoadRequest, PageNavigation } from '@/platform/webView';
import { ANALYTICS_EVENTS, reportFun } from '@/tracking/reportFun';
import { schemeOf } from '../pageLinks';
import { readText } from '../readText';
import { WebView, type WebViewHandle } from '../WebView';
import { isPageAddress } from './isPageAddress';
import { useWebViewHeader } from './useWebViewHeader';
import { useWebViewTitle } from './useWebViewTitle';

export type WebviewPageParams = {
  url: string;
  /** Stands in the header in place of the page's own title. */
  title?: string;
  /** Shows the markup `domtree` in place of `url`. */
  html?: boolean;
  domtree?: string;
};

const KNOWN_SCHEMES = ['http', 'https', 'about'];

/** One web page of the issuer or a partner. */
export function WebviewPage({ route, navigation }: RouteScreenProps<'WebviewPage'>) {
  const { url, title, markup } = readParams(route.params);
  const view = useRef<WebViewHandle>(null);
  const { showDialog } = useDialog();
  const { t } = useLocalization();
  useWebViewHeader(view);
  const setTitle = useWebViewTitle(title);

  if (!isPageAddress(url)) {
    return (
      <Text variant="custom" style={styles.exception}>
        {`url exception: \n ${codeFromOutside(url)}`}
      </Text>
    );
  }

  const leaveFailedSignOn = (page: PageNavigation) => {
    if (page.title || !page.url.includes('SSOLogin')) return;
    console.info('SSOLogin失败');
    view.current?.stopLoading();
    showDialog({
      content: t('common_try_again_login_err'),
      hideCancelText: true,
      confirmText: t('common_back'),
      onOk: navigation.goBack,
    });
  };

  return (
    <Box safeAreaBottom style={styles.page}>
      <WebView
        ref={view}
        url={url}
        html={markup}
        setTitle={setTitle}
        onNavigationStateChange={leaveFailedSignOn}
        onShouldStartLoadWithRequest={reportForeignScheme}
      />
    </Box>
  );
}

/** A link may open this screen with anything, or nothing. */
function readParams(params: Partial<WebviewPageParams> = {}) {
  const { url, title, html, domtree } = params;
  return {
    url: readText(url) ?? '',
    title: readText(title),
    markup: html === true ? (readText(domtree) ?? '') : undefined,
  };
}

/** Tells how often pages lead out of the web. They may. */
function reportForeignScheme({ url, isTopFrame }: LoadRequest): true {
  const scheme = schemeOf(url);
  if (!KNOWN_SCHEMES.includes(scheme)) {
    reportFun('logEvent', {
      name: ANALYTICS_EVENTS.WEBVIEW_SCHEME_UNTRUSTED,
      params: { scheme: scheme.slice(0, 40) || 'invalid', top_frame: isTopFrame && 1 },
    });
  }
  return true;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.white },
  exception: { marginTop: 80, marginHorizontal: 16, fontSize: 24, textAlign: 'center' },
});
