/** Pages hold both languages; the address says which of them to show, or else the browser does. */
const asked = new URLSearchParams(location.search).get('language') ?? navigator.language;
const language = asked.startsWith('zh') ? 'zh' : 'en';
document.documentElement.lang = language;
/** As the application writes it: "SGD 1,200.00". */
window.writeMoney = (amount, currency) =>
  `${currency} ${amount.toLocaleString('en', { minimumFractionDigits: 2 })}`;
addEventListener('DOMContentLoaded', () => {
  const heading = document.querySelector('h1');
  document.title = (heading.querySelector(`[lang="${language}"]`) ?? heading).textContent;
});
