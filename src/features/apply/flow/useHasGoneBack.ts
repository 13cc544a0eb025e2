import { useRoute } from '@react-navigation/native';
import { isScreenOpen } from '@/engine/navigation/navigationRef';
import { useStaysOpen } from '@/hooks';

/**
 * Tells whether the applicant has gone from this step to another one, to correct something. Who has left
 * the whole form takes nothing back that was begun.
 */
export function useHasGoneBack(): () => boolean {
  const { key } = useRoute();
  const isShown = useStaysOpen();
  return () => !isShown() && isScreenOpen(key);
}
