/*
 * Shows loan applications and transfers side by side, or only the one that concerns the customer.
 * Two loads run at first, one for the loans and one that finds out about transfers, and the page
 * waits until both have ended. recordTabs then turns their results into no tab, one or two, which
 * gives an empty page, a bare list or tabbed pages.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useLoad, useLocalization } from '@/hooks';
import { EmptyStatusPage, LoadingSkeleton } from '@/kit/display/EmptyStatus';
import { TabbedPages } from '@/kit/display/TabbedPages';
import { trackFundraApplication } from '@/tracking/trackFundraApplication';
import { fetchOrders } from '../api';
import { getHubProducts } from '../hubProducts';
import { RemittoTransaction } from '../orders/RemittoTransaction';
import { FundraList, type FundraRecords, useFundraRecords } from './FundraList';
import { visibleStatuses } from './fundraStatus';
import { type RecordTab, recordTabs } from './recordTabs';

const labels = {
  fundra: 'cash_records_tab_fundra',
  remitto: 'cash_records_tab_remitto',
} as const satisfies Record<RecordTab, string>;

/** What the customer has done with the cash services. */
export function CashRecords() {
  const { t } = useLocalization();
  const records = useFundraRecords();
  const transfers = useRemittoRecords();
  const [active, setActive] = useState<RecordTab>('fundra');
  const isLoading = records.loading || transfers.isLoading;
  // Another try of the loans leaves the transfers beside them alone.
  const [hasSettled, setSettled] = useState(false);
  // Sets state while rendering, which React allows for a component's own state if a condition
  // stops it. hasSettled is that condition: it turns true once and never goes back, so later loads
  // don't bring back the skeleton.
  if (!isLoading && !hasSettled) setSettled(true);
  useViewReport(records, !isLoading && !records.errStatus);

  if (!hasSettled) return <LoadingSkeleton lines={8} />;

  // A load that failed or is running counts as a maybe, so its tab stays and the customer can try
  // again there.
  const tabs = recordTabs({
    hubProducts: transfers.hubProducts,
    mayHaveLoans: records.list.length > 0 || records.errStatus || records.loading,
    mayHaveTransfers: transfers.hasFailed || transfers.data === true,
  });
  const panes = {
    fundra: <FundraList records={records} />,
    remitto: <RemittoTransaction />,
  };
  const goTab = (index: number) => setActive(tabs[index] ?? 'fundra');
  const [first, second] = tabs;
  if (!first) {
    return (
      <EmptyStatusPage intlKey="cash_records_empty_title" subtitleKey="cash_records_empty_desc" />
    );
  }
  // A single list needs no tab bar.
  if (!second) return panes[first];
  // indexOf gives -1 when the active tab isn't among the tabs, and Math.max turns that into the
  // first page.
  return (
    <TabbedPages
      activeIndex={Math.max(0, tabs.indexOf(active))}
      onChange={goTab}
      pages={tabs.map((tab) => ({ label: t(labels[tab]), page: panes[tab] }))}
    />
  );
}

/** Finds out whether there are transfers, unless the hub has told already what concerns the customer. */
function useRemittoRecords() {
  // Passed as a function, so the hub's products are read once at the first render and stay the
  // same while the page is open.
  const [hubProducts] = useState(getHubProducts);
  const probe = useLoad(async (post) => {
    if (hubProducts) return false;
    // One order is enough to know that there are transfers, hence a page of size 1.
    return (await fetchOrders(post, { pageNum: 1, pageSize: 1 })).data.length > 0;
  });
  return { ...probe, hubProducts };
}

function useViewReport({ list }: FundraRecords, isReady: boolean): void {
  const report = useEffectEvent(() =>
    trackFundraApplication('applicationListPageView', {
      list_state: list.length > 0 ? 'has_record' : 'empty',
      visible_status: visibleStatuses(list),
    }),
  );
  // Reports whenever isReady turns true, so after a failed load the view is reported once a retry
  // succeeds.
  useEffect(() => {
    if (isReady) report();
  }, [isReady]);
}
