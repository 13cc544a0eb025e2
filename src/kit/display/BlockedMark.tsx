import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useLocalization } from '@/i18n/useLocalization';

/** Gives the drawing that marks a card as blocked its name, for those who hear the screen. */
export function BlockedMark({ children }: { children: ReactNode }) {
  const { t } = useLocalization();
  return (
    <View accessible accessibilityRole="image" accessibilityLabel={t('card_frozen')}>
      {children}
    </View>
  );
}
