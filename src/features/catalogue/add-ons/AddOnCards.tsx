/*
 * Shows a picked card with others that may be applied for beside it, and starts the application
 * for the whole choice. The offer is fetched for the main card and cut down by offeredWith. Taps
 * change a local list, from which the disabled rows and the limit errors are worked out anew at
 * each render. Confirming puts the main card and that list into the store; then it either hands
 * over a card that still needs its face, or notes the begun application, clears data for the
 * sign-on and dispatches the method, in that order.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { appStore } from '@/engine/store/appStore';
import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';
import {
  APPLICATION_TYPE,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import {
  type Load,
  useLoad,
  useLoadingToast,
  useLocalization,
  useRequestToast,
  useSubmit,
} from '@/hooks';
import { ErrorText, HStack, MainButton, ScrollView, Skeleton, Text, VStack } from '@/kit';
import { LoadFailedBlock } from '@/kit/display/LoadFailedBlock';
import { APPLY_METHOD_BY_TYPE } from '@/tracking/applicationParams';
import { joinScalars } from '@/tracking/joinNames';
import { trackCardApplication } from '@/tracking/trackCardApplication';
import { fetchAddOns } from '../api';
import { hasFaceChoice } from '../card-page/pageMessage';
import { clearDataFun } from '../journey/clearData';
import { dispatchMethod, type FlowRoute } from '../journey/methodDispatch';
import { noteBegunApplication } from '../journey/savedDraft';
import { AddOnRow } from './AddOnRow';
import { exceededLimits, isExcluded, offeredWith } from './addOnRules';

type AddOnCardsProps = {
  main: ApplyCardProduct;
  /** One of the chosen cards needs its face before the application can begin. */
  onFaceMissing: (product: ApplyCardProduct) => void;
  openFlow: (name: FlowRoute) => void;
};

const { dispatch } = appStore;
const { setAppliedRovuv } = cardApplyProcessSlice.actions;

/** The sheet's content: the chosen card, others to apply for with it, and the way on. */
export function AddOnCards({ main, onFaceMissing, openFlow }: AddOnCardsProps) {
  const { t } = useLocalization();
  // Inside the sheet, so that what they tell shows above it.
  const { post } = useRequestToast();
  const showLoading = useLoadingToast();
  const [chosen, setChosen] = useState<ApplyCardProduct[]>([]);
  // Going over a limit is allowed while choosing: a third add-on still gets its tick, the error
  // shows in the footer, and confirm does nothing until one is taken off again.
  const { isTooMany, isTooManyLite } = exceededLimits(chosen);
  // The application type is read from the store when the request goes out, so a later change of it
  // doesn't by itself load the offer again.
  const addOns = useLoad(async () => {
    const { applicationType } = appStore.getState().cardApply;
    return offeredWith(main, await fetchAddOns(post, applicationType, main.channelCreditCardId));
  });
  useOfferEvent(main, addOns.data);

  const toggle = (product: ApplyCardProduct, index: number) => {
    // Cards are compared as objects, not by their ids, so the list has to hold the very ones that
    // were loaded.
    const isChosen = chosen.includes(product);
    if (!isChosen) {
      trackCardApplication('cardDetailClickOtherCard', {
        current_card_name: main.channelCardName,
        target_card_name: product.channelCardName,
        position: index + 1,
      });
    }
    // Exclusion is checked again on the latest list, since a second tap can come before the rows
    // are drawn as disabled. With a card of group X just added, one of "X,Y" leaves the list as it
    // is.
    setChosen((known) => {
      if (known.includes(product)) return known.filter((card) => card !== product);
      return isExcluded(product, main, known) ? known : [...known, product];
    });
  };

  const { submit: confirm, isBusy } = useSubmit(async () => {
    if (isTooMany || isTooManyLite) return;
    trackConfirm(main);
    // Stored before the faces are looked at, so that the choice is in the store on either way out
    // of here. The main card comes first.
    dispatch(setAppliedRovuv([main, ...chosen]));
    // Only the first such card is handed over, and nothing is noted as begun yet. The main card
    // isn't looked at here.
    const faceless = chosen.find(hasFaceChoice);
    if (faceless) {
      onFaceMissing(faceless);
      return;
    }
    // Awaited before anything is cleared: if it fails, the data stays and no flow opens.
    await noteBegunApplication(post);
    clearBeforeSignOn();
    await dispatchMethod({ post, showLoading, openFlow });
  });

  return (
    <View style={styles.content}>
      <ScrollView style={styles.fill} contentContainerStyle={styles.list}>
        <AddOnRow product={main} isChosen isFixed />
        <Offer load={addOns}>
          {(products) =>
            products.map((product, index) => (
              <AddOnRow
                key={product.channelCreditCardId}
                product={product}
                isChosen={chosen.includes(product)}
                isDisabled={isExcluded(product, main, chosen)}
                onPress={() => toggle(product, index)}
              />
            ))
          }
        </Offer>
      </ScrollView>
      <View style={styles.footer}>
        <ErrorText style={styles.error}>{isTooMany && t('apply_max')}</ErrorText>
        <ErrorText style={styles.error}>{isTooManyLite && t('apply_pirel_limit')}</ErrorText>
        <MainButton disabled={addOns.isRunning} loading={isBusy} onPress={confirm}>
          {t('common_confirm')}
        </MainButton>
      </View>
    </View>
  );
}

type OfferProps = {
  load: Load<ApplyCardProduct[]>;
  /**
   * Called only with a loaded list that has at least one card.
   */
  children: (products: ApplyCardProduct[]) => React.ReactNode;
};

/** The chosen card can be applied for alone, whatever becomes of the others. */
function Offer({ load: { data, hasFailed, refresh }, children }: OfferProps) {
  const { t } = useLocalization();
  if (hasFailed) return <LoadFailedBlock onRetry={refresh} />;
  // An empty offer takes its heading away too. While loading there is no data, so this doesn't
  // match and the placeholders show.
  if (data?.length === 0) return null;
  return (
    <VStack style={styles.offer}>
      <Text variant="heading-xxs">{t('apply_recommend_card_tip')}</Text>
      {data
        ? children(data)
        : ['first', 'second', 'third'].map((row) => (
            <HStack key={row} style={styles.placeholder}>
              <Skeleton style={styles.placeholderFace} />
              <Skeleton style={styles.fill} />
            </HStack>
          ))}
    </VStack>
  );
}

/** Told once, when there first is something to offer. */
function useOfferEvent(main: ApplyCardProduct, addOns: ApplyCardProduct[] = []): void {
  // The effect hangs on this flag and not on the list, so another list that isn't empty reports
  // nothing new. The event still reads the card and the list of the latest render.
  const hasOffer = addOns.length > 0;
  const report = useEffectEvent(() => {
    trackCardApplication('cardDetailModuleView', {
      card_name: main.channelCardName,
      recommended_card_list: joinScalars(addOns.map(({ productCode }) => productCode)),
      position: 1,
      is_visible: true,
    });
  });
  useEffect(() => {
    if (hasOffer) report();
  }, [hasOffer]);
}

function trackConfirm({ channelCardName }: ApplyCardProduct): void {
  const method = APPLY_METHOD_BY_TYPE[appStore.getState().cardApply.applicationType];
  trackCardApplication('cardDetailClickApply', {
    card_name: channelCardName,
    apply_method: method,
    next_module: method,
  });
}

/** The form behind the national sign-on begins with what the pages told, but without a referral. */
function clearBeforeSignOn(): void {
  const { isECM, isScan, applicationType, applyExtraParms } = appStore.getState().cardApply;
  // Goes on only for an application of the MYINFO type that isn't marked isECM; for others the
  // data is left alone.
  if (isECM || applicationType !== APPLICATION_TYPE.MYINFO) return;
  const options = { source: 'RecommendCard-myinfo', keepReferralShell: true };
  clearDataFun(isScan, options, applyExtraParms);
}

const styles = StyleSheet.create({
  content: { flex: 1 },
  fill: { flex: 1 },
  list: { gap: 16, padding: 8 },
  offer: { gap: 16 },
  placeholder: { alignItems: 'center', gap: 12 },
  placeholderFace: { width: 90, height: 57 },
  footer: { gap: 8, paddingHorizontal: 8, paddingVertical: 16 },
  error: { paddingTop: 0 },
});
