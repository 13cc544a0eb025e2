/*
 * Feeds the readers values of right and wrong kinds and checks what they make of them, from single
 * values through records and lists to whole answers. A single reader returns undefined for what it
 * can't read. A record then drops that member or, when it is required, fails as a whole, and
 * answerOf turns a missing result into a thrown error. Several of the later tests share the card
 * reader.
 */
import { quietConsole } from '@/testing/quietConsole';
import {
  answerOf,
  anything,
  flag,
  listAnswerOf,
  listOf,
  number,
  oneOf,
  openRecord,
  type Read,
  record,
  required,
  setOrNot,
  text,
  textOrNumber,
  withDefault,
} from './readers';

beforeEach(() => {
  quietConsole();
});

afterEach(() => {
  jest.restoreAllMocks();
});

/**
 * No reader in the table may make anything of these, not even of NaN, whose type is number.
 */
const oddValues = [null, undefined, {}, [], Number.NaN];

// Each pair holds what is sent and what must come out. For setOrNot, 'Y' is true because flag
// can't read it as a no, while '0' is a non-empty text that flag does read as one.
it.each([
  [
    'a text',
    text,
    [
      ['a', 'a'],
      ['', ''],
      [5, '5'],
      [true, undefined],
    ],
  ],
  [
    'a number',
    number,
    [
      [5, 5],
      ['5.50', 5.5],
      [' 7 ', 7],
      ['', undefined],
      ['5 $', undefined],
      [true, undefined],
    ],
  ],
  [
    'yes or no',
    flag,
    [
      [true, true],
      [0, false],
      ['1', true],
      ['False', false],
      ['Y', undefined],
      [2, undefined],
    ],
  ],
  [
    'a mark that is set or not',
    setOrNot,
    [
      [1, true],
      ['Y', true],
      [2, true],
      [0, false],
      ['0', false],
      ['false', false],
      ['', false],
    ],
  ],
  [
    'an id',
    textOrNumber,
    [
      [5, 5],
      ['0012', '0012'],
      [true, undefined],
    ],
  ],
  [
    'a known number',
    oneOf(0, 1),
    [
      [1, 1],
      ['0', 0],
      [2, undefined],
      ['', undefined],
    ],
  ],
  [
    'a known text',
    oneOf('1', 'SGD'),
    [
      ['SGD', 'SGD'],
      [1, '1'],
      ['sgd', undefined],
    ],
  ],
])('reads %s whatever kind it came as, and nothing else', (_, read, values) => {
  for (const [sent, expected] of values) expect(read(sent)).toBe(expected);
  for (const odd of oddValues) expect(read(odd)).toBeUndefined();
});

const card = record({
  id: required(number),
  name: text,
  title: withDefault(text, '-'),
  tags: listOf(text),
  extra: anything,
});

it('reads records field by field, without members for what is absent', () => {
  const read = card({ id: '7', name: null, tags: ['a', null, 5], extra: { x: 1 }, other: 1 });
  // The strict comparison also fails on a member that is there but undefined, so name has to be
  // really gone.
  expect(read).toStrictEqual({ id: 7, title: '-', tags: ['a', '5'], extra: { x: 1 } });
});

it('lets members that are not named travel on only where that is asked for', () => {
  const sent = { name: null, count: '5', other: [1] };
  expect(openRecord({ name: text, count: number })(sent)).toStrictEqual({ count: 5, other: [1] });
  // The null was deleted from a copy; the object that was sent keeps it.
  expect(sent.name).toBeNull();
});

it('leaves out of a list what is no entry, or of no use as one', () => {
  expect(listOf(card)([{ id: 1 }, null, { name: 'no id' }, 'text', { id: '2' }])).toEqual([
    { id: 1, title: '-', tags: [] },
    { id: 2, title: '-', tags: [] },
  ]);
  for (const noList of [null, undefined, {}, 'text']) expect(listOf(card)(noList)).toEqual([]);
});

it('counts an answer of the wrong kind as empty, and fails without what is required', async () => {
  const readNames = answerOf(record({ name: text, list: listOf(text) }));
  // What is no record is read again as {}, where the list falls back to empty; card fails there
  // for want of an id.
  for (const odd of [null, undefined, [], 'text', {}]) expect(readNames(odd)).toEqual({ list: [] });

  for (const odd of [null, undefined, [], 'text', {}, { id: null }]) {
    await expect(Promise.resolve(odd).then(answerOf(card))).rejects.toThrow('lacks');
  }
});

it('takes no answer for an empty list only where that is asked for, and nothing else for one', () => {
  expect(listAnswerOf(card)({})).toEqual([]);
  expect(listAnswerOf(text)(['a', null])).toEqual(['a']);
  // listOf gives [] for these too, but present discards an empty list that was made from a value
  // that is no array.
  for (const noList of ['text', 7, { list: [] }]) {
    expect(() => listAnswerOf(card)(noList)).toThrow('lacks');
  }
  expect(() => answerOf(listOf(card))({})).toThrow('lacks');
});

it('demands a list only where that is asked for', () => {
  for (const untold of [{}, { list: null }, { list: {} }, { list: 'text' }]) {
    expect(record({ list: listOf(text) })(untold)).toEqual({ list: [] });
    expect(record({ list: required(listOf(text)) })(untold)).toBeUndefined();
  }
});

// The type checker does the work here: an expect-error directive is itself an error once the line
// below it is correct.
it('gives types that say what may be absent', () => {
  const full: Read<typeof card> = { id: 1, title: 'T', tags: [] };
  // @ts-expect-error A required field is always there, so nobody may leave it out.
  const withoutId: Read<typeof card> = { title: 'T', tags: [] };
  const name: string | undefined = full.name;
  // @ts-expect-error The name may be absent.
  const certainName: string = full.name;
  expect([withoutId, name, certainName]).toHaveLength(3);
});
