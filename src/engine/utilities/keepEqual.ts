/**
 * For values that answers of the server replace, again and again: one that says the same as the
 * known one leaves it in place, so that nothing is drawn or saved anew.
 */
export function keepEqual<Value>(known: Value, next: Value): Value {
  return JSON.stringify(known) === JSON.stringify(next) ? known : next;
}
