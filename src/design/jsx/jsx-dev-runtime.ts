/*
 * Gives development builds a `jsxDEV` that loads NativeWind only for elements with class names.
 */
import { jsxDEV as plain } from 'react/jsx-dev-runtime';
import { createElements } from './createElements';

export { Fragment } from 'react/jsx-dev-runtime';

export const jsxDEV = createElements(plain, () => require('nativewind/jsx-dev-runtime').jsxDEV);
