import { useNavigation } from '@react-navigation/native';
import type { ColorText } from '@/design/colors';
import { ChevronLeftIcon } from '@/design/icons/genericIcons';
import { useLocalization } from '@/i18n/useLocalization';
import { HeaderButton } from './HeaderButton';

export type HeaderBackButtonProps = {
  /** In place of going back one screen. */
  onPress?: () => void;
  color?: ColorText;
};

/** The way back that the screens of a stack show; the first of them has none to offer. */
export function HeaderBackButton({ onPress, color = 'text-default' }: HeaderBackButtonProps) {
  const navigation = useNavigation();
  const { t } = useLocalization();
  if (!onPress && !navigation.canGoBack()) return null;

  return (
    <HeaderButton
      side="left"
      icon={<ChevronLeftIcon size="lg" color={color} />}
      accessibilityLabel={t('common_back')}
      onPress={onPress ?? navigation.goBack}
    />
  );
}
