import { StyleSheet, View } from 'react-native';
import { HStack, Text } from '@/kit';
import { TessaryIcon } from './TessaryIcon';
import { useCurrencyName } from './useCurrencyName';

/** Names the account of a currency where it stands among other accounts and cards. */
export function AccountName({ currency }: { currency: string | undefined }) {
  const name = useCurrencyName(currency);
  return (
    <HStack style={styles.name}>
      <View style={styles.mark}>
        <TessaryIcon type="tessary" />
      </View>
      <Text variant="subtitle-sm">{`- ${name}`}</Text>
    </HStack>
  );
}

const styles = StyleSheet.create({
  name: { alignItems: 'center', gap: 6 },
  // The word stands in the middle of a wider picture.
  mark: { marginHorizontal: -8 },
});
