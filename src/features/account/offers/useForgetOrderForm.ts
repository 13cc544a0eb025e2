import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { dropScreens } from '@/engine/navigation/dropScreens';

/** For the outcome of a paid order: a step back must not lead to the form that made it. */
export function useForgetOrderForm(): void {
  const navigation = useNavigation();
  const { key } = useRoute();
  useEffect(() => navigation.dispatch(dropScreens('TessaryDigitalAssets', key)), [navigation, key]);
}
