import { ENV } from '@/engine/environment/env';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';

/** The developers' own screens, in the order of their registration. */
const developerScreens = [] satisfies RouteEntry[];

/** Registered in builds that aren't production; a change of the mode at run time alters nothing. */
export const developerRoutes = ENV.appMode === 'prod' ? [] : developerScreens;
