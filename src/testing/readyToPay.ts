import { fireEvent, screen } from '@testing-library/react-native';
import { card } from './card';
import { typeInto } from './visit';

/** What stands before customers who are about to confirm a payment, for more than one table of screens. */

export const payee = {
  id: 1,
  userId: 9,
  accountName: 'Ann',
  bankAccount: '12345',
  bankCode: '7083',
};

export const pricedTransfer = {
  payerCard: card,
  payee,
  transferPurpose: { key: 'Rent', value: 'Rent', desc_en: 'Rent', desc_zh: 'Rent' },
  customerRemark: '',
  needCertification: false,
  currency: 'SGD',
  feeAmount: 3,
  totalAmount: 103,
  receiveAmount: 100,
} as const;

export const enterPrintedProof = () => {
  for (const [field, text] of Object.entries({ MM: '09', YY: '30', CVV: '123' })) {
    typeInto(field, text)();
  }
};

/** The page's title reads the same. */
export const confirmPayment = () =>
  fireEvent.press(screen.getByRole('button', { name: 'Confirm Payment' }));

export const offerOfInstalments = {
  installAmount: 1290.8,
  mobile: '91234567',
  tradingList: [{ productCode: 'P3', term: 3, feeRate: 1.5, firstFee: 15 }],
};

export const challenge = {
  challengeId: 'C1',
  status: 'PENDING',
  merchantName: 'Kopi',
  amount: '12.50',
  currency: 'SGD',
  serverTime: 5000,
  expiryTime: 500_000,
};
