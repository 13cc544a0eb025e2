import type { MessageKey } from '@/i18n/locales';

/** What is printed on a card besides its number, as it is typed. */
export type CardProof = { mm: string; yy: string; cvv: string };

export type CardProofField = keyof CardProof;

/** In the order in which they are typed, and in which their messages are listed. */
const CARD_PROOF_FIELDS: readonly CardProofField[] = ['mm', 'yy', 'cvv'];

/** No card that is still in use was issued to end before this year. */
export const FIRST_YEAR = 23;

type FieldRule = {
  length: number;
  message: MessageKey;
  isInRange: (value: number) => boolean;
};

export const cardProofRules: Readonly<Record<CardProofField, FieldRule>> = {
  mm: { length: 2, message: 'common_mmRule', isInRange: (month) => month >= 1 && month <= 12 },
  yy: { length: 2, message: 'common_yyRule', isInRange: (year) => year >= FIRST_YEAR },
  cvv: { length: 3, message: 'common_cvvRule', isInRange: () => true },
};

const isComplete = (field: CardProofField, text: string) =>
  text.length === cardProofRules[field].length;

const isDigits = (text: string) => /^\d*$/.test(text);

export function isValidProof(field: CardProofField, text: string): boolean {
  return isComplete(field, text) && isDigits(text) && cardProofRules[field].isInRange(Number(text));
}

const withField = (raised: readonly CardProofField[], field: CardProofField) =>
  raised.includes(field) ? raised : [...raised, field];

const withoutField = (raised: readonly CardProofField[], field: CardProofField) =>
  raised.filter((other) => other !== field);

/** The fields with a message after one was typed into; an incomplete number is no fault yet. */
export function raisedAfterTyping(
  raised: readonly CardProofField[],
  field: CardProofField,
  text: string,
): readonly CardProofField[] {
  if (isValidProof(field, text)) return withoutField(raised, field);
  return isComplete(field, text) || !isDigits(text) ? withField(raised, field) : raised;
}

/** The fields with a message once one was left. */
export function raisedAfterLeaving(
  raised: readonly CardProofField[],
  field: CardProofField,
  text: string,
): readonly CardProofField[] {
  if (!text) return raised;
  return isValidProof(field, text) ? withoutField(raised, field) : withField(raised, field);
}

/** Where typing goes on after a field is right: a field with a message first. */
export function nextField(
  raised: readonly CardProofField[],
  field: CardProofField,
): CardProofField | undefined {
  return raised[0] ?? CARD_PROOF_FIELDS[CARD_PROOF_FIELDS.indexOf(field) + 1];
}

export function wrongFields(proof: CardProof): CardProofField[] {
  return CARD_PROOF_FIELDS.filter((field) => !isValidProof(field, proof[field]));
}
