/*
 * Lists the cash services as display cards in one language. products holds the entries with their
 * texts in both languages, and describeProducts flattens the chosen one into each entry. The
 * caller works out the loan limit in cents, so nothing here depends on the customer directly.
 */
import { siteAddress } from '../../server/webSite';
import type { Language } from '../../wire/Language';
import { toMajor } from '../../wire/money';

/** The cash services that the application offers, as their cards tell of them. */
export function describeProducts(origin: string, language: Language, maxLoan: number) {
  // texts is taken out first, so the other language isn't sent; title, message, buttonText and
  // sellingPoints end up beside type and imageUrl.
  return products(origin, maxLoan).map(({ texts, ...product }) => ({
    ...product,
    ...texts[language],
  }));
}

function products(origin: string, maxLoan: number) {
  // The rate and the answer time in these texts are written by hand. They have to be changed
  // together with monthlyRate in loanOffer and REVIEW_HOURS in the loan records, in both
  // languages. Only the loan entry has a url and a maximum.
  return [
    {
      type: 'fundra',
      boolAllow: true,
      imageUrl: '/entries/cash.svg',
      url: `${siteAddress(origin)}/loan`,
      maxLoanCash: toMajor(maxLoan),
      texts: {
        en: {
          title: 'Fundra',
          message: 'Turn your credit limit into cash and pay it back month by month.',
          buttonText: 'Apply for Fundra',
          sellingPoints: [
            { label: 'Low cost', text: 'interest from 0.39% a month' },
            { label: 'Your pace', text: '6, 12 or 24 instalments on your card' },
            { text: 'An answer within 12 hours' },
          ],
        },
        zh: {
          title: 'Fundra',
          message: '将信用额度转为现金，按月轻松偿还。',
          buttonText: '申请Fundra',
          sellingPoints: [
            { label: '费用低', text: '月利率低至0.39%' },
            { label: '期数灵活', text: '可分6、12或24期，计入您的卡片账单' },
            { text: '12小时内回复' },
          ],
        },
      },
    },
    {
      type: 'remitto',
      boolAllow: true,
      imageUrl: '/entries/transfer.svg',
      texts: {
        en: {
          title: 'Remitto',
          message: 'Send money from your credit card to any bank account in Singapore.',
          buttonText: 'Transfer now',
          sellingPoints: [
            { label: 'Fast', text: 'the money arrives within an hour' },
            { label: 'One fee', text: '3% of the amount' },
          ],
        },
        zh: {
          title: 'Remitto',
          message: '从您的信用卡转账至新加坡任何银行账户。',
          buttonText: '立即转账',
          sellingPoints: [
            { label: '到账快', text: '一小时内到账' },
            { label: '单一费用', text: '转账金额的3%' },
          ],
        },
      },
    },
  ];
}
