import { TokenService } from '@/engine/session/TokenService';
import { UserInfoService } from '@/engine/user/UserInfoService';

/**
 * Passes an answer on only while the customer who asked for it is still signed in, and fails
 * otherwise: nobody's data may reach the store of the next one. A renewed token changes nothing.
 */
export async function forSameCustomer<Answer>(request: Promise<Answer>): Promise<Answer> {
  const customer = presentCustomer();
  const answer = await request;
  if (presentCustomer() !== customer) {
    throw new Error('The customer who asked is no longer signed in');
  }
  return answer;
}

/** Nobody before the sign-in. */
export function presentCustomer(): string {
  if (!TokenService.getInstance().getTokenCache()) return '';
  return String(UserInfoService.getInstance().getUserInfo()?.userId ?? '');
}
