/** What layouts have to bear in both languages. */
export const longTexts = {
  en: 'The payment reaches the receiving bank on the next working day, unless the bank has to ask the payer for the purpose of the transfer first',
  zh: '款项将于下一个工作日到达收款银行；若银行需先向付款人确认转账用途，则到账时间会相应顺延，请留意短信与应用内通知',
  unbroken: 'AAAA-0000-BBBB-1111-CCCC-2222-DDDD-3333-EEEE-4444-FFFF-5555',
};
