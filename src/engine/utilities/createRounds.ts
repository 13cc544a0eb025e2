/**
 * For answers of which only the newest counts. What begins makes void all that was waited for; `begin`
 * and `follow` give a function that tells whether the present round still lasts.
 */
export function createRounds() {
  let present = 0;
  const follow = (): (() => boolean) => {
    const own = present;
    return () => own === present;
  };
  const begin = (): (() => boolean) => {
    present += 1;
    return follow();
  };
  return { begin, follow };
}
