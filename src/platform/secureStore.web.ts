const prefix = 'secure:';

/**
 * A browser has no key store, and encrypting with a key that lies beside the data protects nothing.
 * So nothing secret outlives the tab: the items stay in its session storage, in the clear, survive a
 * reload and are gone when the tab closes.
 */
export const secureStore = {
  isAvailable: async () => true,
  getItem: async (key: string) => sessionStorage.getItem(prefix + key),
  getItemSync: (key: string) => sessionStorage.getItem(prefix + key),
  setItem: async (key: string, text: string) => sessionStorage.setItem(prefix + key, text),
  deleteItem: async (key: string) => sessionStorage.removeItem(prefix + key),
};
