/*
 * Supplies sample outcomes for the result previews: content blocks without buttons, and page texts
 * by status. A builder joins a page's texts with the status and the caller's callback, so the data
 * itself holds no behaviour.
 */
import type { ResultStatus } from '@/forms/results/ResultBadge';
import type { ResultBlockProps } from '@/forms/results/ResultBlock';
import type { ResultPageProps } from '@/forms/results/ResultPage';

/**
 * Sets the order of the badges and of the buttons that open full pages. The type does not demand
 * completeness: a status left out here still compiles but gets no preview.
 */
export const resultStatuses: readonly ResultStatus[] = ['success', 'warning', 'error', 'pending'];

/**
 * Shares the detail rows between block and page, which differ in the ID alone; that row is the one
 * marked for copying.
 */
const paymentRows = (transactionId: string) => [
  { label: 'Transaction ID', value: transactionId, showCopy: true },
  { label: 'Beneficiary Account', value: '1234 ******** 5678', showCopy: false },
  { label: 'Transaction time', value: '10 Apr 2023 19:41:27', showCopy: false },
];

/**
 * Success appears twice, once with a subtitle and once with an amount and rows. The desc field
 * takes either such a list or a plain sentence, as the error entry shows.
 */
export const mockBlocks: readonly ResultBlockProps[] = [
  {
    status: 'success',
    title: 'Repayment Successful',
    titleSub: 'S$ 128.00 has been posted to your account.',
  },
  {
    status: 'success',
    title: 'Payment Successful',
    price: 100,
    currency: 'SGD',
    desc: paymentRows('2023041019412700000001'),
  },
  {
    status: 'warning',
    title: 'Submitted for Review',
    titleSub: 'We have received your request and it is being reviewed.',
  },
  {
    status: 'error',
    title: 'Payment Failed',
    desc: 'Something went wrong. Please try again later or contact support.',
  },
  {
    status: 'pending',
    title: 'Processing',
    titleSub: 'We are processing your request. This may take a few minutes.',
  },
];

/**
 * The Record type makes the compiler ask for an entry per status. Error is the one with a second
 * button label, although the builder hands a second handler to each page.
 */
const mockPages: Readonly<Record<ResultStatus, ResultPageProps>> = {
  success: {
    title: 'Payment Successful',
    price: 100,
    currency: 'SGD',
    desc: paymentRows('202304101941270000000001'),
    btnText: 'Complete',
  },
  warning: {
    title: 'Submitted for Review',
    titleSub:
      'We have received your request and it is being reviewed. You will be notified shortly.',
    btnText: 'OK',
  },
  error: {
    title: 'Payment Failed',
    desc: 'Something went wrong. Please try again later or contact support.',
    btnText: 'Try Again',
    btnTextSub: 'Cancel',
  },
  pending: {
    title: 'Processing',
    titleSub: 'We are processing your request. This may take a few minutes.',
    btnText: 'OK',
  },
};

/** What a screen would give to the page of this outcome; every button does the same. */
export const buildMockParams = (status: ResultStatus, btnFun: () => void): ResultPageProps => ({
  status,
  ...mockPages[status],
  btnFun,
  btnFunSub: btnFun,
});
