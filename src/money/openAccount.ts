import { routeNavigate } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { Currency } from '@/engine/store/records/currency';
import { globalSlice } from '@/engine/store/slices/globalSlice';

/**
 * Leads to the account of a currency, or to its terms where the customer hasn't opened it yet. The
 * account's page shows that of the default currency, whatever led there.
 */
export function openAccount(currency: Currency, lead: typeof routeNavigate = routeNavigate): void {
  if (!appStore.getState().user.isUserOpenVA[currency]) {
    lead('TessaryAgree', { currency });
    return;
  }
  appStore.dispatch(globalSlice.actions.setDefaultCurrency(currency));
  lead('TessaryIndex');
}
