/*
 * Shows a box that leads to the application for a card and, unless the customer's status is the
 * verified one, a second box that leads to entering the data of an existing card. It keeps no
 * state: the status comes from the user info, and both ways out go through `navigation`.
 */
import { StyleSheet } from 'react-native';
import { useUserInfo } from '@/engine/user/useUserInfo';
import { useLocalization } from '@/hooks';
import { Box, Button, Image, MainButton, Text, VStack } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';

type EmptyCardProps = Pick<RouteScreenProps<'Credit'>, 'navigation'>;

/**
 * Compared strictly, so a status that came as the text "1" would not count.
 */
const VERIFIED = 1;

/** For customers without a card: the way to one, or to the one that isn't in the application yet. */
export function EmptyCard({ navigation }: EmptyCardProps) {
  const { t } = useLocalization();
  // Without user info the comparison is with undefined and gives false, so the second box is also
  // there for as long as nothing is known of the customer.
  const isVerified = useUserInfo()?.authorizedStatus === VERIFIED;
  return (
    <VStack style={styles.cards}>
      <Box card style={styles.card}>
        <Image source={{ uri: '/no_credit_card.png' }} alt="" style={styles.picture} />
        <Text variant="heading-xs" textAlign="center">
          {t('card_no_credit_card_yet')}
        </Text>
        <Text variant="body-md" color="text-sec" textAlign="center">
          {t('card_list_empty_tip1')}
        </Text>
        <MainButton onPress={() => navigation.navigate('ApplyAllKidsRovuv')}>
          {t('apply__title')}
        </MainButton>
      </Box>
      {!isVerified && (
        <Box card style={styles.card}>
          <Text variant="body-md" color="text-sec" textAlign="center">
            {t('card_list_empty_tip2')}
          </Text>
          <Button
            variant="secondary"
            size="lg"
            widthFull
            onPress={() => navigation.navigate('EnterCardInfo')}
          >
            {t('kyc_add_card')}
          </Button>
        </Box>
      )}
    </VStack>
  );
}

const styles = StyleSheet.create({
  cards: { gap: 12 },
  card: { alignItems: 'center', gap: 12 },
  picture: { width: 181, height: 114 },
});
