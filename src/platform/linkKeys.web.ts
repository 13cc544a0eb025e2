/** Browsers follow a link at the Enter key only when it has an address; ours lead to screens. */
export function letEnterFollowLinks(): void {
  const follow = ({ key, repeat, target }: KeyboardEvent) => {
    const isLink = target instanceof HTMLElement && target.matches('[role=link]:not(a)');
    if (key === 'Enter' && !repeat && isLink) target.click();
  };
  // What is pressed keeps the key from everything around it.
  document.addEventListener('keydown', follow, { capture: true });
}
