/**
 * Plays a merchant's till that charges a card by its code. Every half second it asks the server
 * either for the codes on offer or, once one was chosen, for the state of that payment. The
 * variable "payment" decides which, and a payment that has ended stays on view until the next one
 * is begun.
 */
const find = (id) => document.getElementById(id);

/**
 * The keys other than "waiting" are the values of a payment's "end"; a payment without one is
 * still waiting.
 */
const outcomes = {
  waiting: { en: 'Waiting for the cardholder …', zh: '等待持卡人确认…' },
  paid: { en: 'Paid. Thank you!', zh: '已付款，谢谢！' },
  failed: { en: 'The card was declined.', zh: '该卡片付款被拒。' },
  cancelled: { en: 'The payment was cancelled.', zh: '付款已取消。' },
};

const ask = async (path, content) => {
  // Without content the order is undefined, so fetch sends a GET.
  const order = content && { method: 'POST', body: JSON.stringify(content) };
  const answer = await fetch(`/cashier/${path}`, order);
  if (!answer.ok) throw new Error(`The till was answered ${answer.status}`);
  return answer.json();
};

let payment;
const show = (next) => {
  payment = next;
  find('charge').hidden = Boolean(payment);
  find('payment').hidden = !payment;
  if (!payment) return;
  find('outcome').textContent = outcomes[payment.end ?? 'waiting'][language];
  find('cancel').hidden = Boolean(payment.end);
  find('next').hidden = !payment.end;
};

const scan = async (txnId) => {
  const content = { amount: find('amount').value, asksForProof: find('proof').checked };
  show(await ask(`payments/${txnId}`, content));
};

const showCodes = (codes) => {
  find('none').hidden = codes.length > 0;
  const shown = [...find('codes').children].map((button) => button.value).join();
  // The same codes in the same order keep their buttons, so a button is not replaced while
  // somebody clicks it.
  if (shown === codes.map(({ txnId }) => txnId).join()) return;
  const buttons = codes.map(({ txnId, name, currency }) => {
    const button = document.createElement('button');
    const textContent = `${name[language]}, ${currency}`;
    Object.assign(button, { type: 'button', value: txnId, textContent });
    button.addEventListener('click', () => scan(txnId));
    return button;
  });
  find('codes').replaceChildren(...buttons);
};

find('charge').addEventListener('submit', (event) => event.preventDefault());
find('cancel').addEventListener('click', async () => {
  show(await ask(`payments/${payment.txnId}/cancel`, {}));
});
find('next').addEventListener('click', () => show(undefined));

const look = async () => {
  if (!payment) return showCodes(await ask('codes'));
  if (payment.end) return;
  const now = await ask(`payments/${payment.txnId}`);
  // The till may have moved on while the answer was under way; one that belongs to another payment
  // is dropped.
  if (payment?.txnId === now.txnId) show(now);
};
// A failed request is passed over, as the next round asks again.
setInterval(() => look().catch(() => {}), 500);
look();
