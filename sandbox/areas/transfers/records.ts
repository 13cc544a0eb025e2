import { customerRecords } from '../../world/records';

type Payee = {
  id: number;
  accountName: string;
  bankCode: string;
  bicCode: string;
  bankName: string;
  bankAccount: string;
  payeeType: '1' | '2';
  /** 2 is usable; a new payee waits for a while at 1. */
  isVerify: 1 | 2;
};

export const payeesOf = customerRecords((): Payee[] => [], {
  grace: () => [
    {
      id: 7001,
      accountName: 'Wei Ming Lim',
      bankCode: '9001',
      bicCode: 'MERLSGS0',
      bankName: 'Merlin Bank',
      bankAccount: '0012345678',
      payeeType: '1',
      isVerify: 2,
    },
    {
      id: 7002,
      accountName: 'Kopi Corner Pte Ltd',
      bankCode: '9003',
      bicCode: 'STRTSGS0',
      bankName: 'Straits Savings Bank',
      bankAccount: '7788120934',
      payeeType: '2',
      isVerify: 1,
    },
  ],
});
