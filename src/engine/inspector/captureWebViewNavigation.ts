import { addRecord } from './inspectorStore';

let lastUrl = '';

/** Records where a web page goes. Pages report an address several times: repeats are left out. */
export function captureWebViewNavigation(url: unknown): void {
  if (typeof url !== 'string' || url === '' || url === lastUrl) return;
  lastUrl = url;
  addRecord({ kind: 'webview', source: 'H5', method: 'GET', url });
}
