/*
 * Draws a panel of chips, one for each account kept for the server environment in force. Pressing
 * a chip hands the whole account to the caller; pressing its badge removes it from the store and
 * puts the remaining list in place of the loaded one.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import type { DebugAccount } from '@/features/sign-in/offers/accountMemory';
import { useLoad } from '@/hooks';
import { CloseLineIcon, HStack, Pressable, Text, View, VStack } from '@/kit';
import { useEnvKey } from '../environment/environmentKey';
import { loadDebugAccounts, removeDebugAccount } from './debugAccounts';
import { useDebugInfoVisible } from './debugInfoVisible';

type DebugInfoProps = { onChange: (account: DebugAccount) => void };

/** Offers testers the accounts that signed in before. */
export function DebugInfo({ onChange }: DebugInfoProps) {
  const envKey = useEnvKey();
  const isVisible = useDebugInfoVisible();
  // `loadDebugAccounts` looks up the environment itself and takes no argument, so the key is what
  // ties this load to the environment.
  const { data: accounts = [], setData } = useLoad(loadDebugAccounts, { on: 'focus', key: envKey });

  // The index counts in the stored list, so the chips must be drawn in stored order, without
  // sorting or filtering. When removal fails, the drawn list stays as it is.
  const remove = (index: number) => {
    removeDebugAccount(index).then(
      (left) => setData(() => left),
      () => {},
    );
  };

  if (!isVisible || accounts.length === 0) return null;
  return (
    <VStack style={styles.panel}>
      <Text variant="caption-md-400" color="text-sec">{`使用过的账号 · ${envKey}`}</Text>
      <HStack style={styles.chips}>
        {accounts.map((account, index) => (
          <View key={account.phoneNumber}>
            <Pressable style={styles.chip} onPress={() => onChange(account)}>
              <Text variant="caption-md-400" numberOfLines={1}>
                {`${account.areaCode} ${account.phoneNumber}`}
              </Text>
            </Pressable>
            <Pressable
              accessibilityLabel={`Remove ${account.phoneNumber}`}
              hitSlop={8}
              style={styles.badge}
              onPress={() => remove(index)}
            >
              <CloseLineIcon width={10} color="icon-on-primary" />
            </Pressable>
          </View>
        ))}
      </HStack>
    </VStack>
  );
}

/**
 * The badge juts out 6 into the gap of 12 between chips, which leaves 6 free. Its `hitSlop` of 8
 * widens the 16 wide badge to a touch area of 32.
 */
const styles = StyleSheet.create({
  panel: { gap: 8, paddingTop: 24 },
  chips: { flexWrap: 'wrap', gap: 12 },
  chip: {
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: radius.xs,
    backgroundColor: colors.background.formStrong,
  },
  badge: {
    position: 'absolute',
    top: -6,
    right: -6,
    width: 16,
    height: 16,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.icon.secondary,
  },
});
