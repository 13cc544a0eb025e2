/** Pages hold both languages; the address says which of them to show. */
const language = new URLSearchParams(location.search).get('language') === 'zh' ? 'zh' : 'en';
document.documentElement.lang = language;
addEventListener('DOMContentLoaded', () => {
  document.title = document.querySelector(`h1 [lang="${language}"]`).textContent;
});
