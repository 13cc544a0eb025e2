import { requireOptionalNativeModule } from 'expo';

/** What the web view keeps of the pages that it has shown. */
type WebViewCacheModule = {
  /** In bytes. */
  getCacheSize(): Promise<number>;
  clearCache(): Promise<void>;
};

/** The application's own native module of this name; null in builds without it. */
export const WebViewCache = requireOptionalNativeModule<WebViewCacheModule>('WebViewCache');
