import { customerRecords } from '../../world/records';
import type { Area } from '../Area';
import { findCardByReference } from '../cards/records';

type Referrals = { level: 0 | 1 | 2 | 3 };

/** How far a customer's recommendations have led. */
const referralsOf = customerRecords<Referrals>(() => ({ level: 0 }), {
  grace: () => ({ level: 2 }),
});

export const rewards: Area = {
  signedIn: {
    '/velk-apply-online/loyalty/statistics/search': ({ customer, fields }) => {
      const card = findCardByReference(customer, fields.text('cardNumber'));
      if (!card.rewards) return {};
      return { loyaltyProjectId: card.rewards, currency: card.currency, preAmount: 0, balance: 0 };
    },
    '/velk-service-user/recommended/card/userMarketingInfo/get': ({ customer }) => {
      const { level } = referralsOf(customer);
      return { currentLevel: level === 0 ? null : { level, rewardAmount: level * 10 } };
    },
  },
};
