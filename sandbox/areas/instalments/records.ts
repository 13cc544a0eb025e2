import { customerRecords } from '../../world/records';
import { graceOrders } from './demoData';
import type { Instalment } from './products';

export type InstalmentOrder = {
  id: string;
  cardId: number;
  /** A whole statement or a single payment. */
  type: 'AS' | 'AR';
  /** In cents. */
  amount: number;
  plan: Instalment[];
  /** "YYYY-MM-DD HH:mm:ss" */
  appliedAt: string;
  isDeclined?: true;
};

type Instalments = {
  /** The newest first. */
  orders: InstalmentOrder[];
  /** The text message whose code confirms the next order. */
  codeSession?: string;
};

export const instalmentsOf = customerRecords((): Instalments => ({ orders: [] }), {
  grace: (today): Instalments => ({ orders: graceOrders(today) }),
});
