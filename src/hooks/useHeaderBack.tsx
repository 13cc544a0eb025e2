import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { HeaderBackButton } from '@/kit/layout/HeaderBackButton';
import { useLatest } from './useLatest';

/** Gives the header's back button another task. The system's own way back stays as it is. */
export function useHeaderBack(goBack: () => void): void {
  const navigation = useNavigation();
  const getGoBack = useLatest(goBack);

  useLayoutEffect(() => {
    const headerLeft = () => <HeaderBackButton onPress={() => getGoBack()()} />;
    navigation.setOptions({ headerLeft });
  }, [navigation, getGoBack]);
}
