import { useEffect, useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';
import { useLocalization, useSlidingExit, useStaysOpen } from '@/hooks';
import { BOTTOM_SHEET_EXIT_MS, BottomSheet, useToast } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { AddOnCards } from '../add-ons/AddOnCards';
import { addOnFacePage } from '../add-ons/addOnRules';
import { chosenProduct } from '../api';

export type RecommendCardParams = {
  /** The card that the customer applies for. */
  item: ApplyCardProduct;
  recommendations: ApplyCardProduct[];
};

/** Longer than a phone takes to show a screen that doesn't move. */
const LATEST_OPENING_MS = 300;

/** Offers further cards to apply for at the same time, above the screen that the customer came from. */
export function RecommendCard({ route, navigation }: RouteScreenProps<'RecommendCard'>) {
  const { t } = useLocalization();
  const toast = useToast();
  const isStillOpen = useStaysOpen();
  const [isOpen, setOpen] = useState(false);
  // A link can't give a card.
  const [main] = useState(() => chosenProduct(route.params?.item));
  useSlidingExit(BOTTOM_SHEET_EXIT_MS, () => setOpen(false));

  useEffect(() => {
    const open = () => setOpen(true);
    // Browsers don't tell of transitions.
    const timer = setTimeout(open, LATEST_OPENING_MS);
    const stopListening = navigation.addListener('transitionEnd', ({ data }) => {
      if (!data.closing) open();
    });
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [navigation]);

  const chooseFace = (addOn: ApplyCardProduct) => {
    toast.show({ title: t('apply_visa_card') });
    const url = addOnFacePage(addOn, appStore.getState().cardApply.applyExtraParms);
    navigation.replace('ApplyCardDetail', { url });
  };

  return (
    <BottomSheet
      isOpen={isOpen}
      onClose={navigation.goBack}
      title={t('apply_recommend_card')}
      fixed
      empty={main ? undefined : { kind: 'none' }}
    >
      {main && (
        <AddOnCards
          main={main}
          onFaceMissing={chooseFace}
          openFlow={(name) => {
            if (isStillOpen()) navigation.replace(name);
          }}
        />
      )}
    </BottomSheet>
  );
}
