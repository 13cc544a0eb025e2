import { customerRecords } from '../../world/records';
import type { Area } from '../Area';

type Referrals = { level: 0 | 1 | 2 | 3 };

/** How far a customer's recommendations have led. */
const referralsOf = customerRecords<Referrals>(() => ({ level: 0 }), {
  grace: () => ({ level: 2 }),
});

export const rewards: Area = {
  signedIn: {
    '/velk-service-user/recommended/card/userMarketingInfo/get': ({ customer }) => {
      const { level } = referralsOf(customer);
      return { currentLevel: level === 0 ? null : { level, rewardAmount: level * 10 } };
    },
  },
};
