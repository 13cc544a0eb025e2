/*
 * Gives the screen a blue header through `useDarkHeader` and sets its title in a layout effect,
 * before the screen is painted.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { colors } from '@/design/colors';
import { useDarkHeader } from '@/hooks';

/** Continues the page's blue behind its title. */
export function useBlueHeader(title: string): void {
  const navigation = useNavigation();
  useDarkHeader({ backgroundColor: colors.brand.blue });
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);
}
