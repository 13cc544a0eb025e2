import { appStore } from '@/engine/store/appStore';

/** The entry source of the first screen after a start. */
export const APP_LAUNCH_SOURCE = 'app_launch';

type TrackingContext = Readonly<{
  activeScreen?: string;
  /** Set by an intent just before it navigates, for the next change of screen. */
  pendingEntrySource?: string;
  entrySource: string;
}>;

const initialContext: TrackingContext = { entrySource: APP_LAUNCH_SOURCE };

let context = initialContext;

/** Remembers which screen is shown and how the user came to it. */
export function setActiveScreen(name: string): void {
  const { activeScreen, pendingEntrySource } = context;
  if (!name || name === activeScreen) return;
  context = {
    activeScreen: name,
    entrySource: pendingEntrySource ?? activeScreen ?? APP_LAUNCH_SOURCE,
  };
}

export function setPendingEntrySource(source: string): void {
  context = { ...context, pendingEntrySource: source };
}

export function getActiveScreen(): string | undefined {
  return context.activeScreen;
}

/** What every tracked event tells about the moment in which it is sent. */
export function getCommonParams(): { language?: string; entry_source: string } {
  const { lang } = appStore.getState().localization;
  return { ...(lang && { language: lang }), entry_source: context.entrySource };
}

export function __resetTrackingContextForTests(): void {
  context = initialContext;
}
