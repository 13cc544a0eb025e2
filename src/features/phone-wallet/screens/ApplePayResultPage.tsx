import { StyleSheet } from 'react-native';
import { CardIcon } from '@/design/icons/genericIcons';
import { useLocalization } from '@/hooks';
import { Container, Image, Text } from '@/kit';
import { FooterButton } from '@/kit/layout/FooterButton';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';

/** Ends the way of a card into the other wallet, or tells how it pays there. */
export function ApplePayResultPage({ navigation, route }: RouteScreenProps<'ApplePayResultPage'>) {
  const { t } = useLocalization();
  const outcome = route.params?.status === 'success' ? 'success' : 'used';
  return (
    <Container
      scroll
      contentContainerStyle={styles.page}
      footer={
        <FooterButton onPress={() => navigation.goBack()}>
          {t(`apple_pay_result_button_${outcome}`)}
        </FooterButton>
      }
    >
      <Text variant="heading-sm" textAlign="center">
        {t(`apple_pay_result_title_${outcome}`)}
      </Text>
      <CardIcon width={120} height={120} />
      <Text textAlign="center">{t('apple_pay_result_content1')}</Text>
      <Text textAlign="center">{t('apple_pay_result_content2')}</Text>
      <Image source={{ uri: '/payment-marks.png' }} resizeMode="contain" style={styles.marks} />
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 24, paddingVertical: 32 },
  marks: { width: 160, height: 48 },
});
