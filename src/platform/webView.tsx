import {
  type ReactElement,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import WebView from 'react-native-webview';
import { onApplicationState } from './applicationState';

export type PageNavigation = {
  url: string;
  title: string;
  canGoBack: boolean;
};

export type LoadRequest = {
  url: string;
  /** Absent where that isn't certain. */
  isTopFrame?: true;
};

export type WebViewHandle = {
  goBack(): void;
  reload(): void;
  stopLoading(): void;
  /** Runs a script in the page that is shown. */
  injectScript(script: string): void;
};

export type WebViewProps = {
  ref?: Ref<WebViewHandle>;
  source: { url: string } | { html: string };
  userAgent?: string;
  /** Runs before the content of each page. */
  scriptBeforeContent?: string;
  /** Runs when a page has loaded. */
  scriptAfterLoad?: string;
  /**
   * A text that a page sent with `window.ReactNativeWebView.postMessage`. `url` is the origin of the
   * frame that sent it, as the system vouches for it, and empty where the system can't.
   */
  onMessage?: (message: { text: string; url: string }) => void;
  /**
   * Whether a navigation that the page starts may go ahead. Posted forms are not asked about, nor
   * steps through the history.
   */
  onLoadRequest?: (request: LoadRequest) => boolean;
  /** A finger has come down on the page. A browser doesn't tell. */
  onTouch?: () => void;
  onNavigation?: (navigation: PageNavigation) => void;
  /** From 0 to 1. */
  onProgress?: (progress: number) => void;
  onLoadError?: (error: { code: number; description: string; url: string }) => void;
  onHttpError?: (error: { statusCode: number; url: string }) => void;
  /** Stands over a page that couldn't be loaded, until another one is there. */
  renderError?: () => ReactElement;
  /** Stands there once the view was told to reload, in place of a sign that it loads. */
  renderLoading?: () => ReactElement;
  /** The page's content is gone and the view lives on: it can be reloaded. */
  onContentProcessEnd?: () => void;
  /** The view itself is dead and must be replaced. */
  onRenderProcessGone?: (detail: { didCrash: boolean }) => void;
  style?: StyleProp<ViewStyle>;
};

/**
 * `onLoadRequest` decides on every address. Those of other origins the package would open only where the
 * system tells of an application for them, which it keeps to itself.
 */
const ANY_ORIGIN = ['*'];

/**
 * Web views make room for the keyboard by themselves since release 139, which also brought this property.
 * In older ones it lies on a page's lower fields.
 */
const COVERED_BY_KEYBOARD = 'coveredByKeyboard';
const tellIfCovered = `if (!CSS.supports('corner-shape', 'round')) {
  window.ReactNativeWebView.postMessage('${COVERED_BY_KEYBOARD}');
}`;

/** Shows nothing new. On some phones a page stays white otherwise, after a visit to another application. */
const drawAnew = `{
  const { opacity } = getComputedStyle(document.documentElement);
  document.documentElement.animate([{ opacity: opacity * 0.99 }, { opacity }], 500);
} true;`;

/** A page from outside, kept apart: no files, no location. */
export function PlatformWebView({
  ref,
  source,
  userAgent,
  scriptBeforeContent = '',
  scriptAfterLoad,
  onMessage,
  onLoadRequest,
  onTouch,
  onNavigation,
  onProgress,
  onLoadError,
  onHttpError,
  renderError,
  renderLoading,
  onContentProcessEnd,
  onRenderProcessGone,
  style,
}: WebViewProps) {
  const view = useRef<WebView>(null);
  const [isCovered, setCovered] = useState(false);

  useEffect(
    () =>
      onApplicationState((state) => {
        if (state === 'active') view.current?.injectJavaScript(drawAnew);
      }),
    [],
  );

  /** The page itself goes there, so that the address is asked about like every other. */
  const openInPlace = (address: string) => {
    // Run here, the script of any frame would have the rights of the page around it.
    if (/^\s*javascript:/i.test(address)) return;
    view.current?.injectJavaScript(`location.href=${JSON.stringify(address)};true;`);
  };

  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    reload: () => view.current?.reload(),
    stopLoading: () => view.current?.stopLoading(),
    injectScript: (script) => view.current?.injectJavaScript(script),
  }));

  const page = (
    <WebView
      ref={view}
      style={[styles.fill, style]}
      source={'url' in source ? { uri: source.url } : source}
      originWhitelist={ANY_ORIGIN}
      userAgent={userAgent}
      applicationNameForUserAgent={userAgent}
      injectedJavaScriptBeforeContentLoaded={`${scriptBeforeContent};${tellIfCovered}`}
      injectedJavaScript={scriptAfterLoad}
      // Without a listener the page has no channel to send on.
      onMessage={({ nativeEvent: { data, url } }) => {
        if (data === COVERED_BY_KEYBOARD) setCovered(true);
        else onMessage?.({ text: data, url: vouchedOrigin(url) });
      }}
      onShouldStartLoadWithRequest={({ url }) =>
        onLoadRequest?.({ url, isTopFrame: isForTopFrame(url) }) ?? true
      }
      onTouchStart={onTouch}
      onNavigationStateChange={({ url, title, canGoBack }) =>
        onNavigation?.({ url, title, canGoBack })
      }
      onLoadProgress={({ nativeEvent }) => onProgress?.(nativeEvent.progress)}
      onError={({ nativeEvent: { code, description, url } }) =>
        onLoadError?.({ code, description, url })
      }
      renderError={renderError}
      renderLoading={renderLoading}
      onHttpError={({ nativeEvent: { statusCode, url } }) => onHttpError?.({ statusCode, url })}
      onContentProcessDidTerminate={() => onContentProcessEnd?.()}
      onRenderProcessGone={({ nativeEvent: { didCrash } }) => onRenderProcessGone?.({ didCrash })}
      javaScriptEnabled
      domStorageEnabled
      allowFileAccess={false}
      mixedContentMode="never"
      // Card issuers confirm payments in frames of the payment page, and remember them by cookies.
      thirdPartyCookiesEnabled
      // Unless told otherwise, any page that asks learns the location, once this application may know it.
      geolocationEnabled={false}
      // Without support for windows, old web views let a frame run scripts in the page around it.
      setSupportMultipleWindows
      onOpenWindow={({ nativeEvent }) => openInPlace(nativeEvent.targetUrl)}
    />
  );
  return (
    // Also where it does nothing: a page that got it later would load again.
    <KeyboardAvoidingView
      behavior="padding"
      automaticOffset
      enabled={isCovered}
      style={styles.fill}
    >
      {page}
    </KeyboardAvoidingView>
  );
}

/**
 * Web views of before 2021 don't know which frame has sent a message and name the page around it, by
 * its whole address. An origin has no path, so it can't be taken for one.
 */
function vouchedOrigin(url: string): string {
  return /^https?:\/\/[^/]+$/i.test(url) ? url : '';
}

/** Android doesn't tell, but it asks about web addresses for the top frame alone. */
function isForTopFrame(url: string): true | undefined {
  return /^https?:/i.test(url) || undefined;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
