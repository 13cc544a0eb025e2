/*
 * Draws the amounts that can be repaid on a card as a radio group, with a text field below it
 * while 'enterPay' is the chosen type. It keeps no state of its own: the options, the choice, the
 * typed text and its fault come in through `repayment`, and choices, keystrokes, focus and blur go
 * back through the callbacks of the same object.
 */
import { useRef } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { EditIcon } from '@/design/icons/applicationIcons';
import { resolveTextStyle } from '@/design/typography';
import { type CreditCardRecord, currencyOf } from '@/engine/store/records/cardRecords';
import { useLocalization } from '@/hooks';
import { ErrorText, HStack, IconButton, Input, Radio, RadioGroup, Text, VStack } from '@/kit';
import { getCurrencySymbol } from '@/kit/display/currencyObj';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { focusView } from '@/platform/focusView';
import type { AmountOption } from '../../repaymentRules';
import type { useRepaymentAmount } from './useRepaymentAmount';

type AmountChoiceProps = {
  card: CreditCardRecord;
  /**
   * The parent decides by this very object whether "Pay" is enabled, so what is drawn here and
   * what is paid come from one state.
   */
  repayment: ReturnType<typeof useRepaymentAmount>;
};

/** What is due on the card, each to be repaid as it is, and a field for any other amount. */
export function AmountChoice({ card, repayment }: AmountChoiceProps) {
  return (
    <VStack style={styles.block}>
      <RadioGroup value={repayment.type} onChange={repayment.choose} style={styles.options}>
        {repayment.options.map((option) => (
          <OptionRow key={option.type} card={card} option={option} />
        ))}
      </RadioGroup>
      {repayment.type === 'enterPay' && <AmountField card={card} repayment={repayment} />}
    </VStack>
  );
}

type OptionRowProps = { card: CreditCardRecord; option: AmountOption };

function OptionRow({ card, option: { type, label, amount } }: OptionRowProps) {
  const { t } = useLocalization();
  const currency = currencyOf(card);
  // Returning before `amount` is looked at keeps this option selectable whatever the amount holds.
  if (type === 'enterPay') return <Radio value={type}>{t(label, { currency })}</Radio>;

  // Zero counts like a missing amount: with 0 or undefined the radio cannot be chosen and the
  // figure turns grey, with 300 both are active.
  const isDisabled = !amount;
  return (
    <HStack style={styles.option}>
      <Radio value={type} isDisabled={isDisabled} style={styles.label}>
        {t(label)}
      </Radio>
      <VStack style={styles.amount}>
        <KnownAmount
          value={amount}
          currency={currency}
          variant="subtitle-md"
          color={isDisabled ? 'text-disabled' : 'text-default'}
        />
        {type === 'outsPay' && (
          <Text variant="caption-md-400" color="text-ter">
            {t('repayment_billed_unbilled')}
          </Text>
        )}
      </VStack>
    </HStack>
  );
}

function AmountField({ card, repayment }: AmountChoiceProps) {
  const { t } = useLocalization();
  // Lets the edit button bring the focus to the input. It is null until the input is mounted,
  // hence the check in `onPress`.
  const field = useRef<TextInput>(null);
  const symbol = getCurrencySymbol(currencyOf(card));
  // `fault` is a translation key, not finished text, and undefined means that nothing is wrong.
  // The limit of 10 characters below counts separators too: "1,234.50" takes up 8 of them.
  const { text, fault } = repayment;
  return (
    <VStack style={styles.field}>
      <Input
        ref={field}
        value={text}
        onChangeText={repayment.edit}
        onFocus={repayment.beginEditing}
        onBlur={repayment.endEditing}
        keyboardType="decimal-pad"
        maxLength={10}
        clearable
        currency={symbol}
        error={fault !== undefined}
        placeholder={t('repayment_enter_other_amount')}
        accessibilityLabel={t('repayment_enter_other_amount')}
        style={text !== '' && styles.entered}
        right={
          <IconButton
            accessibilityLabel={t('common_edit')}
            icon={<EditIcon width={20} color="icon-secondary" />}
            onPress={() => field.current && focusView(field.current)}
          />
        }
      />
      <ErrorText>{fault && t(fault, { currency: symbol })}</ErrorText>
    </VStack>
  );
}

const styles = StyleSheet.create({
  block: { gap: 16 },
  options: { gap: 20 },
  option: { alignItems: 'flex-start', gap: 12 },
  label: { flex: 1 },
  amount: { alignItems: 'flex-end' },
  field: { gap: 4 },
  entered: resolveTextStyle('heading-sm'),
});
