/*
 * Asks whether the customer still knows the payment password, then goes on to the ways of
 * resetting it or to the pad for a change. Both answers replace this screen, so Back from the next
 * one does not return to the question. Neither passes a source, and a journey without one ends at
 * the payment settings.
 */
import { StyleSheet } from 'react-native';
import { useUserInfo } from '@/engine/user/useUserInfo';
import { useLocalization } from '@/hooks';
import { Button, Container, HStack, Text } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { maskPhoneNumber } from '../maskPhoneNumber';

/** Tells those who know their payment password from those who need another way to change it. */
export function PwdChange({ navigation }: RouteScreenProps<'PwdChange'>) {
  const { t } = useLocalization();
  // The user may be missing; maskPhoneNumber then gets undefined instead of a number.
  const user = useUserInfo();

  return (
    <Container scroll contentContainerStyle={styles.page}>
      <Text textAlign="center" style={styles.question}>
        {t('pwd_change_tip', { phone: maskPhoneNumber(user?.phoneNumberDecode) })}
      </Text>
      <HStack style={styles.answers}>
        <Button
          variant="secondary"
          size="lg"
          style={styles.answer}
          onPress={() => navigation.replace('PwdForget')}
        >
          {t('pwd_change_btn')}
        </Button>
        <Button
          variant="primary"
          size="lg"
          style={styles.answer}
          onPress={() => navigation.replace('PwdVerify', { type: 'pwdModify' })}
        >
          {t('pwd_change_btn1')}
        </Button>
      </HStack>
    </Container>
  );
}

/**
 * flex: 1 on both answers gives them equal shares of the row, however long their texts are.
 */
const styles = StyleSheet.create({
  page: { gap: 32, paddingTop: 48 },
  question: { fontSize: 18, lineHeight: 26 },
  answers: { gap: 16 },
  answer: { flex: 1 },
});
