import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { type TokenObserver, TokenService } from './TokenService';

type EngineProviderProps = { onTokenChange: TokenObserver; children: ReactNode };

/**
 * Ties the login token to whatever the root makes of it. The observer of the first render stays
 * registered for good, so that the provider never takes more than one place in the pool; every
 * render announces the present token. The children wait for the first announcement: none of them
 * ever sees the login flag that an earlier run left behind.
 */
export function EngineProvider({ onTokenChange, children }: EngineProviderProps) {
  const isRegistered = useRef(false);
  const [isAnnounced, setIsAnnounced] = useState(false);

  useLayoutEffect(() => {
    console.info('EngineProvider组件');
    const tokenService = TokenService.getInstance();
    if (!isRegistered.current) {
      isRegistered.current = true;
      tokenService.onTokenChange(onTokenChange);
    }
    tokenService.emitTokenChange(tokenService.getTokenCache());
    setIsAnnounced(true);
  });

  return isAnnounced ? children : null;
}
