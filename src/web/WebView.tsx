import { useNavigation } from '@react-navigation/native';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { captureWebViewNavigation } from '@/engine/inspector/captureWebViewNavigation';
import { appStore } from '@/engine/store/appStore';
import { withLanguage } from '@/engine/utilities/withLanguage';
import { LoadFailedPage } from '@/kit/display/LoadedPage';
import { Progress } from '@/kit/display/Progress';
import { Box } from '@/kit/layout/Box';
import {
  type LoadRequest,
  type PageNavigation,
  type WebViewHandle as PlatformHandle,
  PlatformWebView,
} from '@/platform/webView';
import { createBridgeOnMessage } from './bridge/createBridgeOnMessage';
import { getHost, isAllowedHost } from './hostRules';
import { ownTitle } from './ownTitle';
import { createPageLinks, isForWebView, isIntentLink } from './pageLinks';
import { useTrustedBridge } from './useTrustedBridge';

export type WebViewHandle = {
  canGoBack: () => boolean;
  stopLoading: () => void;
  /** Steps back in the page's history; false when it has none. */
  goBack: () => boolean;
};

export type WebViewProps = {
  ref?: Ref<WebViewHandle>;
  url?: string;
  /** Markup to show in place of `url`. It has no bridge but the base one. */
  html?: string;
  /** Takes what a page says to the screen: everything that the bridge has no handler for. */
  onMessage?: (text: string, parsed?: unknown) => void;
  /** Decides on each load but those of intent links. Only false stops one. */
  onShouldStartLoadWithRequest?: (request: LoadRequest) => boolean | undefined;
  onNavigationStateChange?: (navigation: PageNavigation) => void;
  setTitle?: (title: string) => void;
  /** A script that runs once a page has loaded. */
  injectedJavaScript?: string;
  userAgent?: string;
};

export function isTrustedBridgeUrl(url: string | undefined): boolean {
  return isAllowedHost(getHost(url));
}

/**
 * The one way to show a web page. Whether a page gets more than the base bridge is decided by the
 * address that the view is opened with; another decision means another view, with a state of its own.
 */
export function WebView(props: WebViewProps) {
  const isExtended = props.html === undefined && isTrustedBridgeUrl(props.url);
  return <PageView key={String(isExtended)} isExtended={isExtended} {...props} />;
}

function PageView({
  ref,
  isExtended,
  url = '',
  html,
  onMessage,
  onShouldStartLoadWithRequest,
  onNavigationStateChange,
  setTitle,
  injectedJavaScript,
  userAgent,
}: WebViewProps & { isExtended: boolean }) {
  // A change of language starts every screen anew.
  const [language] = useState(() => appStore.getState().localization.lang);
  const entryUrl = isExtended ? withLanguage(url, language) : url;
  const view = useRef<PlatformHandle>(null);
  const page = useRef({ url: entryUrl, nextUrl: '', canGoBack: false });
  const { isFocused } = useNavigation();
  const [links] = useState(createPageLinks);
  const [progress, setProgress] = useState(0);
  const [remounts, setRemounts] = useState(0);

  const { extraHandlers, inject, manifestScript, elements } = useTrustedBridge({
    enabled: isExtended,
    getPageUrls: () => [page.current.url, page.current.nextUrl || page.current.url],
    inject: (script) => view.current?.injectScript(script),
    setTitle,
  });
  const receive = createBridgeOnMessage({
    extraHandlers,
    inject,
    onUnhandled: (text, parsed) => onMessage?.(text, parsed),
  });

  useImperativeHandle(ref, () => ({
    canGoBack: () => page.current.canGoBack,
    stopLoading: () => view.current?.stopLoading(),
    goBack: () => {
      const { canGoBack } = page.current;
      if (canGoBack) view.current?.goBack();
      return canGoBack;
    },
  }));

  const decideOnLoad = (request: LoadRequest): boolean => {
    const { url: address, isTopFrame } = request;
    const isAllowed = isIntentLink(address) || (onShouldStartLoadWithRequest?.(request) ?? true);
    if (isAllowed && !isForWebView(address)) {
      // Nothing comes up above a payment to approve, say, that covers the page by now.
      if (isFocused()) void links.open(address);
      return false;
    }
    if (isAllowed && isTopFrame) page.current.nextUrl = address;
    return isAllowed;
  };

  const followNavigation = (navigation: PageNavigation): void => {
    page.current = { url: navigation.url, nextUrl: '', canGoBack: navigation.canGoBack };
    captureWebViewNavigation(navigation.url);
    const title = ownTitle(navigation);
    if (title) setTitle?.(title);
    onNavigationStateChange?.(navigation);
  };

  const startAgain = ({ didCrash }: { didCrash: boolean }): void => {
    const { url: currentUrl } = page.current;
    console.warn('[WebView] render process gone, remounting', { didCrash, url: currentUrl });
    page.current = { url: entryUrl, nextUrl: '', canGoBack: false };
    setProgress(0);
    setRemounts((count) => count + 1);
  };

  const renderFailure = () => (
    // The system shows a page of its own below.
    <View style={styles.failure}>
      <LoadFailedPage onRetry={() => view.current?.reload()} />
    </View>
  );

  return (
    <Box style={styles.frame}>
      <PlatformWebView
        key={remounts}
        ref={view}
        source={html === undefined ? { url: entryUrl } : { html }}
        userAgent={userAgent}
        scriptBeforeContent={html === undefined ? manifestScript : undefined}
        scriptAfterLoad={injectedJavaScript}
        onMessage={receive}
        onTouch={links.touch}
        onLoadRequest={decideOnLoad}
        onNavigation={followNavigation}
        onProgress={setProgress}
        onLoadError={(error) => console.warn('[WebView] load error', error)}
        renderError={renderFailure}
        // Android doesn't post a form again, so such a page never begins to load.
        renderLoading={progress === 1 ? renderFailure : undefined}
        onHttpError={(error) => console.warn('[WebView] http error', error)}
        onContentProcessEnd={() => {
          const { url: currentUrl } = page.current;
          console.warn('[WebView] content process terminated, reloading', { url: currentUrl });
          view.current?.reload();
        }}
        onRenderProcessGone={startAgain}
      />
      {progress !== 1 && <Progress value={progress} max={1} size="xs" style={styles.progress} />}
      {elements}
    </Box>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', height: '100%' },
  failure: { ...StyleSheet.absoluteFill, backgroundColor: colors.background.white },
  progress: { position: 'absolute', top: 0, height: 2 },
});
