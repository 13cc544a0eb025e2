import { useEffect, useState } from 'react';
import { TokenService } from '@/engine/session/TokenService';

/**
 * Gives whether what a component has set off may still tell the customer how it ended: not once the
 * component is gone and another login has begun, since somebody else may hold the phone.
 */
export function useVoice(): () => boolean {
  const [{ mount, isHeard }] = useState(createVoice);
  useEffect(mount, [mount]);
  return isHeard;
}

function createVoice() {
  const login = TokenService.getInstance();
  let loginAtEnd: number | undefined;
  return {
    mount: () => {
      loginAtEnd = undefined;
      return () => {
        loginAtEnd = login.getLogin();
      };
    },
    isHeard: () => loginAtEnd === undefined || loginAtEnd === login.getLogin() || !login.hasLogin(),
  };
}
