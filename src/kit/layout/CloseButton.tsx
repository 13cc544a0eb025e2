/*
 * Draws an icon button with a cross, at the end of the cross axis of its parent. The translated
 * label comes before the caller's props, so they can replace it.
 */
import { StyleSheet } from 'react-native';
import { AntDesign } from '@/design/icons/iconFonts';
import { useLocalization } from '@/i18n/useLocalization';
import { IconButton, type IconButtonProps } from './IconButton';

const cross = <AntDesign name="close" size={22} color="black" />;

export function CloseButton({ icon = cross, style, ...props }: IconButtonProps) {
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
