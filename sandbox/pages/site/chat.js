/** Answers what customers ask most, by a word in their question, and names a person for the rest. */
const find = (id) => document.getElementById(id);

/**
 * The first topic whose words occur in the question answers it, so the order counts: "Was it
 * declined because of my limit?" is about a declined payment, not the limit. Each topic's own
 * question must contain one of its words in both languages, since its button sends that question
 * through the same search. The patterns have no "g" flag, with which test() would remember its
 * position from one question to the next.
 */
const topics = [
  {
    words: /lost|stolen|block|遗失|丢|被盗|冻结/i,
    question: { en: 'I lost my card', zh: '我的卡片遗失了' },
    answer: {
      en: 'Please block it now: open “Card Management”, then “Block/Unblock Card”. You can request a new card there, too.',
      zh: '请立即打开“卡片管理”，点按“冻结/解冻卡片”。您也可以在那里申请换卡。',
    },
  },
  {
    words: /declin|refus|reject|fail|拒|失败/i,
    question: { en: 'My payment was declined', zh: '付款被拒绝' },
    answer: {
      en: 'Please check that the card is activated, that its limit suffices, and that “Transaction Controls” allow payments of this kind.',
      zh: '请确认卡片已激活、额度充足，且“交易设置”允许此类付款。',
    },
  },
  {
    words: /repay|statement|bill|due|credited|还款|账单|到账/i,
    question: { en: 'When is my repayment credited?', zh: '还款多久到账？' },
    answer: {
      en: 'By PayNow within minutes, by bank transfer within two working days. You find the due date in the details of your card.',
      zh: '通过PayNow还款数分钟内到账，银行转账需两个工作日。还款日可在卡片详情中查看。',
    },
  },
  {
    words: /mile|reward|cashback|points|里程|奖励|返现|积分|权益/i,
    question: { en: 'Where are my miles?', zh: '在哪里查看里程？' },
    answer: {
      en: 'Open the details of your card, then “Spend & Rewards”. What you earn is added with each statement.',
      zh: '请打开卡片详情，点按“消费与奖励”。奖励将随每期账单入账。',
    },
  },
  {
    words: /limit|how much|额度|限额/i,
    question: { en: 'How much can I spend?', zh: '我还有多少额度？' },
    answer: {
      en: 'Open the details of your card: “Credit Card Available” is what you can still spend with it.',
      zh: '请打开卡片详情，“信用卡可用额度”即为您目前可使用的额度。',
    },
  },
];
const handOver = {
  en: 'My colleagues know more about that. Call them on +65 6000 0000, every day from 9 am to 9 pm, or write to care@example.com.',
  zh: '这个问题请咨询我的同事。客服热线：+65 6000 0000，每日9:00至21:00；您也可以发送邮件至care@example.com。',
};

/**
 * Set as textContent, what a customer types appears as plain text and not as markup. Scrolling to
 * the form below the talk keeps the newest line in view.
 */
const say = (textContent, className = '') => {
  find('talk').append(Object.assign(document.createElement('p'), { textContent, className }));
  find('ask').scrollIntoView({ block: 'end' });
};
const ask = (question) => {
  say(question, 'own');
  // Both languages are searched at once, but the answer follows the language of the page: a
  // question with "额度" on an English page is answered in English. Without a match, the contact
  // details are given.
  const topic = topics.find(({ words }) => words.test(question));
  say((topic?.answer ?? handOver)[language]);
};

/**
 * A button asks its question as if it had been typed, so it shows up in the talk, too.
 */
const buttons = topics.map(({ question }) => {
  const textContent = question[language];
  const button = Object.assign(document.createElement('button'), { type: 'button', textContent });
  button.addEventListener('click', () => ask(textContent));
  return button;
});
find('questions').append(...buttons);

const input = find('question');
input.placeholder = language === 'zh' ? '请输入您的问题' : 'Type your question';
find('ask').addEventListener('submit', (event) => {
  // Otherwise the browser would send the form and load the page again, and the talk would be lost.
  event.preventDefault();
  ask(input.value);
  input.value = '';
});
