type Listener = () => void;

export type Observable<T> = {
  /** The current value; the same one until it changes, as `useSyncExternalStore` needs it. */
  get: () => T;
  /** Tells the listeners only when the value is another one. */
  set: (value: T) => void;
  /** Reads the value and puts the initial one back. */
  take: () => T;
  /** A listener is held once, however often it subscribes; the returned function removes it. */
  subscribe: (listener: Listener) => () => void;
};

/**
 * A value that lives as long as the process, for a module and the screens that watch it. A listener
 * that fails disturbs neither the others nor whoever sets the value.
 */
export function createObservable<T>(initial: T): Observable<T> {
  let value = initial;
  const listeners = new Set<Listener>();

  function set(next: T): void {
    if (Object.is(value, next)) return;
    value = next;
    for (const listener of [...listeners]) {
      try {
        listener();
      } catch (error) {
        console.error('[observable] a listener failed', error);
      }
    }
  }

  function take(): T {
    const taken = value;
    set(initial);
    return taken;
  }

  function subscribe(listener: Listener): () => void {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  }

  return { get: () => value, set, take, subscribe };
}
