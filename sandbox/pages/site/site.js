/** Pages hold both languages; the address says which of them to show, or else the browser does. */
const asked = new URLSearchParams(location.search).get('language') ?? navigator.language;
const language = asked.startsWith('zh') ? 'zh' : 'en';
document.documentElement.lang = language;
addEventListener('DOMContentLoaded', () => {
  const heading = document.querySelector('h1');
  document.title = (heading.querySelector(`[lang="${language}"]`) ?? heading).textContent;
});
