import { useNavigation } from '@react-navigation/native';
import { type ReactElement, useLayoutEffect } from 'react';
import { colors } from '@/design/colors';
import { HeaderBackButton } from '@/kit/layout/HeaderBackButton';

type DarkHeader = {
  backgroundColor: string;
  /** In place of going back one screen. */
  onBack?: () => void;
  right?: ReactElement;
};

/** Draws the header of a screen in white on a dark colour. */
export function useDarkHeader({ backgroundColor, onBack, right }: DarkHeader): void {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({
      headerStyle: { backgroundColor },
      headerTintColor: colors.text.onPrimary,
      headerLeft: () => <HeaderBackButton color="icon-on-primary" onPress={onBack} />,
      headerRight: right && (() => right),
    });
  }, [navigation, backgroundColor, onBack, right]);
}
