import { StackActions, useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import {
  type ApplicationType,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';

type ForChosenCardsProps = {
  /** The way to apply that the form is for. Without one, whatever was chosen last leads on. */
  method?: ApplicationType;
  children: ReactNode;
};

/** Whoever comes to a form before they have chosen a card is led to the choice, and from there back. */
export function ForChosenCards({ method, children }: ForChosenCardsProps) {
  const navigation = useNavigation();
  const [hasChosen] = useState(() => appStore.getState().cardApply.appliedRovuvFlat.length > 0);

  useEffect(() => {
    if (hasChosen) return;
    if (method) appStore.dispatch(cardApplyProcessSlice.actions.setApplicationType(method));
    navigation.dispatch(StackActions.replace('ApplyCard'));
  }, [hasChosen, method, navigation]);
  return hasChosen ? children : null;
}
