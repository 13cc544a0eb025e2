/*
 * Narrows the shared agreement checkbox and fixes its type to the repayment terms.
 */
import { StyleSheet, View } from 'react-native';
import {
  AgreementCheckbox,
  type AgreementCheckboxProps,
} from '@/forms/agreements/AgreementCheckbox';

/**
 * The type is left out, so a caller passes only the change handler and the ref that shakes the
 * box.
 */
type RepaymentAgreementCheckboxProps = Pick<
  AgreementCheckboxProps,
  'onChange' | 'shakeAnimationRef'
>;

/** Asks for consent to the terms of the gateways. */
export function RepaymentAgreementCheckbox(props: RepaymentAgreementCheckboxProps) {
  return (
    <View style={styles.narrow}>
      <AgreementCheckbox type="repayment" {...props} />
    </View>
  );
}

const styles = StyleSheet.create({ narrow: { maxWidth: '90%' } });
