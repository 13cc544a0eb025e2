/*
 * Asks the customer to lead the tokens to their default currency and passes the confirmation to
 * `onConfirm`, showing the button as busy meanwhile. It does no switching itself.
 */
import { StyleSheet } from 'react-native';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization, useSubmit } from '@/hooks';
import { Button, Text, VStack } from '@/kit';
import { useCurrencyName } from '../offers/useCurrencyName';

/** Lies over a code whose tokens would go to another account than the one that the customer is in. */
export function SwitchVeil({ onConfirm }: { onConfirm: () => Promise<void> }) {
  const { t } = useLocalization();
  const { isBusy, submit } = useSubmit(onConfirm);
  // `TopUp` switches to this same value, so the currency named here is the one that the tokens
  // will go to.
  const currency = useAppSelector(({ global }) => global.defaultCurrency);
  const label = useCurrencyName(currency);
  const name = (
    <Text key="currency" color="text-link">
      {label}
    </Text>
  );

  return (
    <VStack style={styles.veil}>
      <Text textAlign="center">{t('stavel_switch_tip', { currency: name })}</Text>
      <Text textAlign="center">{t('stavel_switch_tip2', { currency: name })}</Text>
      <Button variant="primary" size="lg" loading={isBusy} onPress={submit}>
        {t('common_confirm')}
      </Button>
    </VStack>
  );
}

/**
 * Fills the view around it, so the parent must hold just the content to be covered.
 */
const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, gap: 16, paddingTop: 64, paddingHorizontal: 16 },
});
