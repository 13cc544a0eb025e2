const find = (id) => document.getElementById(id);
const texts = {
  en: { paid: 'Pay', failed: 'Let the payment fail' },
  zh: { paid: '付款', failed: '模拟付款失败' },
}[language];

const drawCode = ({ id, receiver, amount, currency }) => {
  const line = document.createElement('p');
  line.dataset.code = id;
  line.append(`${currency} ${amount.toFixed(2)}, ${receiver} `);
  for (const end of ['paid', 'failed']) {
    const button = document.createElement('button');
    button.textContent = texts[end];
    button.addEventListener('click', async () => {
      await fetch(`/bank/codes/${id}/${end}`, { method: 'POST' });
      await look();
    });
    line.append(button, ' ');
  }
  return line;
};

const look = async () => {
  const codes = await (await fetch('/bank/codes')).json();
  const shown = [...find('codes').children].map(({ dataset }) => dataset.code).join();
  if (shown !== codes.map(({ id }) => id).join()) {
    find('codes').replaceChildren(...codes.map(drawCode));
  }
  find('none').hidden = codes.length > 0;
};
setInterval(() => look().catch(() => {}), 1000);
look();
