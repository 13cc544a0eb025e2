import type { Area } from '../Area';
import { findCardByReference, referenceOf } from '../cards/records';
import { describeServices } from './services';

/** What comes with the premium card. Its services can be read without a login. */
export const premium: Area = {
  open: {
    '/velk-service-user/elitecard/service/applist/page': ({ origin, language, fields }) => ({
      records: fields.text('productCode') ? describeServices(origin, language) : [],
    }),
  },
  signedIn: {
    '/velk-service-user/customer/card/collect/querySecurityCardNumber': ({ customer, fields }) =>
      `encrypted-${referenceOf(findCardByReference(customer, fields.text('cardNo')))}`,
  },
};
