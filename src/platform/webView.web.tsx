import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { buildSettings } from './buildSettings';
import type { PageNavigation, WebViewProps } from './webView';

/** What `public/webFrame.js` tells from inside the page. */
type FrameMessage =
  | { webView: 'message'; text: string }
  | { webView: 'request'; url: string }
  | ({ webView: 'navigation' } & PageNavigation);

const permissions = 'allow-scripts allow-forms allow-modals allow-popups allow-downloads';

/** From the app server: the development server has no scripts for pages without an origin. */
const frameScript = `<script src="${buildSettings.baseUrl}/webFrame.js"></script>`;

/** Markup from elsewhere gets an origin of its own, so that it can't reach the application. */
const frameAttributes = (source: WebViewProps['source']) =>
  'url' in source
    ? { src: source.url, sandbox: `${permissions} allow-same-origin` }
    : { srcDoc: frameScript + source.html, sandbox: permissions };

/** A page names its own address, so it could name another's. */
const isOfOrigin = (url: string, origin: string) =>
  URL.canParse(url) && new URL(url).origin === origin;

/**
 * A frame. A page takes part in messages, scripts and load requests only when it loads
 * `public/webFrame.js`; any other page is just shown.
 */
export function PlatformWebView({
  ref,
  source,
  scriptBeforeContent,
  scriptAfterLoad,
  onMessage,
  onLoadRequest,
  onNavigation,
  onProgress,
  style,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const pageOrigin = useRef('null');

  const send = (message: object) => {
    // A frame that has moved on to another site doesn't get what was meant for the last one.
    const target = pageOrigin.current === 'null' ? '*' : pageOrigin.current;
    frame.current?.contentWindow?.postMessage(message, target);
  };
  const injectScript = (script: string) => send({ webView: 'script', script });

  useImperativeHandle(ref, () => ({
    goBack: () => injectScript('history.back()'),
    reload: () => injectScript('location.reload()'),
    stopLoading: () => injectScript('window.stop()'),
    injectScript,
  }));

  const answerRequest = (url: string) => {
    if (!(onLoadRequest?.({ url, isTopFrame: true }) ?? true)) return;
    onProgress?.(0);
    send({ webView: 'load', url });
  };

  const receive = useEffectEvent(({ source: sender, origin, data }: MessageEvent<FrameMessage>) => {
    if (sender === null || sender !== frame.current?.contentWindow) return;
    pageOrigin.current = origin;
    if (data.webView === 'message') onMessage?.({ text: data.text, url: origin });
    if (data.webView === 'request') answerRequest(data.url);
    if (data.webView === 'navigation' && isOfOrigin(data.url, origin)) {
      const { url, title, canGoBack } = data;
      onNavigation?.({ url, title, canGoBack });
    }
  });

  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  return (
    <View style={[styles.fill, style]}>
      <iframe
        ref={frame}
        title="Web page"
        {...frameAttributes(source)}
        name={scriptBeforeContent}
        style={styles.frame}
        onLoad={() => {
          onProgress?.(1);
          if (scriptAfterLoad) injectScript(scriptAfterLoad);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  frame: { borderWidth: 0, width: '100%', height: '100%' },
});
