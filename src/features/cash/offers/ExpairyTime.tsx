/*
 * Shows the fields for month, year and security code and keeps what was typed together with the
 * fields that currently have a message. The rules come from `cardProof`; this component applies
 * them on typing, on leaving a field and when the parent calls `checkValueAll`. Focus moves on by
 * itself once a field is right. The parent reads the values through the ref, as there is no change
 * callback.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import { useLocalization } from '@/hooks';
import { ErrorText, HStack, Input, Text, VStack } from '@/kit';
import {
  type CardProof,
  type CardProofField,
  cardProofRules,
  FIRST_YEAR,
  isValidProof,
  nextField,
  raisedAfterLeaving,
  raisedAfterTyping,
  wrongFields,
} from './cardProof';

export type ExpairyTimeHandle = {
  /** Checks all three as at submit. `errMsg` is empty when they are right. */
  checkValueAll: () => CardProof & { errMsg: string };
};

type ExpairyTimeProps = {
  ref?: Ref<ExpairyTimeHandle>;
  /** What was entered is being used. */
  isBusy?: boolean;
};

/**
 * `raised` lists the fields whose messages are shown, which needn't be all that are wrong: an
 * empty field gets none until `checkValueAll` runs.
 */
type Entry = { proof: CardProof; raised: readonly CardProofField[] };

const emptyEntry: Entry = { proof: { mm: '', yy: '', cvv: '' }, raised: [] };

/** Takes a card's expiry date and security code, which prove that the card is at hand. */
export function ExpairyTime({ ref, isBusy = false }: ExpairyTimeProps) {
  const { t } = useLocalization();
  // Leaving a field tells of itself before what was typed last is drawn: changes build on each other.
  const [{ proof, raised }, change] = useState(emptyEntry);
  // An entry is null while its input isn't mounted, hence the optional call in `focus`.
  const inputs = useRef<Partial<Record<CardProofField, TextInput | null>>>({});

  // One line per field, in the order given. No fields give an empty text, which is what makes
  // `errMsg` empty.
  const messageOf = (fields: readonly CardProofField[]) =>
    fields
      .map((field) => t(cardProofRules[field].message, { thisyear: `${FIRST_YEAR}` }))
      .join('\n');

  // No field means that nothing is left to type, so the keyboard closes.
  const focus = (field: CardProofField | undefined) => {
    if (field) inputs.current[field]?.focus();
    else Keyboard.dismiss();
  };

  // Without a dependency list the handle is renewed after each render, so `checkValueAll` reads
  // the latest drawn `proof`.
  useImperativeHandle(ref, () => ({
    checkValueAll: () => {
      const wrong = wrongFields(proof);
      // Replaces the earlier messages altogether: fields that are right lose theirs, and empty
      // ones gain one.
      change((entry) => ({ ...entry, raised: wrong }));
      focus(wrong[0]);
      return { ...proof, errMsg: messageOf(wrong) };
    },
  }));

  // Typing "1" as the month changes no message. "13" is complete but out of range, so it raises
  // one and focus stays; "12" clears it and moves on to the year.
  const type = (field: CardProofField, text: string) => {
    // The inputs are controlled, so text that is ignored here doesn't stay in the field.
    if (isBusy) return;
    change((entry) => ({
      proof: { ...entry.proof, [field]: text },
      raised: raisedAfterTyping(entry.raised, field, text),
    }));
    // The field must be taken out of `raised` first, or `nextField` could return the very field
    // that was just put right.
    if (isValidProof(field, text)) focus(nextField(raisedAfterTyping(raised, field, text), field));
  };

  const inputProps = (field: CardProofField) => ({
    ref: (input: TextInput | null) => {
      inputs.current[field] = input;
    },
    value: proof[field],
    onChangeText: (text: string) => type(field, text),
    onBlur: () =>
      change((entry) => ({
        ...entry,
        raised: raisedAfterLeaving(entry.raised, field, entry.proof[field]),
      })),
    autoComplete: 'off' as const,
    keyboardType: 'number-pad' as const,
    maxLength: cardProofRules[field].length,
  });

  return (
    <VStack style={styles.group}>
      <HStack style={styles.halves}>
        <VStack style={styles.half}>
          <Text variant="subtitle-sm">{t('common_expiryDateOp')}</Text>
          <HStack style={styles.date}>
            <View style={styles.field}>
              <Input {...inputProps('mm')} accessibilityLabel="MM" />
            </View>
            <Text variant="body-lg">/</Text>
            <View style={styles.field}>
              <Input {...inputProps('yy')} accessibilityLabel="YY" />
            </View>
          </HStack>
        </VStack>
        <VStack style={styles.half}>
          <Text variant="subtitle-sm">{t('card_cvv')}</Text>
          <Input {...inputProps('cvv')} accessibilityLabel={t('card_cvv')} />
        </VStack>
      </HStack>
      <ErrorText>{raised.length > 0 && messageOf(raised)}</ErrorText>
    </VStack>
  );
}

const styles = StyleSheet.create({
  group: { gap: 8 },
  halves: { gap: 16 },
  half: { flex: 1, gap: 8 },
  date: { alignItems: 'center', gap: 8 },
  field: { flex: 1 },
});
