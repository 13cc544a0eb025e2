/*
 * Answers the home page's call for its shortcuts, with web links built on the caller's site
 * address.
 */
import { siteAddress } from '../../server/webSite';
import type { Area } from '../Area';
import { quickEntries } from './quickEntries';

export const home: Area = {
  signedIn: {
    '/velk-service-user/home/quickEntry': ({ origin }) => ({
      homeQuickEntryList: quickEntries(siteAddress(origin)),
    }),
  },
};
