import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { TessaryIcon } from '@/features/home/offers/TessaryIcon';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { HStack, Text } from '@/kit';

/** Names the account of a currency where it stands among other accounts and cards. */
export function AccountName({ currency }: { currency: string | undefined }) {
  const language = useMessageLanguage();
  const options = useAppSelector(({ global }) => global.currencyOptions);
  const name = options.find(({ ocurrency }) => ocurrency === currency)?.[language];
  return (
    <HStack style={styles.name}>
      <View style={styles.mark}>
        <TessaryIcon type="tessary" />
      </View>
      <Text variant="subtitle-sm">{`- ${name ?? currency}`}</Text>
    </HStack>
  );
}

const styles = StyleSheet.create({
  name: { alignItems: 'center', gap: 6 },
  // The word stands in the middle of a wider picture.
  mark: { marginHorizontal: -8 },
});
