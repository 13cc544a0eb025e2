import { StyleSheet, View } from 'react-native';
import { isUserFrozen } from '@/engine/configuration/cardBlockFlag';
import { AccountName } from '@/features/account/offers/AccountName';
import { useLocalization } from '@/hooks';
import {
  CardBlockIcon,
  ChevronRightIcon,
  HStack,
  Pressable,
  Radio,
  TessaryMark,
  Text,
  VStack,
} from '@/kit';
import { BlockedMark } from '@/kit/display/BlockedMark';
import { TextAmount } from '@/kit/display/TextAmount';
import { hasSymbol } from '../hasSymbol';
import { canSelect, type PayMethod } from './payMethods';

type PayMethodItemProps = {
  item: PayMethod;
  /** The list or a fee is on its way: nothing can be chosen. */
  isLoading: boolean;
  isUpi: boolean;
  onPress: () => void;
  onActivatePress: () => void;
};

/** One card or account to pay with, or the way to make it usable. */
export function PayMethodItem(props: PayMethodItemProps) {
  const { item, isLoading, isUpi, onPress, onActivatePress } = props;
  const { isTessary, forbidden, unActive, currency } = item;
  const { t } = useLocalization();

  return (
    <Pressable
      accessibilityLabel={item.title}
      onPress={unActive ? onActivatePress : onPress}
      style={[styles.row, (forbidden || isLoading) && styles.faint]}
    >
      <VStack style={styles.texts}>
        {isTessary ? <AccountName currency={currency} /> : <CardName {...item} />}
        <TextAmount
          variant="body-sm"
          color="text-sec"
          fontWeight="400"
          leftText={`${t('repayment_available_amount')}:`}
          value={item.price}
          currency={currency}
          isUpi={isUpi}
          showcurrencySymbol={hasSymbol(currency)}
        />
        {isTessary && unActive && (
          <Text variant="caption-md-400" color="text-sec">
            {t('receive_tessary_agreementTxt')}
          </Text>
        )}
      </VStack>
      {isUserFrozen(item.cardBlockFlag) && (
        <BlockedMark>
          <CardBlockIcon width={20} />
        </BlockedMark>
      )}
      {unActive ? (
        <HStack style={styles.link}>
          <Text variant="subtitle-sm" color="text-link">
            {t(isTessary ? 'common_enable' : 'card_to_activate')}
          </Text>
          <ChevronRightIcon width={16} color="icon-brand" />
        </HStack>
      ) : (
        <Radio value={item.accountNo} isDisabled={isLoading || !canSelect(item)} />
      )}
    </Pressable>
  );
}

function CardName({ title, vaBinding }: PayMethod) {
  return (
    <HStack style={styles.name}>
      <Text variant="subtitle-sm" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {vaBinding === 1 && (
        <View>
          <TessaryMark width={16} />
        </View>
      )}
    </HStack>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 50, paddingVertical: 8 },
  faint: { opacity: 0.3 },
  texts: { flex: 1, gap: 4 },
  name: { alignItems: 'center', gap: 6 },
  title: { flexShrink: 1 },
  link: { alignItems: 'center', gap: 2 },
});
