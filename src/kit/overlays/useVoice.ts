import { useEffect, useState } from 'react';
import { TokenService } from '@/engine/session/TokenService';
import { UserInfoService } from '@/engine/user/UserInfoService';

/**
 * Gives whether what a component has set off may still tell the customer how it ended: not once the
 * component is gone and somebody else has signed in. Whoever has lost their login and signed in again
 * hears of it.
 */
export function useVoice(): () => boolean {
  const [{ mount, isHeard }] = useState(createVoice);
  useEffect(mount, [mount]);
  return isHeard;
}

function createVoice() {
  const login = TokenService.getInstance();
  const readCustomer = () => UserInfoService.getInstance().getUserInfo()?.userId;
  let end: { login: number; customer: ReturnType<typeof readCustomer> } | undefined;
  return {
    mount: () => {
      end = undefined;
      return () => {
        end = { login: login.getLogin(), customer: readCustomer() };
      };
    },
    isHeard: () => {
      if (!end || end.login === login.getLogin() || !login.hasLogin()) return true;
      return end.customer != null && String(end.customer) === String(readCustomer());
    },
  };
}
