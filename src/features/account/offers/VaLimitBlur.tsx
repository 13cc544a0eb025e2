import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { Notification } from '@/kit';
import { Blurred } from '@/kit/layout/Blurred';
import { LimitText } from '../components/LimitText';

type VaLimitBlurProps = {
  /** The account has exceeded its limit. */
  isVisible: boolean;
  /** A way to receive money. */
  children: ReactNode;
};

/** Closes a way to receive money while the account is over its limit, and says so above it. */
export function VaLimitBlur({ isVisible, children }: VaLimitBlurProps) {
  return (
    <View style={styles.fill}>
      {isVisible && (
        <View style={styles.strip}>
          <Notification
            type="warning"
            message={<LimitText variant="body-md" />}
            style={styles.notice}
          />
        </View>
      )}
      <Blurred isBlurred={isVisible} style={styles.fill}>
        {children}
      </Blurred>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  strip: { backgroundColor: colors.background.white },
  notice: { marginHorizontal: 16, marginVertical: 8 },
});
