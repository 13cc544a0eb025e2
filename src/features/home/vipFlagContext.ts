import { createContext, useContext } from 'react';
import type { CreditCardState } from '@/engine/store/slices/creditCardSlice';

/** The `vipFlag` of the cards, for everything that the page scrolls. */
export const vipFlagContext = createContext<CreditCardState['vipFlag']>('');

/** Holders of a premium card see the home page in its dark theme. */
export function useIsVip(): boolean {
  return useContext(vipFlagContext) !== '';
}
