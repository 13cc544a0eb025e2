/*
 * Answers the calls about a customer's devices and alert thresholds, both kept on the customer.
 * The stored thresholds are in cents, while the calls and the list here use major units, so each
 * way needs its conversion.
 */
import { toMajor } from '../data/money';
import { Refusal } from '../wire/answerCodes';
import type { Area } from './Area';

/** In major units; 0 stands for every payment. */
const THRESHOLDS = [0, 100, 500, 1000, 5000];

export const customerSettings: Area = {
  signedIn: {
    '/velk-service-auth/device': ({ customer, device, now }) => [
      {
        deviceName: device.name,
        deviceModel: device.model,
        lastLoginTime: now.toLocaleString('sv-SE'),
      },
      ...customer.otherDevices,
    ],
    '/velk-service-user/push/notification/getSettings': ({ customer, fields }) => {
      const currency = fields.currency('currency');
      return {
        thresholdAmount: toMajor(customer.alertThreshold[currency]),
        thresholdCurrency: currency,
        availableThresholds: THRESHOLDS,
      };
    },
    '/velk-service-user/push/notification/setThreshold': ({ customer, fields }) => {
      // Text that is not a number becomes NaN, which is not in the list and is refused.
      const amount = Number(fields.text('thresholdAmount'));
      if (!THRESHOLDS.includes(amount)) {
        throw new Refusal(10050010, 'The amount is not one of those offered.');
      }
      // An accepted 500 is stored as 500_00, for the named currency alone.
      customer.alertThreshold[fields.currency('thresholdCurrency')] = amount * 100;
    },
  },
};
