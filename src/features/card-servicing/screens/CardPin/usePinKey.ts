import { useEffect, useState } from 'react';
import { singleFlight } from '@/engine/utilities/singleFlight';
import { useRequestToast } from '@/hooks';
import { fetchPinKey } from '../../api';

/**
 * Asks for the key of a PIN when the screen opens, and again when it is needed and hasn't come: a PIN
 * is never sent under any other.
 */
export function usePinKey(): () => Promise<string> {
  const { post } = useRequestToast();
  const [getKey] = useState(() => {
    let known: string | undefined;
    return singleFlight(async () => {
      known ??= await fetchPinKey(post);
      return known;
    });
  });

  useEffect(() => {
    // The request has told of its failure.
    getKey().catch(() => {});
  }, [getKey]);
  return getKey;
}
