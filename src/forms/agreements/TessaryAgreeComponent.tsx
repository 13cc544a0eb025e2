import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { appStore } from '@/engine/store/appStore';
import { AGREEMENT } from '@/engine/store/records/accountRecords';
import type { Currency } from '@/engine/store/records/currency';
import { useLocalization, useRefreshOperations, useRequestToast, useSubmit } from '@/hooks';
import { Container, Image, MainButton, Text } from '@/kit';
import type { ShakeHandle } from '@/kit/display/ShakeAnimation';
import { saveAgreements } from '@/services/shared-data/customerAccount';
import { AgreementCheckbox } from './AgreementCheckbox';

type TessaryAgreeComponentProps = {
  /** The customer accepted the terms before, and they have changed since. */
  noAgain?: boolean;
  /** Of the account that the terms are for; the present one unless told. */
  currency?: Currency;
  /**
   * The server has recorded the consent for this currency, and the page is in front: who has left isn't
   * led on.
   */
  onConfirm?: (currency: Currency) => void;
};

/** Takes the customer's consent to the terms of the Tessary account, which opens it. */
export function TessaryAgreeComponent({
  noAgain = false,
  currency: givenCurrency,
  onConfirm,
}: TessaryAgreeComponentProps) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { refreshData, refreshVACard, refreshVALimit } = useRefreshOperations();
  const [currency] = useState(() => givenCurrency ?? appStore.getState().global.defaultCurrency);
  const [isAgreed, setAgreed] = useState(false);
  const [isRecorded, setRecorded] = useState(false);
  const isFocused = useIsFocused();
  const box = useRef<ShakeHandle>(null);

  const { isBusy, submit } = useSubmit(async () => {
    await saveAgreements(post, [AGREEMENT.account], currency);
    // The consent is given, whatever becomes of these; but who goes on needs to know the account.
    await Promise.allSettled([refreshVACard(), refreshVALimit(), refreshData('userAgreement')]);
    setRecorded(true);
  });

  const goOn = useEffectEvent(() => onConfirm?.(currency));
  useEffect(() => {
    if (isRecorded && isFocused) goOn();
  }, [isRecorded, isFocused]);

  return (
    <Container scroll="keyboard" contentContainerStyle={styles.page}>
      <Image source={{ uri: '/va/vault_agree.png' }} alt="" style={styles.picture} />
      <Text variant="body-md" textAlign="center">
        {t(noAgain ? 'tessary_first' : 'tessary_tips', { name: t('tessary_title') })}
      </Text>
      <AgreementCheckbox
        type="vault"
        isBusy={isBusy}
        shakeAnimationRef={box}
        onChange={setAgreed}
      />
      <MainButton
        loading={isBusy || isRecorded}
        onPress={() => (isAgreed ? submit() : box.current?.shake())}
      >
        {t('common_confirm')}
      </MainButton>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 24, paddingVertical: 24 },
  picture: { width: 282, height: 251 },
});
