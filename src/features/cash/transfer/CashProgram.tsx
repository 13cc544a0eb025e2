/*
 * Collects a transfer in one form and, once nothing is missing, has it checked and priced. Payer
 * and payee come from the store, where their fields and other screens select them; amount,
 * purpose, comment and the two consents are state of this screen. Pressing Next runs createOrder,
 * which names the first gap it finds or hands everything to useTransferCheck. While that is busy,
 * the inputs ignore typing, so the form keeps showing what is being checked.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { transferLimit } from '@/engine/configuration/transferLimit';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import type { DictEntry } from '@/engine/dictionary/dictionaryEntries';
import { isIssued } from '@/engine/store/records/cardRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { toThousandFilter } from '@/engine/utilities/amounts';
import { AgreementCheckbox } from '@/forms/agreements/AgreementCheckbox';
import { FormPage } from '@/forms/form/FormPage';
import { useLocalization, useRefreshData, useSubmit } from '@/hooks';
import {
  Divider,
  ErrorText,
  FormCard,
  FormCardBody,
  FormCardHeader,
  Input,
  MainButton,
  Text,
  useToast,
  VStack,
} from '@/kit';
import type { ShakeHandle } from '@/kit/display/ShakeAnimation';
import { TRANSFER_CURRENCY } from '../api';
import { PayeeField } from './PayeeField';
import { PayerField } from './PayerField';
import { PurposeField } from './PurposeField';
import { isAmount, isOutOfRange, isTooLow, limitDecimals, PLAIN_TEXT } from './transferRules';
import { useKeptSelection } from './useKeptSelection';
import { useTransferCheck } from './useTransferCheck';

/**
 * Fixed here, while the heading takes its currency from TRANSFER_CURRENCY: the two have to be
 * changed together.
 */
const SYMBOL = 'S$';

/** Says what is sent to a payee, from which card and what for. Nothing is ordered yet. */
export function CashProgram() {
  const { t } = useLocalization();
  const { selCardDetail: payerCard, selPayeeDetail: payee, setPayeeDetail } = useRefreshData();
  const dispatch = useAppDispatch();
  // A screen opened on top, for instance by a push, can select another card in the same place in
  // the store. The hook gets the present card, what identifies it and a way to put it back; the
  // payee below is kept likewise.
  useKeptSelection(
    payerCard,
    (card) => card?.customerCardInfoId,
    (card) => dispatch(creditCardSlice.actions.setCreditCardDetail(card)),
  );
  useKeptSelection(payee, (one) => one?.id, setPayeeDetail);
  const toast = useToast();
  const limits = useAppConfig(transferLimit);
  const [amount, setAmount] = useState('');
  // Kept apart from the amount, so that an untouched empty field shows no error until Next is
  // pressed.
  const [hasAmountError, setAmountError] = useState(false);
  const [transferPurpose, setPurpose] = useState<DictEntry>();
  const [isPurposeMissing, setPurposeMissing] = useState(false);
  const [remark, setRemark] = useState('');
  const feeConsent = useConsent();
  const coolingOffConsent = useConsent();
  const { isBusy, submit: check } = useTransferCheck();

  // The checks are one chain: a failing one ends it, so the customer reads of one gap at a time.
  // The chain also proves to the compiler that card, payee and purpose are there when `check` gets
  // them.
  const { submit: createOrder } = useSubmit(async () => {
    // The trimmed text is both tested and sent, so a comment of nothing but spaces counts as
    // empty.
    const customerRemark = remark.trim();
    // From below, as each box takes the focus: the first one keeps it.
    const missing = [coolingOffConsent, feeConsent].filter(({ isGiven }) => !isGiven);
    for (const { shaking } of missing) shaking.current?.shake();

    // Comes after the loop, so that both boxes shake if both are missing.
    if (missing.length > 0) return;
    // A card still being made can be selected but can't pay, so it is treated like no card at all.
    if (!payerCard || !isIssued(payerCard)) toast.show({ title: t('remitto_cash_payment_rule') });
    else if (!payee) toast.show({ title: t('remitto_cash_sel_account') });
    else if (!PLAIN_TEXT.test(customerRemark)) {
      toast.show({ title: t('remitto_cash_comments_rule') });
    } else if (!transferPurpose) setPurposeMissing(true);
    else if (isTooLow(amount, limits)) setAmountError(true);
    else await check({ payerCard, payee, amount, transferPurpose, customerRemark });
  });

  // Serves as placeholder without the symbol, which the field shows itself, and as error with it:
  // limits of 30 and 200000 give "30 to 200,000" and "S$30 to S$200,000".
  const range = (symbol = '') =>
    t('remitto_transfer_num_tip', {
      min: symbol + toThousandFilter(limits.min),
      max: symbol + toThousandFilter(limits.singleMax),
    });

  // An empty field or a proper number is told the range, anything else that it isn't valid. The
  // text is worked out at each render but shown only with `hasAmountError`.
  const amountError = amount === '' || isAmount(amount) ? range(SYMBOL) : t('rule_invalid_input');

  return (
    <FormPage>
      <PayerField isBusy={isBusy} />
      <PayeeField isBusy={isBusy} />
      <FormCard>
        <FormCardHeader hideDivider>
          {`${t('remitto_cash_transfer')} (${TRANSFER_CURRENCY})`}
        </FormCardHeader>
        <FormCardBody style={styles.amount}>
          <Input
            currency={SYMBOL}
            value={amount}
            onChangeText={(typed) => {
              // The check already has its values; a key accepted now would show an amount other
              // than the one being priced.
              if (isBusy) return;
              // Cut before it is stored, so that 100.509 stands as 100.50 in the field too and not
              // only in the request.
              const text = limitDecimals(typed);
              setAmount(text);
              // Judged by `text`, as `amount` still holds the previous value until the next
              // render.
              setAmountError(isOutOfRange(text, limits));
            }}
            error={hasAmountError}
            placeholder={range()}
            accessibilityLabel={t('remitto_cash_transfer')}
            keyboardType="decimal-pad"
            maxLength={10}
          />
          <ErrorText style={styles.error}>{hasAmountError && amountError}</ErrorText>
          <Text variant="body-sm" color="text-sec">
            {t('remitto_cash_arrive')}
          </Text>
          <Divider />
          <PurposeField
            isBusy={isBusy}
            purpose={transferPurpose}
            isMissing={isPurposeMissing}
            onChoose={(chosen) => {
              setPurpose(chosen);
              // Whatever is chosen fills the gap, so the error goes without waiting for Next.
              setPurposeMissing(false);
            }}
          />
        </FormCardBody>
      </FormCard>
      <FormCard>
        <FormCardHeader hideDivider>{t('remitto_cash_comments')}</FormCardHeader>
        <FormCardBody>
          <Input
            value={remark}
            onChangeText={(typed) => {
              if (!isBusy) setRemark(typed);
            }}
            placeholder={t('remitto_cash_comments_rule')}
            accessibilityLabel={t('remitto_cash_comments')}
            multiline
            maxLength={64}
            containerStyle={styles.comment}
          />
        </FormCardBody>
      </FormCard>
      <VStack style={styles.consents}>
        <Text variant="subtitle-sm">{t('pay_policy_title')}</Text>
        <AgreementCheckbox
          type="custom"
          text={t('pay_policy_content1')}
          isBusy={isBusy}
          onChange={feeConsent.give}
          shakeAnimationRef={feeConsent.shaking}
        />
        <AgreementCheckbox
          type="custom"
          text={t('pay_policy_content2')}
          isBusy={isBusy}
          onChange={coolingOffConsent.give}
          shakeAnimationRef={coolingOffConsent.shaking}
        />
      </VStack>
      <MainButton loading={isBusy} onPress={createOrder}>
        {t('common_next')}
      </MainButton>
    </FormPage>
  );
}

/**
 * One consent with the handle that shakes its box. `give` receives the box's new state, so
 * clearing the box takes the consent back.
 */
function useConsent() {
  const [isGiven, give] = useState(false);
  const shaking = useRef<ShakeHandle>(null);
  return { isGiven, give, shaking };
}

const styles = StyleSheet.create({
  amount: { gap: 12 },
  error: { paddingTop: 0 },
  comment: { minHeight: 96 },
  consents: { gap: 12 },
});
