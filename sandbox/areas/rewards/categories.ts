import type { Text } from '../../wire/Language';

type Category = {
  name: Text;
  merchants: string[];
  /** What a dollar spent there causes, in kilograms of CO2 equivalent. */
  footprint: number;
};

/** What a merchant counts as. The last one takes everybody whom no other names. */
export const categories: Category[] = [
  {
    name: { en: 'Dining', zh: '餐饮' },
    merchants: [
      'Jalan Besar Noodle House',
      'Kismis Road Coffee',
      'Harbour Grill & Seafood Restaurant at the Old Customs Pier',
      'Botanic Garden Café',
    ],
    footprint: 0.11,
  },
  {
    name: { en: 'Groceries', zh: '超市与食品' },
    merchants: ['Orchid Mart Novena', 'Causeway Fruits'],
    footprint: 0.14,
  },
  {
    name: { en: 'Transport', zh: '交通出行' },
    merchants: ['Straits Transit', 'Northern Light Petrol'],
    footprint: 0.08,
  },
  {
    name: { en: 'Utilities & Household Services', zh: '水电与家居服务' },
    merchants: ['Lorong Laundry'],
    footprint: 0.42,
  },
  {
    name: { en: 'Shopping & Leisure', zh: '购物与休闲' },
    merchants: [],
    footprint: 0.07,
  },
];

export function categoryOf(merchant: string): Category {
  const named = categories.find(({ merchants }) => merchants.includes(merchant));
  return named ?? (categories.at(-1) as Category);
}
