/*
 * Answers the calls about a customer's devices and alert thresholds. Thresholds are kept in cents,
 * one for each currency, and pass through toMajor on their way out. An amount that is not on offer
 * is refused before anything is stored.
 */
import { Refusal } from '../../wire/answerCodes';
import { toMajor } from '../../wire/money';
import type { Area } from '../Area';
import { alertThresholdsOf, otherDevicesOf } from './records';

/**
 * In cents, so 500_00 goes out as 500.
 */
const THRESHOLDS = [0, 100_00, 500_00, 1000_00, 5000_00];

export const customerSettings: Area = {
  signedIn: {
    '/velk-service-auth/device': ({ customer, device, now }) => [
      {
        deviceName: device.name,
        deviceModel: device.model,
        lastLoginTime: now.toLocaleString('sv-SE'),
      },
      ...otherDevicesOf(customer),
    ],
    '/velk-service-user/push/notification/getSettings': ({ customer, fields }) => {
      const currency = fields.currency('currency');
      return {
        thresholdAmount: toMajor(alertThresholdsOf(customer)[currency]),
        thresholdCurrency: currency,
        availableThresholds: THRESHOLDS.map(toMajor),
      };
    },
    '/velk-service-user/push/notification/setThreshold': ({ customer, fields }) => {
      const amount = fields.major('thresholdAmount');
      if (!THRESHOLDS.includes(amount)) {
        throw new Refusal(10050010, {
          en: 'The amount is not one of those offered.',
          zh: '请选择所列金额。',
        });
      }
      // Changes the named currency only; a new threshold for SGD leaves the one for USD as it was.
      alertThresholdsOf(customer)[fields.currency('thresholdCurrency')] = amount;
    },
  },
};
