/*
 * Answers the home page's call for its shortcuts and the one that changes the default currency.
 */
import { quickEntries } from '../data/quickEntries';
import { siteAddress } from '../server/webSite';
import type { Area } from './Area';
import { describeCustomer } from './signIn';

export const home: Area = {
  signedIn: {
    '/velk-service-user/home/quickEntry': ({ origin }) => ({
      homeQuickEntryList: quickEntries(siteAddress(origin)),
    }),
    '/velk-service-auth/userInfo/update': ({ customer, fields }) => {
      // Set before the customer is described, so the answer is built from the new value.
      customer.defaultCurrency = fields.currency('defaultCurrency');
      return describeCustomer(customer);
    },
  },
};
