import { useLoad } from '@/hooks';
import { canBeMailedTo, fetchMailingAddress } from '@/services/requests/mailingAddress';

/** Where a card would be sent to, and whether it can be: nobody is stopped before that is known. */
export function useMailing(cardNo: string) {
  const mailing = useLoad((post) => fetchMailingAddress(post, cardNo), { key: cardNo });
  return { mailing, canBeMailed: !mailing.data || canBeMailedTo(mailing.data) };
}
