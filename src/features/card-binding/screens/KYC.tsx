/*
 * Offers two ways to a card: linking one that is held already, or applying for one. EnterCardInfo
 * is opened without parameters, so it sees no origin, links by a sent code and ends at the plain
 * success page.
 */
import { StyleSheet } from 'react-native';
import { MethodSelectRow } from '@/features/catalogue/offers/MethodSelectRow';
import { useLocalization } from '@/hooks';
import { Container, Text } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';

/**
 * Both rows share this picture; what tells them apart is their texts, the outlined button and
 * where they lead.
 */
const PICTURE = '/apply-method-1.png';

/** Tells cardholders, who link their card, from those who apply for one. */
export function KYC({ navigation }: RouteScreenProps<'KYC'>) {
  const { t } = useLocalization();
  return (
    <Container scroll contentContainerStyle={styles.page}>
      <Text color="text-sec">{t('kyc_select_tips')}</Text>
      <MethodSelectRow
        img={PICTURE}
        title={t('kyc_for_card_holder')}
        tips={[t('kyc_tips1'), t('kyc_tips2'), t('kyc_tips3')]}
        times={t('kyc_times')}
        btnText={t('kyc_add_card')}
        onPress={() => navigation.navigate('EnterCardInfo')}
      />
      <MethodSelectRow
        img={PICTURE}
        title={t('kyc_no_card')}
        tips={[t('kyc_tips4'), t('kyc_tips5'), t('kyc_tips6')]}
        times={t('kyc_times')}
        btnText={t('kyc_apply_card')}
        outlineBtn
        onPress={() => navigation.navigate('ApplyAllKidsRovuv')}
      />
    </Container>
  );
}

const styles = StyleSheet.create({ page: { gap: 16, paddingVertical: 16 } });
