import { StyleSheet } from 'react-native';
import { AntDesign } from '@/design/icons/iconFonts';
import { useLocalization } from '@/i18n/useLocalization';
import { IconButton, type IconButtonProps } from './IconButton';

export function CloseButton({
  icon = <AntDesign name="close" size={22} color="black" />,
  style,
  ...props
}: IconButtonProps) {
  const { t } = useLocalization();
  return (
    <IconButton
      accessibilityLabel={t('common_close')}
      {...props}
      icon={icon}
      style={[styles.atEnd, style]}
    />
  );
}

const styles = StyleSheet.create({ atEnd: { alignSelf: 'flex-end' } });
