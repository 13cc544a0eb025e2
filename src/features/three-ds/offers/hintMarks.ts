import { VELKSecureStore } from '@/engine/session/VELKSecureStore';

/** The customer has seen where the history of online payments is, so no hint needs to say it. */
export function markMsgCenterVisited(): void {
  VELKSecureStore.setItem('THREEDS_MSGCENTER_VISITED', 'true').catch(() => {});
}
