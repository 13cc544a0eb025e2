/*
 * Gives `jsx` and `jsxs` that call React directly and load NativeWind only for elements with class
 * names.
 */
import { jsx as plain, jsxs as plainList } from 'react/jsx-runtime';
import { createElements } from './createElements';

export { Fragment } from 'react/jsx-runtime';

export const jsx = createElements(plain, () => require('nativewind/jsx-runtime').jsx);
export const jsxs = createElements(plainList, () => require('nativewind/jsx-runtime').jsxs);
