/** A browser lets no page see or clear what it keeps. */
export const imageCache = {
  getSize: async (): Promise<number | undefined> => undefined,

  clear: async (): Promise<void> => {
    throw new Error('The browser keeps the images');
  },
};
