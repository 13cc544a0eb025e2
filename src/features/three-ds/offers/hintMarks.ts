import { VELKSecureStore } from '@/engine/session/VELKSecureStore';

/** Either of them shows that the customer knows where the history of online payments is. */
const VISITED_KEY = 'THREEDS_MSGCENTER_VISITED';
const REVIEWED_KEY = 'THREEDS_REVIEW_TAPPED';

export const markMsgCenterVisited = () => mark(VISITED_KEY);
export const markReviewTapped = () => mark(REVIEWED_KEY);

/** Whether the bubble of a waiting payment still has to say where its history is. */
export async function isBubbleFirstTime(): Promise<boolean> {
  const marks = await Promise.all([VISITED_KEY, REVIEWED_KEY].map(VELKSecureStore.getItem));
  return !marks.includes('true');
}

function mark(key: string): void {
  VELKSecureStore.setItem(key, 'true').catch(() => {});
}
