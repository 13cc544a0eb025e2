/*
 * Draws the entry page that both PIN steps share and hands the digits on only when there are
 * exactly as many as length asks for. They are kept in local state; comparing or sending them is
 * left to the caller.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { FormPage } from '@/forms/form/FormPage';
import { useLocalization, useSubmit } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { Box, MainButton, PinInput, Text, useToast, VStack } from '@/kit';

type PinPageProps = {
  heading: MessageKey;
  /** The number of digits. */
  length: number;
  buttonText: MessageKey;
  /**
   * For a caller that sends the PIN: it locks the digits and shows the button as loading.
   */
  isBusy?: boolean;
  onEnter: (pin: string) => void;
};

/** Takes all digits of a card's PIN. */
export function PinPage({ heading, length, buttonText, isBusy, onEnter }: PinPageProps) {
  const { t } = useLocalization();
  const toast = useToast();
  const [pin, setPin] = useState('');

  const { submit: enter } = useSubmit(async () => {
    // With a length of 6, five digits bring the toast and don't reach onEnter. The callback isn't
    // awaited, so a caller with a request has to report it through isBusy.
    if (pin.length === length) onEnter(pin);
    else toast.show({ title: `${t('card_pin_length')} ${length}` });
  });

  return (
    <FormPage paddingTop={32}>
      <VStack style={styles.texts}>
        <Text variant="heading-sm" textAlign="center">
          {t(heading)}
        </Text>
        <Text color="text-sec" textAlign="center">
          {t('card_newPinTip')}
        </Text>
      </VStack>
      <Box card style={styles.entry}>
        <PinInput
          value={pin}
          length={length}
          mask
          autoFocus
          disabled={isBusy}
          onChangeText={setPin}
          textInputProps={{
            accessibilityLabel: t(heading),
            autoComplete: 'off',
            importantForAutofill: 'no',
            secureTextEntry: true,
            textContentType: 'none',
          }}
        />
      </Box>
      <MainButton loading={isBusy} onPress={enter}>
        {t(buttonText)}
      </MainButton>
    </FormPage>
  );
}

const styles = StyleSheet.create({ texts: { gap: 8 }, entry: { paddingVertical: 24 } });
