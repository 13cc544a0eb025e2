import type { RootState } from '@/engine/store/rootReducer';

/**
 * Whether the customer has anything that money can come from or go to: cards, or else the Tessary
 * account of the present currency, for which its terms may have to be accepted first.
 */
export function cardOrAccount({
  creditCard,
  user,
  global,
}: Pick<RootState, 'creditCard' | 'user' | 'global'>): 'none' | 'agreement' | 'ready' {
  if (creditCard.creditCardList.length > 0) return 'ready';
  if (!user.isUserOpenVA[global.defaultCurrency]) return 'none';
  return user.unAgreementTessary ? 'agreement' : 'ready';
}
