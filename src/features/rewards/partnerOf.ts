/** Who keeps the account that a programme's reward is paid into. */
export function partnerOf(programme: string | undefined): 'KrisFlyer' | 'iFast' {
  return programme === 'MILES' ? 'KrisFlyer' : 'iFast';
}
