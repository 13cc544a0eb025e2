import { isRecord } from '@/engine/utilities/isRecord';
import { isWithoutData } from './withoutData';

/**
 * Says field by field what the answer of a call holds. What the server sends isn't always of the
 * kind that it should be: these functions put right what can be put right, and give the type along.
 *
 *     const device = record({
 *       deviceId: required(textOrNumber),    // without it the device is left out
 *       deviceName: withDefault(text, ''),   // always there
 *       loginCount: number,                  // may be undefined
 *     });
 *     export type Device = Read<typeof device>;
 *
 *     export function fetchDevices(post: Post) {
 *       return post('/devices').then(answerOf(listOf(device)));
 *     }
 *
 * `answerOf` fails when what it asks for isn't there, so that the screen shows a failure in place of
 * nothing; `useLoad` and `useSubmit` see to that. But the server leaves out what there is none of: ask
 * only for that without which the screen would lose money or say something untrue. Name the fields
 * that are used and no others. What isn't known stays `undefined`: an amount must never become 0.
 * Amounts have readers of their own in `wireAmounts`, pages of long lists `pageOf`.
 */
export type Reader<Value> = (value: unknown) => Value;

/** What a reader gives when there is something to read. */
export type Read<Source extends Reader<unknown>> = Exclude<ReturnType<Source>, undefined>;

/** A text; a number becomes its text. */
export function text(value: unknown): string | undefined {
  if (typeof value === 'string') return value;
  return Number.isFinite(value) ? String(value) : undefined;
}

/** A number, also one that came as text. */
export function number(value: unknown): number | undefined {
  const isWritten = typeof value === 'string' && value.trim() !== '';
  const read = isWritten ? Number(value) : value;
  return typeof read === 'number' && Number.isFinite(read) ? read : undefined;
}

/** 1 or 0, also where the server says yes or no. */
export function bit(value: unknown): number | undefined {
  return typeof value === 'boolean' ? Number(value) : number(value);
}

/** A text, a number or yes and no, just as it came, for marks that their users judge. */
export function mark(value: unknown): string | number | boolean | undefined {
  return typeof value === 'boolean' ? value : textOrNumber(value);
}

/** Yes or no, also as 1 and 0 or as any of these in a text. */
export function flag(value: unknown): boolean | undefined {
  if (typeof value === 'boolean') return value;
  const written = text(value)?.toLowerCase();
  if (written === 'true' || written === '1') return true;
  return written === 'false' || written === '0' ? false : undefined;
}

/** Whether a mark is set, whatever it holds: only 0, false, their texts and an empty one mean no. */
export function setOrNot(value: unknown): boolean | undefined {
  const given = mark(value);
  return given === undefined ? undefined : Boolean(given) && flag(given) !== false;
}

/** A number or a text that calls send back just as it came, as most ids are. */
export function textOrNumber(value: unknown): string | number | undefined {
  return typeof value === 'string' ? value : number(value);
}

/** One of the values that the application knows, whether it came as a text or as a number. */
export function oneOf<const Known extends string | number>(
  ...known: Known[]
): Reader<Known | undefined> {
  return (value) => known.find((one) => one === value || String(one) === text(value));
}

/** This very value: a number's text doesn't count for it. */
export function exactly<const Known extends string | number>(
  known: Known,
): Reader<Known | undefined> {
  return (value) => (value === known ? known : undefined);
}

/** Whatever came, for what is only passed on. */
export function anything(value: unknown): unknown {
  return value ?? undefined;
}

/** Keeps null where it says that something known before is no more. */
export function orNull<Value>(read: Reader<Value>): Reader<Value | null> {
  return (value) => (value === null ? null : read(value));
}

/**
 * A list, empty when there is none: `required` or `answerOf` around it demands one. Entries that
 * can't be read are left out.
 */
export function listOf<Item>(readItem: Reader<Item>): Reader<Exclude<Item, undefined>[]> {
  const isReadable = (item: Item): item is Exclude<Item, undefined> => item !== undefined;
  return (value) => (Array.isArray(value) ? value.map(readItem).filter(isReadable) : []);
}

/** What a field holds when nothing can be read. Never for amounts. */
export function withDefault<Value, Default>(
  read: Reader<Value>,
  otherwise: Default,
): Reader<Exclude<Value, undefined> | Default> {
  return (value) => (read(value) as Exclude<Value, undefined> | undefined) ?? otherwise;
}

type RequiredReader<Value> = Reader<Value> & { isRequired: true };

/** Marks a field without which its record is of no use, and counts as absent itself. */
export function required<Value>(read: Reader<Value>): RequiredReader<Value> {
  const readPresent = (value: unknown) => present(read, value) as Value;
  return Object.assign(readPresent, { isRequired: true as const });
}

/** What a reader makes of a value that is there: an empty list in place of none doesn't count. */
function present<Value>(read: Reader<Value>, value: unknown): Value | undefined {
  const found = read(value);
  return Array.isArray(found) && !Array.isArray(value) ? undefined : found;
}

type Fields = Record<string, Reader<unknown>>;

type FieldValue<Source> =
  Source extends RequiredReader<infer Value>
    ? Exclude<Value, undefined>
    : Source extends Reader<infer Value>
      ? Value
      : never;

/** What may be absent is optional. */
export type RecordOf<Given extends Fields> = Flat<
  {
    [Name in keyof Given as undefined extends FieldValue<Given[Name]> ? never : Name]: FieldValue<
      Given[Name]
    >;
  } & {
    [Name in keyof Given as undefined extends FieldValue<Given[Name]> ? Name : never]?: FieldValue<
      Given[Name]
    >;
  }
>;

type Flat<Members> = { [Name in keyof Members]: Members[Name] };

/** The named fields of a record and no others. What is absent has no member, so records can be merged. */
export function record<Given extends Fields>(fields: Given): Reader<RecordOf<Given> | undefined> {
  return (value) => readFields(fields, value, {});
}

/** Like `record`, but members that aren't named travel on as they came. */
export function openRecord<Given extends Fields>(
  fields: Given,
): Reader<RecordOf<Given> | undefined> {
  return (value) => readFields(fields, value, isRecord(value) ? value : {});
}

function readFields<Given extends Fields>(
  fields: Given,
  value: unknown,
  others: Record<string, unknown>,
): RecordOf<Given> | undefined {
  if (!isRecord(value)) return undefined;
  const members = { ...others };
  for (const [name, read] of Object.entries(fields)) {
    const member = read(value[name]);
    if (member !== undefined) {
      members[name] = member;
    } else if ('isRequired' in read) {
      console.warn('[answer] left out a record without a required member', { name });
      return undefined;
    } else {
      delete members[name];
    }
  }
  // Each member was read by the reader that its type comes from.
  return members as RecordOf<Given>;
}

/**
 * The answer of a call, which fails when something that it requires is absent. An answer that isn't
 * of the right kind counts as empty.
 */
export function answerOf<Value>(read: Reader<Value>): Reader<Exclude<Value, undefined>> {
  return (value) => {
    const answer = present(read, value) ?? (isRecord(value) ? undefined : present(read, {}));
    if (answer === undefined) throw new Error('The answer lacks what the call is made for');
    return answer as Exclude<Value, undefined>;
  };
}

/**
 * The answer of a call that says by an empty record that there is nothing, as no account. One without
 * data says nothing at all, so it fails.
 */
export function dataOf<Value>(read: Reader<Value>): Reader<Exclude<Value, undefined>> {
  const readAnswer = answerOf(read);
  return (answer) => {
    if (isWithoutData(answer)) throw new Error('The answer has no data');
    return readAnswer(answer);
  };
}

/**
 * For what the store keeps: what an answer leaves out isn't there, as long as nothing is known. After
 * that such an answer says nothing, and `demand` has it fail, so that what is known stays.
 */
export function onceKnown<Answer>(
  isKnown: () => boolean,
  demand: Reader<Answer>,
  readAnswer: Reader<Answer>,
): Reader<Answer> {
  return (answer) => (isKnown() ? demand : readAnswer)(answer);
}

/**
 * The answer of a call that sends nothing at all where there is nothing. What is sent and can't be
 * read fails all the same.
 */
export function answerOrNothing<Value>(
  read: Reader<Value>,
): Reader<Exclude<Value, undefined> | undefined> {
  const readAnswer = answerOf(read);
  return (answer) => (isNothing(answer) ? undefined : readAnswer(answer));
}

/**
 * An answer that is a list, of a call that sends nothing at all where there is nothing to list. What
 * is sent and is no list fails all the same.
 */
export function listAnswerOf<Item>(readItem: Reader<Item>): Reader<Exclude<Item, undefined>[]> {
  const readList = answerOrNothing(listOf(readItem));
  return (answer) => readList(answer) ?? [];
}

/** The request hook gives an empty record for an answer without data. */
const isNothing = (answer: unknown) => isRecord(answer) && Object.keys(answer).length === 0;
