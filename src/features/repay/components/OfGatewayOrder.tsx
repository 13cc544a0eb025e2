import type { ReactNode } from 'react';
import { text } from '@/engine/http/readers';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { OfSelectedCard } from '@/features/cards/offers/OfSelectedCard';
import { useLoad } from '@/hooks';
import { LoadedPage } from '@/kit/display/LoadedPage';
import type { Post } from '@/services/requests/post';
import { NothingToRepay } from './NothingToRepay';

type OfGatewayOrderProps<Order> = {
  /** As the route has it. Whatever else a link or a push says of the order isn't believed. */
  orderNo: unknown;
  fetchOrder: (post: Post, orderNo: string) => Promise<Order>;
  children: (card: CreditCardRecord, order: Order & { orderNo: string }) => ReactNode;
};

/** Without a number there is none. */
type RepaymentOrder = { orderNo?: string; repaymentDisplayCardNo?: string };

/**
 * A page that repays the selected card by an order of a gateway, as the server has it. One that the
 * server doesn't give to this customer, or that is for another card, doesn't open.
 */
export function OfGatewayOrder<Order extends RepaymentOrder>(props: OfGatewayOrderProps<Order>) {
  const orderNo = text(props.orderNo);
  return (
    <OfSelectedCard>
      {(card) =>
        orderNo ? (
          <FoundOrder key={orderNo} {...props} card={card} orderNo={orderNo} />
        ) : (
          <NothingToRepay />
        )
      }
    </OfSelectedCard>
  );
}

type FoundOrderProps<Order> = OfGatewayOrderProps<Order> & {
  card: CreditCardRecord;
  orderNo: string;
};

function FoundOrder<Order extends RepaymentOrder>(props: FoundOrderProps<Order>) {
  const { card, orderNo, fetchOrder, children } = props;
  const load = useLoad((post) => fetchOrder(post, orderNo));
  return (
    <LoadedPage load={load}>
      {(order) => (isFor(card, order) ? children(card, { ...order, orderNo }) : <NothingToRepay />)}
    </LoadedPage>
  );
}

function isFor({ dispalyCardNo2 }: CreditCardRecord, order: RepaymentOrder): boolean {
  const { orderNo, repaymentDisplayCardNo: told } = order;
  // Each call masks a card's number in its own way, and leaves its end.
  return orderNo !== undefined && (!told || told.slice(-4) === dispalyCardNo2.slice(-4));
}
