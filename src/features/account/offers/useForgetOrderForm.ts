import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { dropScreens } from '@/engine/navigation/dropScreens';

/** For the outcome of a paid order: a step back must not lead to the form that made it. */
export function useForgetOrderForm(): void {
  const navigation = useNavigation();
  useEffect(() => navigation.dispatch(dropScreens('TessaryDigitalAssets')), [navigation]);
}
