import { createContext } from 'react';

/** Whether what is around keeps its content off the sides of the page already. */
export const GutterContext = createContext(false);
