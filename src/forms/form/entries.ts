/**
 * In which fields of a form something was typed or chosen. That outlives the fields, which may go away
 * and come back.
 */
const entries = new WeakMap<object, Set<string>>();

export const isEntered = (form: object, name: string): boolean =>
  entries.get(form)?.has(name) ?? false;

export function markEntered(form: object, name: string): void {
  const names = entries.get(form) ?? new Set<string>();
  entries.set(form, names.add(name));
}

/** The screen has set the field, or all of them, to begin anew. */
export function forgetEntries(form: object, name?: string): void {
  if (name === undefined) entries.delete(form);
  else entries.get(form)?.delete(name);
}

/** What the field that has the focus makes of its text when it is left. */
const openEntries = new WeakMap<object, () => void>();

/** Until the function that it gives is called, the text is still being typed. That finishes it. */
export function openEntry(form: object, finish: () => void): () => void {
  openEntries.set(form, finish);
  return () => {
    finish();
    if (openEntries.get(form) === finish) openEntries.delete(form);
  };
}

/** How many actions use what stands in a form. */
const uses = new WeakMap<object, number>();

/**
 * Runs what a form is submitted by. Until that has ended the form takes no entries: they would be lost. On
 * a phone the field that was typed into last keeps the focus; its text goes as if it had been left.
 */
export async function holdEntries<Result>(
  form: object,
  action: () => Promise<Result>,
): Promise<Result> {
  openEntries.get(form)?.();
  uses.set(form, usesOf(form) + 1);
  try {
    return await action();
  } finally {
    uses.set(form, usesOf(form) - 1);
  }
}

export const areEntriesHeld = (form: object): boolean => usesOf(form) > 0;

const usesOf = (form: object): number => uses.get(form) ?? 0;
