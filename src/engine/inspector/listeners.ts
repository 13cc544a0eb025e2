type Listener = () => void;

/** Listeners of a store in memory. One that fails keeps neither the others nor the store waiting. */
export function createListeners() {
  const listeners = new Set<Listener>();
  return {
    subscribe(listener: Listener): () => void {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    notify(): void {
      for (const listener of listeners) {
        try {
          listener();
        } catch {
          // Whoever watches the traffic must never disturb it.
        }
      }
    },
  };
}
