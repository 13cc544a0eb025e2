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
