import { routeNavigate } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { StatementTransactionRecord } from '@/engine/store/records/cardRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';

/** Shows all that is known of one line of a statement. */
export function openTransaction(line: StatementTransactionRecord): void {
  appStore.dispatch(creditCardSlice.actions.setBillDetail(line));
  routeNavigate('BillDetail');
}
