import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import type { RouteName } from '@/engine/navigation/routeParams';

const ORDER_FORM: RouteName = 'TessaryDigitalAssets';

/** For the outcome of a paid order: a step back must not lead to the form that made it. */
export function useForgetOrderForm(): void {
  const navigation = useNavigation();

  useEffect(() => {
    navigation.dispatch(({ routes, ...state }) => {
      const kept = routes.filter(({ name }) => name !== ORDER_FORM);
      return CommonActions.reset({ ...state, routes: kept, index: kept.length - 1 });
    });
  }, [navigation]);
}
