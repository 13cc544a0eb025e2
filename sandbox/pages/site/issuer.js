const find = (id) => document.getElementById(id);
const texts = {
  en: { approve: 'Approve', check: 'Ask for an identity check', reject: 'Reject' },
  zh: { approve: '通过', check: '要求验证身份', reject: '拒绝' },
}[language];

const drawApplication = ({ number, applicant, names }) => {
  const line = document.createElement('p');
  line.dataset.number = number;
  line.append(`${number}, ${applicant}: ${names.map((name) => name[language]).join(', ')}`);
  for (const [decision, text] of Object.entries(texts)) {
    const button = document.createElement('button');
    button.textContent = text;
    button.addEventListener('click', async () => {
      await fetch(`/issuer/applications/${number}/${decision}`, { method: 'POST' });
      await look();
    });
    line.append(button);
  }
  return line;
};

const look = async () => {
  const applications = await (await fetch('/issuer/applications')).json();
  const shown = [...find('applications').children].map(({ dataset }) => dataset.number).join();
  if (shown !== applications.map(({ number }) => number).join()) {
    find('applications').replaceChildren(...applications.map(drawApplication));
  }
  find('none').hidden = applications.length > 0;
};
setInterval(() => look().catch(() => {}), 1000);
look();
