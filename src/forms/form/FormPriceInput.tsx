/*
 * Lets the user enter an amount of money with a keypad sheet or by a quick amount, and hands it
 * over as a number. The text is the source of truth: keys, defaults, quick amounts and the clear
 * button pass through onChangeTextFun, which also refreshes the error, the US dollar estimate and
 * the caller's onChange. Opening the keypad turns the text into an editable form, and closing it
 * formats a valid one as money. Confirming from the keypad requires a valid amount, while a quick
 * amount is confirmed whatever the check says. Handlers read the text through getText, since
 * several taps may come before a render.
 */
import { type Ref, useRef, useState } from 'react';
import { type GestureResponderEvent, Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { CloseLineIcon } from '@/design/icons/genericIcons';
import { radius } from '@/design/spacing';
import { resolveTextStyle } from '@/design/typography';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { usePresentState } from '@/hooks';
import { useLocalization } from '@/i18n/useLocalization';
import { findCurrency } from '@/kit/display/currencyObj';
import { Input } from '@/kit/inputs/Input';
import { LiveRegion } from '@/kit/text/LiveRegion';
import { Text } from '@/kit/text/Text';
import { AmountKeypadSheet } from './AmountKeypadSheet';
import {
  deleteKey,
  editableAmount,
  formatAmount,
  isZeroAmount,
  readAmount,
  typeKey,
} from './amountText';
import { useAmountKeypad } from './useAmountKeypad';
import { useDefaultValue } from './useFormField';
import { useUsdEstimate } from './useUsdEstimate';

export type FormPriceInputProps = {
  /** The line of the amount, for the page that keeps it above the keypad. */
  ref?: Ref<View>;
  /** Takes the amount in major units. */
  onConfirm: (amount: number) => void;
  /** Hears every change of the amount, confirmed or not. */
  onChange?: (amount: number) => void;
  /** Says what is wrong with an amount text; '' when nothing is. */
  checkInput: (text: string) => string;
  /** Its alphabetic code. */
  currency?: string;
  /** Shows the currency's code in place of its symbol. */
  isUpi?: boolean;
  /**
   * Keeps the symbol even when isUpi is set.
   */
  showcurrencySymbol?: boolean;
  /**
   * Null, an empty text or a zero amount leaves the field empty, so that the placeholder shows.
   */
  defaultValue?: number | string | null;
  placeholder?: string;
  /** Opens the keypad at once. */
  autoFocus?: boolean;
  /**
   * Fixes the amount: the button over it does not react, and the clear button and underline are
   * left out.
   */
  disabled?: boolean;
  /** Of the typed text, the point included. */
  maxLength?: number;
  /** The keypad has keys for "numeric" only. */
  keyboardType?: string;
  /**
   * Offered when open is truthy, and then the first three at most.
   */
  recommendPrice?: { open?: unknown; data?: readonly string[] };
  /** Estimates the amount in US dollars. */
  money2usa?: boolean;
};

const DEFAULT_MAX_LENGTH = 10;
const QUICK_AMOUNTS = 3;

/** An amount of money, typed on the application's own keypad. */
export function FormPriceInput({
  ref,
  onConfirm,
  onChange,
  checkInput,
  currency,
  isUpi = false,
  showcurrencySymbol = false,
  defaultValue,
  placeholder,
  autoFocus = true,
  disabled = false,
  maxLength,
  keyboardType = 'numeric',
  recommendPrice,
  money2usa = false,
}: FormPriceInputProps) {
  const { t } = useLocalization();
  // text is what was last drawn and serves the rendering; getText gives the present text and
  // serves the handlers. Typing from text instead would lose a digit when two keys are tapped
  // before a render.
  const [text, setText, getText] = usePresentState('');
  const [errorText, setErrorText] = useState('');
  const [isClearable, setClearable] = useState(false);
  const { estimate, follow: followInUsd } = useUsdEstimate();
  const symbol = useCurrencySymbol({ currency, isUpi, showcurrencySymbol });
  // Undefined without a currency or for one that is not found; the amount helpers are then called
  // without a number of places.
  const decimalPlaces = currency ? findCurrency(currency)?.decimalPlaces : undefined;

  // Changes to the text have to go through here, or the error, the estimate and the caller's
  // amount would fall out of step with what is shown.
  const onChangeTextFun = (next: string) => {
    setText(next);
    setErrorText(checkInput(next));
    // Typing the first character shows the clear button and emptying the text hides it; a text of
    // two or more characters leaves the button as it was.
    if (next.length <= 1) setClearable(next !== '');
    if (money2usa) followInUsd(next);
    onChange?.(readAmount(next, decimalPlaces));
  };

  // Formats the present text if it is neither empty nor refused, as from 123.4 to 123.40, and
  // tells whether it was valid. An invalid text stays as typed so that the user can correct it.
  // Formatting counts as a change, so onChange hears the amount again.
  const formatValidText = () => {
    const isValid = getText() !== '' && !checkInput(getText());
    if (isValid) onChangeTextFun(formatAmount(getText(), decimalPlaces));
    return isValid;
  };

  // The default is shown as money from the start: 88.5 becomes 88.50 where the currency has two
  // decimal places.
  useDefaultValue(defaultValue, (given) => {
    const amount = String(given ?? '');
    onChangeTextFun(readAmount(amount) === 0 ? '' : formatAmount(amount, decimalPlaces));
  });

  const keypad = useAmountKeypad({
    autoFocus,
    disabled,
    onOpened: () => onChangeTextFun(editableAmount(getText())),
    onClosed: formatValidText,
  });

  // A key that leaves the text as it is, such as delete on an empty field, must not call onChange
  // or ask for an estimate again.
  const press = (next: string) => {
    if (next !== getText()) onChangeTextFun(next);
  };

  // The keypad closes whether or not the amount is accepted. Only a valid text goes on to
  // onConfirm, and it is read again after formatting, so the number matches what is shown.
  const confirm = () => {
    keypad.close();
    if (formatValidText()) onConfirm(readAmount(getText(), decimalPlaces));
  };

  const confirmQuickAmount = (amount: string) => {
    onChangeTextFun(formatAmount(amount, decimalPlaces));
    // onChangeTextFun has just checked the formatted text; this second check judges the amount as
    // it was offered, and its message is the one that stays. It does not hold back the
    // confirmation below.
    setErrorText(checkInput(amount));
    onConfirm(readAmount(amount, decimalPlaces));
  };

  // Empty while nothing is typed, so the button's label falls back to the placeholder and the
  // announcement leaves the amount out.
  const amount = text && `${symbol} ${text}`;
  const shownPlaceholder = placeholder ?? t('pay_input_amount');
  const offered = recommendPrice?.open ? (recommendPrice.data ?? []) : [];
  const quickAmounts = offered.slice(0, QUICK_AMOUNTS);
  const chips = useRef<View>(null);

  /** The keypad's window covers the quick amounts as well: a tap on them is still theirs. */
  const takeTapAboveKeypad = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    // Without quick amounts there is no row to measure, so a tap above the keypad simply closes
    // it.
    if (!chips.current) return keypad.close();
    chips.current.measureInWindow((x, y, width, height) => {
      // Divides the row evenly among the amounts, so a tap in a gap goes to a neighbour. With
      // three amounts over 300 from x 20, a tap at 130 gives 110 / 300 * 3 = 1.1 and picks the
      // second. A tap at 10 gives -1, which finds no amount and closes the keypad.
      const place = Math.floor(((pageX - x) / width) * quickAmounts.length);
      const amount = pageY >= y && pageY < y + height ? quickAmounts[place] : undefined;
      if (amount === undefined) keypad.close();
      else confirmQuickAmount(amount);
    });
  };

  // The input is just the picture of the amount: it is disabled and hidden from screen readers,
  // and the button stretched over it opens the keypad and speaks the amount. The keypad's keys
  // start from getText, so quick taps build on each other. A maxLength of 0 counts as not given,
  // because || falls back to the default of 10.
  return (
    <View style={styles.field}>
      <View ref={ref} collapsable={false} style={styles.row}>
        <Text variant="heading-lg">{symbol}</Text>
        <View style={styles.amount}>
          <View aria-hidden importantForAccessibility="no-hide-descendants">
            <Input
              disabled
              value={text}
              placeholder={shownPlaceholder}
              placeholderTextColor={colors.text.ter}
              containerStyle={styles.input}
              style={text === '' ? styles.placeholder : styles.amountText}
            />
          </View>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={amount || shownPlaceholder}
            aria-expanded={keypad.isOpen}
            disabled={disabled}
            onPress={keypad.open}
            style={StyleSheet.absoluteFill}
          />
        </View>
        {isClearable && !disabled ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={t('common_clear_text')}
            onPress={() => onChangeTextFun('')}
            style={styles.clear}
          >
            <CloseLineIcon width={16} color="icon-secondary" />
          </Pressable>
        ) : null}
      </View>
      {disabled ? null : <View style={[styles.underline, errorText !== '' && styles.refused]} />}
      <LiveRegion>
        {errorText ? (
          <View style={styles.error}>
            <Text color="text-error">{errorText}</Text>
          </View>
        ) : null}
        {money2usa && estimate !== null ? (
          <Text style={styles.estimate}>
            {t('fomopay_usd_tip1')}
            {estimate}
            {t('fomopay_usd_tip2')}
          </Text>
        ) : null}
      </LiveRegion>
      {quickAmounts.length > 0 ? (
        <QuickAmounts
          chipsRef={chips}
          symbol={symbol}
          amounts={quickAmounts}
          onPick={confirmQuickAmount}
        />
      ) : null}
      <AmountKeypadSheet
        isOpen={keypad.isOpen}
        onPressAbove={takeTapAboveKeypad}
        onHeight={keypad.reportHeight}
        announcement={[amount, errorText].filter(Boolean).join(', ')}
        hasKeys={keyboardType === 'numeric'}
        onKey={(key) => press(typeKey(getText(), key, maxLength || DEFAULT_MAX_LENGTH))}
        onDelete={() => press(deleteKey(getText()))}
        canConfirm={!isZeroAmount(text)}
        onConfirm={confirm}
      />
    </View>
  );
}

type SymbolOptions = Pick<FormPriceInputProps, 'currency' | 'isUpi' | 'showcurrencySymbol'>;

function useCurrencySymbol({ currency, isUpi, showcurrencySymbol }: SymbolOptions) {
  const defaultCurrency = useAppSelector((state) => state.global.defaultCurrency);
  // A missing or unknown currency falls back to the default one from the store.
  const info = findCurrency(currency ?? '') ?? findCurrency(defaultCurrency);
  // The code is shown for isUpi unless showcurrencySymbol asks for the symbol; when no currency is
  // found the result is an empty text.
  return (isUpi && !showcurrencySymbol ? info?.currencyCodeUpi : info?.currencySymbol) ?? '';
}

type QuickAmountsProps = {
  chipsRef: Ref<View>;
  symbol: string;
  amounts: readonly string[];
  onPick: (amount: string) => void;
};

/**
 * The ref sits on the row of chips and not on the title above it, because the field measures that
 * row to match taps to amounts. Amounts serve as keys, so they must differ from each other.
 */
function QuickAmounts({ chipsRef, symbol, amounts, onPick }: QuickAmountsProps) {
  const { t } = useLocalization();
  return (
    <View style={styles.quick}>
      <Text color="text-sec">{t('fomopay_input_item')}</Text>
      <View ref={chipsRef} style={styles.chips}>
        {amounts.map((amount) => (
          <Pressable
            key={amount}
            accessibilityRole="button"
            hitSlop={{ top: 2, bottom: 2 }}
            onPress={() => onPick(amount)}
            style={styles.chip}
          >
            <Text variant="body-md">{`${symbol} ${amount}`}</Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

/**
 * The chips share their row equally through flex: 1, which the field relies on when it works out
 * the tapped amount from the position alone. Chips of unequal width would make a tap pick the
 * wrong one.
 */
const styles = StyleSheet.create({
  field: { width: '100%' },
  row: { flexDirection: 'row', alignItems: 'center' },
  // The button that clears it stays within the narrowest page.
  amount: { flexGrow: 1, flexShrink: 1, flexBasis: 230, minWidth: 0 },
  input: { height: 48, borderWidth: 0, backgroundColor: 'transparent' },
  amountText: {
    fontSize: 24,
    fontWeight: '700',
    lineHeight: 32,
    color: colors.text.default,
  },
  placeholder: { ...resolveTextStyle('body-md'), fontWeight: '400' },
  clear: { alignItems: 'center', justifyContent: 'center', width: 30, height: 30 },
  underline: {
    height: 3,
    borderRadius: radius.full,
    backgroundColor: colors.background.default,
  },
  refused: { backgroundColor: colors.status.error },
  error: { justifyContent: 'center', minHeight: 48 },
  estimate: { marginTop: 8 },
  quick: { gap: 8, marginTop: 16 },
  chips: { flexDirection: 'row', gap: 8 },
  chip: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: 40,
    borderRadius: radius.xs,
    backgroundColor: colors.background.form,
  },
});
