import type { Customer } from './Customer';
import { createCustomers } from './customers';

export type Notice = { noticeTitle: string; noticeContent: string; isForce: '0' | '1' };
export type Consent = { agreementId: string; areaCode: string; mobileNo: string };
export type Release = {
  update: boolean;
  force: boolean;
  updateContent: string;
  updateContentZh: string;
};

/** The one set of records behind all calls. A handler changes it in place. */
export type DemoData = {
  customers: Customer[];
  notice: Notice | null;
  release: Release;
  /** Every answer to an agreement, also those given before there is an account. */
  consents: Consent[];
};

export function createDemoData(today: Date): DemoData {
  return {
    customers: createCustomers(today),
    notice: null,
    release: { update: false, force: false, updateContent: '', updateContentZh: '' },
    consents: [{ agreementId: 'privacy-2026', areaCode: '+65', mobileNo: '81234567' }],
  };
}
