import { vars } from 'nativewind';
import { dsVarsLight } from './colors';
import { createConfig } from './themeConfig';

/** The theme as styles: utility classes below a view that carries one find their colours in it. */
export const config = { light: vars(createConfig('light')), dark: vars(createConfig('dark')) };

export const dsProviderVars = vars(dsVarsLight);
