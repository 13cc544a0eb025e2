/** The events that are sent directly, not through a tracker. */
export const ANALYTICS_EVENTS = {
  BANNER_CLICK: 'banner_click',
  TOAST_FALLBACK: 'toast_fallback',
  FILE_HASH_CALCULATION_ERROR: 'file_hash_calculation_error',
  UL_HOST_UNTRUSTED: 'ul_host_untrusted',
  UL_SCHEME_UNTRUSTED: 'ul_scheme_untrusted',
  NOTIFICATION_SCREEN_SEEN: 'notification_screen_seen',
  WEBVIEW_ENTRY_UNTRUSTED: 'webview_entry_untrusted',
  WEBVIEW_SCHEME_UNTRUSTED: 'webview_scheme_untrusted',
  OTA_LAUNCH: 'ota_launch',
  OTA_UPDATE_AVAILABLE: 'ota_update_available',
  OTA_UPDATE_DOWNLOADED: 'ota_update_downloaded',
  OTA_UPDATE_ERROR: 'ota_update_error',
} as const;

/** Where a tapped banner stood: the `banner_type` of its event. */
export const BANNER_TYPES = {
  INDEX_BANNER: 'index_banner',
  TESSARY_BANNER: 'tessary_banner',
  RECEIVE_RESULT_BANNER: 'receive_result_banner',
} as const;

/** What the tap on a banner did: the `click_action` of its event. */
export const CLICK_ACTIONS = {
  APP_NAVIGATION: 'app_navigation',
  PREVIEW_IMAGE: 'preview_image',
  EXTERNAL_LINK: 'external_link',
  UNKNOWN: 'unknown',
} as const;
