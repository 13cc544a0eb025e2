/*
 * Draws the frame of a keypad, a header with logo and translated title above the keys, while the
 * caller supplies the keys and the header's action and can learn the frame's size through
 * `onLayout`.
 */
import type { ReactNode } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { VelkLogoIcon } from '@/design/icons/wordMarks';
import { useLocalization } from '@/i18n/useLocalization';
import { Text } from '@/kit/text/Text';

type SecurityKeypadProps = {
  /** Stands at the right end of the header. */
  action?: ReactNode;
  /** The keys. */
  children?: ReactNode;
  onLayout?: (event: LayoutChangeEvent) => void;
};

/** The frame by which users know the application's own keypad. */
export function SecurityKeypad({ action, children, onLayout }: SecurityKeypadProps) {
  const { t } = useLocalization();
  return (
    <View onLayout={onLayout} style={styles.keypad}>
      <View style={styles.header}>
        <VelkLogoIcon color="icon-secondary" />
        <Text variant="caption-md-400" color="text-sec">
          {t('common_security_keypad')}
        </Text>
        <View style={styles.action}>{action}</View>
      </View>
      <View style={styles.keys}>{children}</View>
    </View>
  );
}

/**
 * The action is positioned absolutely and so takes no room in the header's row: logo and title
 * stay centred whether it is there or not, and however wide it is.
 */
const styles = StyleSheet.create({
  keypad: {
    width: '100%',
    borderTopWidth: 1,
    borderTopColor: '#EAEDF1',
    backgroundColor: colors.background.default,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: 40,
  },
  // As much as there is between the keys.
  keys: { paddingHorizontal: 5 },
  action: { position: 'absolute', right: 0, top: 0, bottom: 0, justifyContent: 'center' },
});
