import type { Currency } from '../../world/Customer';
import { daysFrom } from '../../world/dates';
import { customerRecords } from '../../world/records';

/** As the device described itself. */
type Device = { deviceName: string; deviceModel: string; lastLoginTime: string };

/** Besides the one in hand. */
export const otherDevicesOf = customerRecords((): Device[] => [], {
  grace: (today) => {
    const daysAgo = (days: number, time: string) => `${daysFrom(today, -days)} ${time}`;
    return [
      {
        deviceName: "Grace's old phone",
        deviceModel: 'X20 Lite',
        lastLoginTime: daysAgo(3, '19:30:12'),
      },
      {
        deviceName: "Grace's tablet",
        deviceModel: 'Tab S9',
        lastLoginTime: daysAgo(41, '08:14:55'),
      },
    ];
  },
});

/** Payments above it raise an alert; 0 stands for every payment. In cents. */
export const alertThresholdsOf = customerRecords(
  (): Record<Currency, number> => ({ SGD: 0, USD: 0 }),
  { grace: () => ({ SGD: 500_00, USD: 0 }) },
);
