import { requireOptionalNativeModule } from 'expo';
import { isSandboxBuild } from './sandboxBuild';

export type AnalyticsParams = Readonly<Record<string, unknown>>;

/** The service that a deployment gathers its usage figures with. */
export type AnalyticsService = {
  logEvent(name: string, params: AnalyticsParams): Promise<void>;
  logScreenView(params: AnalyticsParams): Promise<void>;
  logAppOpen(): Promise<void>;
  /** Null clears the id. */
  setUserId(userId: string | null): Promise<void>;
  logLogin(params: AnalyticsParams): Promise<void>;
  logSignUp(params: AnalyticsParams): Promise<void>;
};

export type CrashReporter = {
  /** Adds a line to what the next report tells about the time before it. */
  log(line: string): void;
  /** An `Error` itself would arrive empty: a native module gets only the members that can be listed. */
  recordError(error: Readonly<{ message: string; stack: string }>, name: string): void;
};

type ReportedCall = Readonly<{ operation: keyof AnalyticsService; values: readonly unknown[] }>;

const MAX_REPORTED_CALLS = 200;

/** What the sandbox build reported, oldest first. Browser tests read it as `analyticsCalls`. */
export const reportedCalls: ReportedCall[] = [];

function keep(operation: keyof AnalyticsService) {
  return async (...values: unknown[]): Promise<void> => {
    reportedCalls.push({ operation, values });
    if (reportedCalls.length > MAX_REPORTED_CALLS) reportedCalls.shift();
  };
}

const sandboxAnalytics: AnalyticsService = {
  logEvent: keep('logEvent'),
  logScreenView: keep('logScreenView'),
  logAppOpen: keep('logAppOpen'),
  setUserId: keep('setUserId'),
  logLogin: keep('logLogin'),
  logSignUp: keep('logSignUp'),
};

if (isSandboxBuild) Object.assign(globalThis, { analyticsCalls: reportedCalls });

/** A deployment binds its service with a native module of this name; null where there is none. */
export const analyticsService: AnalyticsService | null =
  requireOptionalNativeModule<AnalyticsService>('VelkAnalytics') ??
  (isSandboxBuild ? sandboxAnalytics : null);

/** Bound like the analytics service. */
export const crashReporter: CrashReporter | null =
  requireOptionalNativeModule<CrashReporter>('VelkCrashReporter');
