type Listener = () => void;

export interface Observable<T> {
  /** The current value; the same one until it changes, as `useSyncExternalStore` needs it. */
  get: () => T;
  /** Tells the listeners only when the value is another one. */
  set: (value: T) => void;
  /** Reads the value and puts the initial one back. */
  take: () => T;
  /** The returned function ends the subscription. */
  subscribe: (listener: Listener) => () => void;
}

/** A value that lives as long as the process, for a module and the screens that watch it. */
export function createObservable<T>(initial: T): Observable<T> {
  let value = initial;
  const listeners = new Set<Listener>();

  function set(next: T): void {
    if (Object.is(value, next)) return;
    value = next;
    for (const listener of [...listeners]) listener();
  }

  function take(): T {
    const taken = value;
    set(initial);
    return taken;
  }

  function subscribe(listener: Listener): () => void {
    // Wrapped, so that a listener given twice has two subscriptions.
    const subscription = () => listener();
    listeners.add(subscription);
    return () => {
      listeners.delete(subscription);
    };
  }

  return { get: () => value, set, take, subscribe };
}
