/** What the browser itself presses only by Enter, or only where the element has an address. */
const CONTROLS = {
  Enter: '[role=link]:not(a)',
  ' ': '[role=checkbox], [role=radio], [role=switch]',
};

/** Has the keys press our links, boxes and switches as they press a browser's own. */
export function letKeysPressControls(): void {
  const press = (event: KeyboardEvent) => {
    const { key, repeat, target } = event;
    if (key !== 'Enter' && key !== ' ') return;
    if (!(target instanceof HTMLElement) || !target.matches(CONTROLS[key])) return;
    // The space bar scrolls, too.
    if (key === ' ') event.preventDefault();
    if (!repeat) target.click();
  };
  // What is pressed keeps the key from everything around it.
  document.addEventListener('keydown', press, { capture: true });
}
