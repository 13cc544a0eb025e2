/**
 * Polls the sandbox's wallet state twice a second and lets the holder accept or refuse the first
 * open question. Each poll goes through `look` to `show`, which keeps the question on screen in
 * `question`; `answer` reads its id from there, posts the decision and polls again at once.
 * Pairing posts an address, typed into the form or taken from the page's `uri` parameter, and what
 * it leads to shows up through the polls.
 */
const find = (id) => document.getElementById(id);

const kinds = {
  connect: {
    text: { en: 'wants to connect to your wallet.', zh: '请求连接您的钱包。' },
    accept: { en: 'Connect', zh: '连接' },
  },
  sign: {
    text: { en: 'asks you to sign this message:', zh: '请求您签署以下信息：' },
    accept: { en: 'Sign', zh: '签署' },
  },
  addCard: {
    text: { en: 'wants to add your card.', zh: '请求添加您的卡片。' },
    accept: { en: 'Add card', zh: '添加卡片' },
  },
};
const cardAdded = { en: 'Your card is here for', zh: '已为以下账户添加卡片：' };
const badLink = { en: 'This link leads nowhere any more.', zh: '该链接已失效。' };

const send = (path, content) =>
  fetch(`/wallet/${path}`, { method: 'POST', body: JSON.stringify(content) });

let question;
const show = ({ accounts, questions, cardHolders }) => {
  find('cards').textContent = cardHolders.length
    ? `${cardAdded[language]} ${cardHolders.join(', ')}`
    : '';
  const next = questions[0];
  // Polls bring the same question again and again. Redrawing it would put the radio buttons back
  // to the first account, so the page changes only when the id does.
  if (question?.id === next?.id) return;
  question = next;
  find('none').hidden = Boolean(question);
  find('question').hidden = !question;
  if (!question) return;
  const { text, accept } = kinds[question.kind];
  find('text').textContent = `${question.from} ${text[language]}`;
  find('signed').textContent = question.text ?? '';
  find('accept').textContent = accept[language];
  const choices = accounts.map(({ name, address }, index) => {
    const label = document.createElement('label');
    const choice = Object.assign(document.createElement('input'), {
      type: 'radio',
      name: 'account',
      value: address,
      checked: index === 0,
    });
    // The address is shortened for reading: "0x1234567890abcdef" becomes "0x1234…cdef". The radio
    // button's value keeps it whole.
    label.append(choice, `${name} (${address.slice(0, 6)}…${address.slice(-4)})`);
    return label;
  });
  find('accounts').replaceChildren(...choices);
  // Hidden radio buttons still count in the form, so the first account goes along with answers to
  // the other kinds too.
  find('accounts').hidden = question.kind !== 'connect';
};

const look = () =>
  fetch('/wallet/state')
    .then((answer) => answer.json())
    .then(show, () => {});

const answer = async (isAccepted) => {
  const account = new FormData(find('answer')).get('account');
  await send('answers', { id: question.id, isAccepted, account });
  await look();
};

const pair = async (address) => {
  const { ok } = await send('pairings', { address });
  if (!ok) find('none').textContent = badLink[language];
};

find('answer').addEventListener('submit', (event) => {
  event.preventDefault();
  answer(true);
});
find('refuse').addEventListener('click', () => answer(false));
find('pairing').addEventListener('submit', (event) => {
  event.preventDefault();
  pair(find('address').value);
});

const offered = new URLSearchParams(location.search).get('uri');
if (offered) {
  // A page loaded anew doesn't take the offer again.
  history.replaceState(undefined, '', location.pathname);
  pair(offered);
}
setInterval(look, 500);
look();
