/*
 * Passes app opens, screen views, user ids, logins, sign-ups and events on to the analytics
 * service and mirrors them in the inspector. A call first leaves a breadcrumb with the crash
 * reporter, then an inspector record marked 'sending', and is then dispatched by its kind. Events
 * pass through sanitizeEvent on the way, while the other kinds go out as given. An error thrown
 * during dispatch marks the record as failed; a promise that rejects later is reported by watch
 * instead.
 */
import { addRecord, type InspectorSource, updateRecord } from '@/engine/inspector/inspectorStore';
import { isRecord } from '@/engine/utilities/isRecord';
import { type AnalyticsService, analyticsService, crashReporter } from '@/platform/analytics';
import { type SanitizedEvent, sanitizeEvent } from './sanitizeEvent';

export { ANALYTICS_EVENTS, BANNER_TYPES, CLICK_ACTIONS } from './analyticsEvents';

/** Web pages send events too: name and parameters are only trusted once they are sanitised. */
type ReportedEvent = { name?: unknown; params?: unknown; __source?: InspectorSource };
type ScreenView = Readonly<Record<string, unknown>>;

/**
 * The kind stands first in each tuple, so a switch on it also narrows the type of the argument
 * beside it.
 */
type ReportCall =
  | [kind: 'logEvent', argument: ReportedEvent, source?: InspectorSource]
  | [kind: 'logScreenView', argument: ScreenView, source?: InspectorSource]
  | [kind: 'logAppOpen', argument?: undefined, source?: InspectorSource]
  | [kind: 'setUserId', argument: string | null, source?: InspectorSource]
  | [kind: 'logLogin', argument: { method: 'phoneNumber' | 'biometric' }, source?: InspectorSource]
  | [kind: 'logSignUp', argument: { method: 'phoneNumber' }, source?: InspectorSource];

const SANITIZE_ALERT = 'velk_sanitize_dropped';

/** Their screen views reach the analytics service, but would crowd the inspector they belong to. */
const DEVELOPER_SCREEN = /^(NetworkInspector|DesignSystem|DevDebug|DevThreeDSVerification)/;

/**
 * The one gateway to the analytics service. It never throws and never keeps its caller waiting;
 * without a service the call is lost.
 */
export function reportFun(...call: ReportCall): void {
  // Breadcrumb and inspector record are each wrapped on their own, so a failure in one of these
  // helpers stops neither the other nor the dispatch.
  ignoreFailure(() => crashReporter?.log(breadcrumb(call)));
  const recordId = ignoreFailure(() => addInspectorRecord(call));
  try {
    if (!analyticsService) {
      console.warn('[analytics] the analytics module is not available');
      return;
    }
    dispatch(analyticsService, call);
    // Reached as soon as dispatch returns, when the service's promise may still be pending. A
    // missing id means that there is no record to update.
    if (recordId) updateRecord(recordId, { trackResult: 'success' });
  } catch (failure) {
    if (recordId) updateRecord(recordId, { trackResult: 'failed' });
    console.error('[analytics] report failed', failure);
  }
}

function dispatch(service: AnalyticsService, [kind, argument]: ReportCall): void {
  switch (kind) {
    case 'logEvent':
      sendEvent(service, argument);
      break;
    case 'logScreenView':
      watch(kind, screenOf(argument), service.logScreenView(argument));
      break;
    case 'logAppOpen':
      watch(kind, '', service.logAppOpen());
      break;
    case 'setUserId':
      watch(kind, argument ?? '', service.setUserId(argument));
      break;
    case 'logLogin':
      watch(kind, argument.method, service.logLogin(argument));
      break;
    case 'logSignUp':
      watch(kind, argument.method, service.logSignUp(argument));
      break;
    // The types leave no kind for this branch, so a value gets here only by bypassing them; it is
    // logged and nothing is sent.
    default:
      console.warn('[analytics] unknown kind', kind);
  }
}

function sendEvent(service: AnalyticsService, event: ReportedEvent): void {
  const sanitized = sanitizeEvent(event.name, event.params);
  const { name, params, droppedKeys } = sanitized;
  if (!name) {
    reportRefusal(service, event, sanitized);
    return;
  }
  // Dropped parameters don't stop the event: the alert goes out first, then the event with the
  // parameters that are left.
  if (droppedKeys.length > 0) {
    console.warn('[analytics] parameters dropped', { name, droppedKeys });
    sendAlert(service, 'keys_dropped', 'invalid_param_key_or_value', name, droppedKeys.length);
  }
  watch('logEvent', name, service.logEvent(name, params));
}

function reportRefusal(
  service: AnalyticsService,
  { name, params }: ReportedEvent,
  { illegalReason }: SanitizedEvent,
): void {
  console.warn('[analytics] event dropped', illegalReason ?? 'invalid', name);
  recordError(
    'AnalyticsSanitize',
    `Invalid analytics event dropped: ${illegalReason ?? '?'} name=${shortJson(name, 100)} params=${shortJson(params, 300)}`,
  );
  sendAlert(service, 'event_dropped', illegalReason ?? 'unknown', name, 0);
}

/** Tells the analysts that something they count on was left out. */
function sendAlert(
  service: AnalyticsService,
  kind: 'keys_dropped' | 'event_dropped',
  reason: string,
  hintSource: unknown,
  droppedCount: number,
): void {
  ignoreFailure(() => {
    // A name such as 'page-view 1' becomes 'page_view_1'. String() can throw on odd objects, which
    // is why this step too runs inside ignoreFailure.
    const hint = String(hintSource ?? '')
      .replace(/[^A-Za-z0-9_]/g, '_')
      .slice(0, 40);
    const params = { kind, reason: reason.slice(0, 100), hint, dropped_count: droppedCount };
    // Goes straight to the service instead of through sendEvent, so an alert can't give rise to
    // another alert.
    watch('logEvent(sanitize-alert)', hint, service.logEvent(SANITIZE_ALERT, params));
  });
}

/** Nobody waits for the service; what it rejects is told to the crash reporter. */
function watch(operation: string, context: unknown, sending: Promise<void>): void {
  sending.catch((failure: unknown) => {
    recordError(
      'AnalyticsSDKError',
      `analytics SDK reject: op=${operation} ctx=${String(context).slice(0, 100)} err=${String(failure).slice(0, 200)}`,
    );
  });
}

/** Tells the crash reporter of an error that the application survives. */
export function recordError(name: string, error: Error | string): void {
  // A plain text is wrapped in an Error to obtain a stack, which then starts here and not at the
  // caller.
  const { message, stack = '' } = typeof error === 'string' ? new Error(error) : error;
  ignoreFailure(() => crashReporter?.recordError({ message, stack }, name));
}

function breadcrumb([kind, argument]: ReportCall): string {
  const name = kind === 'logEvent' ? (argument.name ?? '') : kind;
  return `analytics: ${kind} name=${String(name).slice(0, 100)}`;
}

function addInspectorRecord(call: ReportCall): string | undefined {
  const [kind, argument, source] = call;
  // Without a record id, reportFun skips both updates, yet the call is still dispatched.
  if (isDeveloperScreenView(call)) return undefined;
  const isEvent = kind === 'logEvent';
  return addRecord({
    kind: 'track',
    source: source ?? markedSource(argument),
    eventName: isEvent ? String(argument.name ?? '') : kind,
    eventParams: isEvent ? argument.params : argument,
    trackResult: 'sending',
  });
}

function markedSource(argument: unknown): InspectorSource {
  // Just the exact mark 'H5' counts. Any other value, or an argument that is no record, as with
  // logAppOpen, gives 'RN'.
  return isRecord(argument) && argument.__source === 'H5' ? 'H5' : 'RN';
}

function isDeveloperScreenView([kind, argument]: ReportCall): boolean {
  // The pattern is anchored at the start alone, so 'DevDebugLogs' matches as well as 'DevDebug'.
  if (kind === 'logScreenView') return DEVELOPER_SCREEN.test(String(screenOf(argument)));
  return (
    kind === 'logEvent' &&
    argument.name === 'screen_view' &&
    isRecord(argument.params) &&
    DEVELOPER_SCREEN.test(String(argument.params.screen_name))
  );
}

function screenOf({ screen_name, screenName }: ScreenView): unknown {
  // An empty screen_name is kept; only null or undefined falls through to screenName.
  return screen_name ?? screenName ?? '';
}

function shortJson(value: unknown, limit: number): string {
  try {
    // JSON.stringify returns undefined for undefined and for functions, hence the fallback to
    // String. Circular values and BigInts throw and end in the catch.
    return (JSON.stringify(value) ?? String(value)).slice(0, limit);
  } catch {
    return '[unserializable]';
  }
}

function ignoreFailure<Result>(run: () => Result): Result | undefined {
  try {
    // Covers what is thrown while run executes; a promise that it returns may still reject later.
    return run();
  } catch {
    return undefined;
  }
}
