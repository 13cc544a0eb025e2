/*
 * Loads the products for the present filter and splits them into featured and further ones.
 * Confirming a filter changes the request state, whose `count` is the key of the load, and the
 * load then builds its query from that filter and from the application data in the store. The page
 * view is tracked once, with the first answer that arrives.
 */
import { useRef, useState } from 'react';
import { getRecommenderCode } from '@/engine/configuration/applicationChannel';
import { appStore } from '@/engine/store/appStore';
import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';
import { useLoad } from '@/hooks';
import { APPLY_METHOD_BY_TYPE } from '@/tracking/applicationParams';
import { joinCapped, joinScalars } from '@/tracking/joinNames';
import { trackAppSignup } from '@/tracking/trackAppSignup';
import { trackCardApplication } from '@/tracking/trackCardApplication';
import { fetchProducts } from '../api';
import { arrangeProducts, type FilterName, type ProductFilter } from './productList';

/** The cards to apply for by the chosen way, as the present filter leaves them. */
export function useProductList() {
  // Filter and count share one state, so the render that changes the key also has the filter which
  // belongs to it.
  const [{ filter, count }, setRequest] = useState<{ filter?: ProductFilter; count: number }>({
    count: 0,
  });
  // A ref, since marking the view as tracked needs no render. It is set after the fetch, so a
  // first load that fails leaves the page view to the next one that succeeds.
  const isSeen = useRef(false);

  const products = useLoad(
    async (post) => {
      const catalogue = arrangeProducts(await fetchProducts(post, queryFor(filter)));
      if (!isSeen.current) trackPageView([...catalogue.featured, ...catalogue.more]);
      isSeen.current = true;
      return catalogue;
    },
    // Each confirmed filter asks anew, also for the same.
    { key: count },
  );

  // "All" has the empty value and drops the filter, yet it still raises the count and so loads the
  // full list again.
  const filterBy = ({ name, value }: { name: FilterName; value: string }) =>
    setRequest((last) => ({
      filter: value ? { name, value } : undefined,
      count: last.count + 1,
    }));

  return { products, filter, filterBy };
}

function queryFor(filter: ProductFilter | undefined) {
  const { passthrough, applicationType, scanCodeData, scanCodeOrgData } =
    appStore.getState().cardApply;
  // Later entries win: a key in `passthrough` can't replace the application type, the filter or
  // the two referral fields below it. With card issuer "4" the query gains `cardIssuer: '4'`;
  // without a filter no such key is added.
  return {
    ...passthrough,
    applicationType,
    ...(filter && { [filter.name]: filter.value }),
    recommenderCode: getRecommenderCode(scanCodeData, scanCodeOrgData),
    inviteType: scanCodeData?.scanType,
  };
}

function trackPageView(products: readonly ApplyCardProduct[]): void {
  const codes = products.map(({ productCode }) => productCode);
  trackAppSignup('productListPageView', { visible_card_list: joinScalars(codes) });
  trackCardApplication('cardListPageView', {
    visible_card_list: joinCapped(codes),
    apply_method: APPLY_METHOD_BY_TYPE[appStore.getState().cardApply.applicationType],
  });
}
