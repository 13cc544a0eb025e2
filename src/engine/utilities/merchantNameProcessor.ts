/** Merchants come with their city after a backslash; people are shown the name alone. */
export const merchantNameProcessor = (name: string): string => name.replace(/\\.*$/s, '');
