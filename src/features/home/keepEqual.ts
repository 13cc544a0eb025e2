/** For a state that answers of the server replace: an answer that says the same draws nothing anew. */
export function keepEqual<Value>(next: Value): (current: Value) => Value {
  return (current) => (JSON.stringify(current) === JSON.stringify(next) ? current : next);
}
