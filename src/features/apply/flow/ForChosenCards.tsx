import { StackActions, useFocusEffect, useNavigation } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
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

const application = () => appStore.getState().cardApply;

/**
 * Whoever comes to a form before they have chosen a card is led to the choice, and from there back. So is
 * who returns to it after another application was begun above: nothing is left of this one here.
 */
export function ForChosenCards({ method, children }: ForChosenCardsProps) {
  const navigation = useNavigation();
  const [hasChosen, setChosen] = useState(() => application().appliedRovuvFlat.length > 0);
  const journeyLeft = useRef<number>(undefined);

  useFocusEffect(
    useCallback(() => {
      const { journey } = application();
      if ((journeyLeft.current ?? journey) !== journey) setChosen(false);
      return () => {
        journeyLeft.current = application().journey;
      };
    }, []),
  );

  useEffect(() => {
    if (hasChosen) return;
    if (method) appStore.dispatch(cardApplyProcessSlice.actions.setApplicationType(method));
    // Where it is open below the form, a second one would only repeat it on the way back.
    navigation.dispatch(StackActions.popTo('ApplyCard'));
  }, [hasChosen, method, navigation]);
  return hasChosen ? children : null;
}
