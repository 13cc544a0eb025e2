import { type Ref, useImperativeHandle } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { routeGetState, routeNavigate } from '@/engine/navigation/navigationRef';
import { usePresentState } from '@/hooks';
import { useLocalization } from '@/i18n/useLocalization';
import { PaymentLoading } from '@/kit/display/PaymentLoading';
import { KeyboardMainNumber } from '@/kit/inputs/KeyboardMainNumber';
import { PinInput } from '@/kit/inputs/PinInput';
import { kPagepad } from '@/kit/layout/layoutConstants';
import { Text } from '@/kit/text/Text';
import { SecurityKeypad } from './SecurityKeypad';

export type FormPinFieldHandle = {
  /** Takes back the last digit. */
  deleteValueFun: () => void;
  /** Takes back all digits, so that a refused password can be typed anew. */
  removeValueFun: () => void;
};

export type FormPinFieldProps = {
  ref?: Ref<FormPinFieldHandle>;
  /** Called with the six digits once the last is typed. */
  onChange: (pin: string) => void;
  /** Shows that the payment is under way in place of the entry. */
  loading?: boolean;
  passwordInconsistencyFlag?: boolean;
  /** Wrong attempts so far. */
  errNumber?: number;
  hideForget?: boolean;
  onBeforeForgot?: () => void;
  /** Called with every digit that counts. */
  currentSetValFun?: (key: string) => void;
};

const PIN_LENGTH = 6;
const MAX_ATTEMPTS = 3;

/** The payment password, typed on the application's own keypad: no other keyboard ever sees it. */
export function FormPinField({
  ref,
  onChange,
  loading = false,
  passwordInconsistencyFlag = false,
  errNumber = 0,
  hideForget = false,
  onBeforeForgot,
  currentSetValFun,
}: FormPinFieldProps) {
  const { t } = useLocalization();
  const [pin, setPin, getPin] = usePresentState('');

  const deleteLast = () => setPin(getPin().slice(0, -1));
  useImperativeHandle(ref, () => ({
    deleteValueFun: deleteLast,
    removeValueFun: () => setPin(''),
  }));

  const type = (digit: string) => {
    if (getPin().length >= PIN_LENGTH) return;

    const digits = getPin() + digit;
    setPin(digits);
    currentSetValFun?.(digit);
    // The last cell is drawn filled before the caller sets to work.
    if (digits.length === PIN_LENGTH) setTimeout(() => onChange(digits));
  };

  const openPasswordReset = () => {
    onBeforeForgot?.();
    const state = routeGetState();
    routeNavigate('PwdForget', { source: state?.routes[state.index] });
  };

  if (loading) {
    return (
      <View style={[styles.column, styles.loading]}>
        <PaymentLoading type="gray" />
      </View>
    );
  }
  return (
    <View style={styles.column}>
      <View style={styles.entry}>
        <PinInput
          value={pin}
          mask
          error={passwordInconsistencyFlag}
          errorText={
            errNumber === 0
              ? undefined
              : t('pwd_change_input_tip1', { num: MAX_ATTEMPTS - errNumber })
          }
        />
        {hideForget ? (
          <View style={styles.forgot} />
        ) : (
          <Pressable accessibilityRole="link" onPress={openPasswordReset} style={styles.forgot}>
            <Text variant="body-md" color="text-link">
              {t('pwd_forgot_pwd')}
            </Text>
          </Pressable>
        )}
      </View>
      <SecurityKeypad>
        <KeyboardMainNumber setValue={type} deleteValue={deleteLast} hideHot />
      </SecurityKeypad>
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    flexGrow: 1,
    justifyContent: 'space-between',
    backgroundColor: colors.background.white,
  },
  loading: { alignItems: 'center', justifyContent: 'center' },
  entry: { paddingHorizontal: kPagepad },
  forgot: { alignItems: 'center', justifyContent: 'center', height: 44 },
});
