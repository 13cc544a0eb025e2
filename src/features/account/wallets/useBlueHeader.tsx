/*
 * Sets the title, the blue ground and the light tint and back button together in one layout
 * effect, before painting, and again whenever the title changes.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { colors } from '@/design/colors';
import { HeaderBackButton } from '@/kit/layout/HeaderBackButton';

/** Continues the page's blue behind its title. */
export function useBlueHeader(title: string): void {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({
      title,
      headerStyle: { backgroundColor: colors.brand.blue },
      headerTintColor: colors.text.onPrimary,
      headerLeft: () => <HeaderBackButton color="icon-on-primary" />,
    });
  }, [navigation, title]);
}
