/*
 * Hands the terms form a currency that the account supports, or none, and waits for it to report
 * which currency was opened. That currency becomes the default before the page goes away.
 */
import { leaveScreen, replaceScreen } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { Currency } from '@/engine/store/records/currency';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { TessaryAgreeComponent } from '@/forms/agreements/TessaryAgreeComponent';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';

/** Opens the account of a currency by its terms. */
export function TessaryAgree({ route }: RouteScreenProps<'TessaryAgree'>) {
  // A link may name any currency.
  const currency = (['SGD', 'USD'] as const).find((known) => known === route.params?.currency);

  const goOn = (opened: Currency) => {
    appStore.dispatch(globalSlice.actions.setDefaultCurrency(opened));
    // The route key names this very page, so the step applies to it and not simply to whatever is
    // in front.
    if (route.params?.backType === 'back') leaveScreen(route.key);
    else replaceScreen(route.key, 'TessaryIndex');
  };
  return <TessaryAgreeComponent currency={currency} onConfirm={goOn} />;
}
