import type { RootState } from '@/engine/store/rootReducer';

/** Whether there is anything to pay with: cards, or else the Tessary account of the present currency. */
export function choosePayer({
  creditCard,
  user,
  global,
}: Pick<RootState, 'creditCard' | 'user' | 'global'>): 'none' | 'agreement' | 'ready' {
  if (creditCard.creditCardList.length > 0) return 'ready';
  if (!user.isUserOpenVA[global.defaultCurrency]) return 'none';
  return user.unAgreementTessary ? 'agreement' : 'ready';
}
