import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import { createPolling, type Polling, type PollingOptions } from '@/services/requests/polling';
import { useLatest } from './useLatest';

/**
 * Asks the server about something until it has happened: from `start(subject)` on, while the screen
 * is in front, at the latest until it closes. Outside a screen it always counts as in front.
 */
export function usePolling<Subject, Answer>(
  options: PollingOptions<Subject, Answer>,
): Polling<Subject> {
  const navigation = useContext(NavigationContext);
  const getOptions = useLatest(options);
  const getNavigation = useLatest(navigation);
  const [polling] = useState(() =>
    createPolling(getOptions, () => getNavigation()?.isFocused() ?? true),
  );

  useEffect(() => polling.stop, [polling]);
  return polling;
}
