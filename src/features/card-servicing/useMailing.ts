import { useLoad, useRequestToast } from '@/hooks';
import { canBeMailedTo, fetchMailingAddress } from '@/services/requests/mailingAddress';

/** Where a card would be sent to, and whether it can be: nobody is stopped before that is known. */
export function useMailing(cardNo: string) {
  const { post } = useRequestToast();
  const mailing = useLoad(() => fetchMailingAddress(post, cardNo), { on: 'mount', key: cardNo });
  return { mailing, canBeMailed: !mailing.data || canBeMailedTo(mailing.data) };
}
