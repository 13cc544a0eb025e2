/*
 * Checks the rules for an order's stages, its colour and the question to the customer, without
 * drawing anything. Texts are compared in English, so a wrong message key shows up as a wrong
 * sentence.
 */
import { locales } from '@/i18n/locales';
import type { RemittoOrderRecord } from '../api';
import { awaitsConfirmation, stagesOf, statusColor } from './orderStages';

/**
 * The cast lets a case name only the fields it is about.
 */
const order = (changes: Partial<RemittoOrderRecord>) =>
  ({ uniteOrderNo: 'R1', ...changes }) as RemittoOrderRecord;

// Empty strings stand for stages of which nothing is told. The last row has codes that no message
// exists for: they give undefined and don't throw.
it.each([
  { told: ['', '', ''], read: ['Paying', 'Transfer To Do', 'Refund No Need'] },
  { told: ['I', 'P', ''], read: ['Pending Payment', 'Transfer To Do', 'Arriving'] },
  {
    told: ['S', 'STB', ''],
    read: ['Successful Payment', 'Already sent to bank', 'Refund No Need'],
  },
  { told: ['S', 'F', 'P'], read: ['Successful Payment', 'Transfer Failed', 'Refunding'] },
  { told: ['S', 'F', ''], read: ['Successful Payment', 'Transfer Failed', 'Refunding'] },
  { told: ['F', '', ''], read: ['Payment Failed', 'Transfer No Need', 'Refund No Need'] },
  { told: ['F', 'P', 'S'], read: ['Payment Failed', 'Transfer No Need', 'Refund No Need'] },
  { told: ['I', 'F', ''], read: ['Pending Payment', 'Transfer Failed', 'Refunding'] },
  { told: ['new', 'new', 'new'], read: [undefined, undefined, undefined] },
])('tells of the stages $told', ({ told, read }) => {
  const [paymentStatus, transferStatus, refundStatus] = told;
  const stages = stagesOf(order({ paymentStatus, transferStatus, refundStatus }));
  // An undefined text stays undefined here instead of being looked up.
  expect(stages.map(({ text }) => text && locales.en[text])).toEqual(read);
});

it('colours an order by the group of its status', () => {
  // 'XX' is in no group and undefined is no status at all; both end in the neutral colour.
  const colors = ['RS', 'TF', 'PS', 'XX', undefined].map(statusColor);
  expect(colors).toEqual(['text-success', 'text-error', 'text-link', 'text-sec', 'text-sec']);
});

it('asks whether money arrived that proves a payee', () => {
  const arrived = { currentStatus: 'TS', mccCode: '0000', verifyFlag: 1 };
  // Each change spoils one condition of an order that passes. The flag is tried as a number and as
  // a string, since both must count as 2.
  const others = [
    { verifyFlag: 2 },
    { verifyFlag: '2' },
    { mccCode: '6012' },
    { currentStatus: 'TP' },
  ];
  expect(awaitsConfirmation(order(arrived))).toBe(true);
  expect(others.filter((change) => awaitsConfirmation(order({ ...arrived, ...change })))).toEqual(
    [],
  );
});
