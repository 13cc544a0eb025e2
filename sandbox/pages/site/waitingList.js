/**
 * Shows what waits at an address for somebody's answer: "/bank/codes", for one. Each line has a button
 * for every answer, which goes to "/bank/codes/PN1/paid".
 */
window.showWaiting = ({ address, answers, describe }) => {
  const [list, none] = ['waiting', 'none'].map((id) => document.getElementById(id));

  const draw = (item) => {
    const line = document.createElement('p');
    line.dataset.id = item.id;
    line.append(Object.assign(document.createElement('span'), { textContent: describe(item) }));
    for (const [answer, text] of Object.entries(answers)) {
      const button = document.createElement('button');
      button.textContent = text[language];
      button.addEventListener('click', async () => {
        await fetch(`${address}/${item.id}/${answer}`, { method: 'POST' });
        await look();
      });
      line.append(button);
    }
    return line;
  };

  const look = async () => {
    const items = await (await fetch(address)).json();
    const shown = [...list.children].map(({ dataset }) => dataset.id).join();
    if (shown !== items.map(({ id }) => id).join()) list.replaceChildren(...items.map(draw));
    none.hidden = items.length > 0;
  };
  setInterval(() => look().catch(() => {}), 1000);
  look();
};
