/** Browsers keep to themselves whether one is on. */
export const useScreenReader = (): boolean => false;

export const useInvertedColors = (): boolean => false;
