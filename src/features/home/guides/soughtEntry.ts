import type { HomeGuideId } from './homeGuideSteps';

const soughtEntries: Partial<Record<HomeGuideId, string>> = {
  featrueGuide: 'Credit',
  cashHubGuide: 'CashCentre',
};

/** The `appPath` of the shortcut that a guide points at, which may be on another page than the first. */
export const soughtEntry = (guide: HomeGuideId | null) =>
  guide ? soughtEntries[guide] : undefined;
