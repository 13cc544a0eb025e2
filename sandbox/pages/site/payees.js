/**
 * Shows payees' codes to scan or save, and below them the payments that they received. Both come
 * from one address that is asked every second.
 */
const find = (id) => document.getElementById(id);

const drawCode = ({ text, payee, price, currency }) => {
  const figure = document.createElement('figure');
  const picture = Object.assign(new Image(200, 200), { src: `/payees/${text}.png`, alt: text });
  const link = Object.assign(document.createElement('a'), { href: picture.src, download: '' });
  link.append(picture);
  const caption = document.createElement('figcaption');
  caption.append(payee);
  // The price comes in cents and a payment's amount in major units, so only the price is divided.
  // A code without a price shows just the payee.
  if (price) caption.append(document.createElement('br'), writeMoney(price / 100, currency));
  figure.append(link, caption);
  return figure;
};

const drawPayment = ({ payee, payer, amount, currency, madeAt }) => {
  const line = document.createElement('li');
  line.textContent = `${madeAt} ${payee}: ${writeMoney(amount, currency)}, ${payer}`;
  return line;
};

const look = async () => {
  const { codes, received } = await (await fetch('/payees')).json();
  // The codes are drawn once, while the payments are drawn anew in each round.
  if (find('codes').childElementCount === 0) find('codes').append(...codes.map(drawCode));
  find('none').hidden = received.length > 0;
  find('received').replaceChildren(...received.map(drawPayment));
};
setInterval(() => look().catch(() => {}), 1000);
look();
