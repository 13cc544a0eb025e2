import { useRoute } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { replaceScreen } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';

/** Whoever comes to a form by a link has chosen no card yet, and is led to the choice. */
export function ForChosenCards({ children }: { children: ReactNode }) {
  const { key } = useRoute();
  const [hasChosen] = useState(() => appStore.getState().cardApply.appliedRovuvFlat.length > 0);

  useEffect(() => {
    if (!hasChosen) replaceScreen(key, 'ApplyCard');
  }, [hasChosen, key]);
  return hasChosen ? children : null;
}
