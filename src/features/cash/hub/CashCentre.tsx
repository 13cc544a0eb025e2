/*
 * Shows the products that give a customer cash and takes a tap on one through a check of the cards
 * before the product opens. The products are loaded when the screen gains focus, filtered, and
 * remembered outside it for other code to read. The tapped product stays in state, because the
 * dialog about a missing card and the activation that may follow still need it later. A product is
 * entered once the gate is passed, once a card was activated here, or directly when the route
 * parameters report an activation.
 */
import { isCancel } from 'axios';
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ActivationOnTheWay } from '@/features/pay/offers/ActivationOnTheWay';
import { useLoad, useLocalization } from '@/hooks';
import { Container, HeaderButton } from '@/kit';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import { LoadedPage } from '@/kit/display/LoadedPage';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import type { Post } from '@/services/requests/post';
import { trackFundraApplication } from '@/tracking/trackFundraApplication';
import { type CashHubProduct, fetchProducts } from '../api';
import { setHubProducts } from '../hubProducts';
import { HubDialog } from './HubDialog';
import { hubLayout } from './hubRules';
import { ProductCard } from './ProductCard';
import { useCardGate } from './useCardGate';
import { useEnterProduct } from './useEnterProduct';

/** The ways to get cash that the customer is offered. */
export function CashCentre({ navigation, route }: RouteScreenProps<'CashCentre'>) {
  // Another loan changes what can be borrowed.
  const products = useLoad(loadProducts, { on: 'focus' });
  useHubView(products.data);
  const [wanted, setWanted] = useState<CashHubProduct>();
  const [isActivating, setActivating] = useState(false);
  const enterProduct = useEnterProduct();
  const gate = useCardGate(enterProduct);
  useRecordsButton(navigation);
  // Notes the product before asking the gate, whose verdict can come after a load of the cards,
  // when the dialog has to know what was tapped.
  const passGate = (product: CashHubProduct) => {
    setWanted(product);
    void gate.passCardGate(product);
  };
  useResumption({ navigation, route }, products.data, wanted, (product, isActivated) =>
    isActivated ? enterProduct(product) : passGate(product),
  );

  // Reports the click, then takes the usual way. A resumption calls passGate itself and so isn't
  // counted as a tap.
  const choose = (product: CashHubProduct) => {
    if (product.type === 'fundra') {
      trackFundraApplication('cashHubClickFundraEntry', { entry: 'fundra' });
    }
    passGate(product);
  };

  // The activation is mounted as soon as the gate names a card, and told to start once the
  // dialog's button sets isActivating.
  const { cardToActivate } = gate;
  return (
    <>
      <LoadedPage load={products}>
        {(shown) =>
          shown.length > 0 ? (
            <Container scroll contentContainerStyle={styles.page}>
              {shown.map((product) => (
                <ProductCard key={product.type} product={product} onPress={() => choose(product)} />
              ))}
            </Container>
          ) : (
            <EmptyStatusPage
              type="no-service"
              intlKey="cash_centre_empty_title"
              subtitleKey="cash_centre_empty_desc"
            />
          )
        }
      </LoadedPage>
      <HubDialog
        gap={gate.gap}
        product={wanted?.type}
        onClose={gate.closeGap}
        onActivate={() => setActivating(true)}
      />
      {cardToActivate && (
        <ActivationOnTheWay
          card={cardToActivate}
          isStarting={isActivating}
          setStarting={setActivating}
          onActivated={() => wanted && enterProduct(wanted)}
        />
      )}
    </>
  );
}

/** Gives what the customer is offered, and has it remembered. */
async function loadProducts(post: Post): Promise<CashHubProduct[]> {
  try {
    const products = (await fetchProducts(post)).filter(({ boolAllow }) => boolAllow !== false);
    const layout = hubLayout(products);
    // Reached after a successful load alone, so a failure leaves the products remembered earlier
    // as they were.
    setHubProducts(products.map(({ type }) => type));
    trackFundraApplication('cashHubContentRenderResult', {
      result: 'success',
      render_state: layout,
    });
    return products;
  } catch (failure) {
    // It gave way to the same request, which tells how it ends.
    if (isCancel(failure)) throw failure;
    // A failure without a code is counted as "network"; a numeric code such as 500 is sent as the
    // text "500".
    const code = (failure as { code?: unknown } | undefined)?.code ?? 'network';
    trackFundraApplication('cashHubContentRenderResult', {
      result: 'failure',
      error_code: String(code),
    });
    // The catch serves the count alone. Without this throw the load would seem to have succeeded
    // with no products.
    throw failure;
  }
}

/** Counts the page once, however often its products load. */
function useHubView(products: readonly CashHubProduct[] | undefined): void {
  // The effect hangs on this boolean and not on the list, as each reload brings a new array. An
  // empty list counts as shown too.
  const isShown = products !== undefined;
  const count = useEffectEvent(() => {
    const layout = hubLayout(products ?? []);
    trackFundraApplication('cashHubPageView', { page_state: 'ready', product_layout: layout });
  });
  useEffect(() => {
    if (isShown) count();
  }, [isShown]);
}

function useRecordsButton(navigation: RouteScreenProps<'CashCentre'>['navigation']): void {
  const { t } = useLocalization();
  // Runs before the screen is painted, so the header has its button from the start, and again when
  // t changes, so that the label keeps up.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <HeaderButton
          side="right"
          label={t('cash_centre_records')}
          color="text-link"
          onPress={() => navigation.navigate('CashRecords')}
        />
      ),
    });
  }, [navigation, t]);
}

/**
 * Goes on with a product once a customer comes back who had to link a card for it: when the products
 * are there, and once for each coming back.
 */
function useResumption(
  { navigation, route }: Pick<RouteScreenProps<'CashCentre'>, 'navigation' | 'route'>,
  products: readonly CashHubProduct[] | undefined,
  wanted: CashHubProduct | undefined,
  goOn: (product: CashHubProduct, isActivated: boolean) => void,
): void {
  const { resumeAt, resumeProduct, resumeAfterActivation = false } = route.params ?? {};
  // The product named by the route comes first. If none is named, or it isn't offered, the one
  // last tapped here is taken.
  const target = products?.find(({ type }) => type === resumeProduct) ?? wanted;

  const resume = useEffectEvent((product: CashHubProduct) => {
    // Cleared before going on: a reload gives target a new object, which would otherwise resume
    // the same product again. The flag passed to goOn was read in this render, so clearing doesn't
    // change it.
    navigation.setParams({
      resumeAt: undefined,
      resumeProduct: undefined,
      resumeAfterActivation: undefined,
    });
    goOn(product, resumeAfterActivation);
  });
  // Waits for both values: with a resumeAt of 1 and no products yet nothing happens, until their
  // arrival supplies the target.
  useEffect(() => {
    if (resumeAt && target) resume(target);
  }, [resumeAt, target]);
}

const styles = StyleSheet.create({ page: { gap: 12, paddingTop: 16, paddingBottom: 16 } });
