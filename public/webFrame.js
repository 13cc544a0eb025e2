/**
 * The page's half of the browser's web view. On a phone the system gives a page its channel to the
 * application and runs the application's scripts in it; in a browser no page may reach into another,
 * so a page that is to be shown there loads this script before anything else.
 */
(() => {
  if (window.parent === window) return;

  const tell = (kind, content) => window.parent.postMessage({ webView: kind, ...content }, '*');

  const run = (text) => {
    const script = document.createElement('script');
    script.textContent = text;
    document.head.append(script);
    script.remove();
  };

  window.ReactNativeWebView = { postMessage: (text) => tell('message', { text: String(text) }) };

  // The frame's name is the one thing that the application can hand over before the content loads.
  run(window.name);

  let allowedUrl;
  window.addEventListener('message', ({ source, data }) => {
    if (source !== window.parent) return;
    if (data.webView === 'script') run(data.script);
    if (data.webView === 'load') {
      allowedUrl = data.url;
      window.location.assign(data.url);
    }
  });

  const tellNavigation = () =>
    tell('navigation', {
      url: window.location.href,
      title: document.title,
      canGoBack: window.navigation?.canGoBack ?? false,
    });
  window.addEventListener('load', tellNavigation);
  window.navigation?.addEventListener('navigatesuccess', tellNavigation);

  window.navigation?.addEventListener('navigate', (event) => {
    const { url, sameDocument } = event.destination;
    const isOwnStep =
      sameDocument ||
      event.formData ||
      // What is saved opens nothing.
      typeof event.downloadRequest === 'string' ||
      event.navigationType === 'reload';
    if (isOwnStep || !event.cancelable || url === allowedUrl) return;
    event.preventDefault();
    tell('request', { url });
  });
})();
