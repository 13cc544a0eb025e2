import type { PayableCode } from './records';

/** One code of every kind that is paid in a way of its own. */
export const merchantCodes: PayableCode[] = [
  { text: 'VELK-SHOP-2001', payType: 1, payee: 'Harbour Grill', currency: 'SGD' },
  { text: 'VELK-SHOP-2002', payType: 1, payee: 'Orchard Books', currency: 'SGD', price: 48_50 },
  { text: 'NETWORK-3001', payType: 3, payee: 'Kopi Corner', currency: 'SGD' },
  { text: 'NETWORK-3002', payType: 3, payee: 'Jade Noodle House', currency: 'CNY', price: 268_00 },
  { text: 'NETWORK-4001', payType: 4, payee: 'Lantern Tickets', currency: 'SGD', price: 36_00 },
  {
    text: 'VELK-ORDER-5001',
    payType: 5,
    payee: 'Nest Living',
    currency: 'SGD',
    price: 1_200_00,
    months: 6,
  },
];
