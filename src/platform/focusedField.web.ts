/**
 * Empty, so the focused field keeps its place in a browser.
 */
export const focusedFieldStyle = {};
