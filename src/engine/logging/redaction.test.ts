import { dedupKey, redact, shapeLogArgs } from './redaction';

function nested(depth: number, value: unknown): unknown {
  return depth === 0 ? value : { a: nested(depth - 1, value) };
}

const circular: Record<string, unknown> = {};
circular.a = circular;

test.each<[string, unknown, unknown]>([
  [
    'sensitive keys in any case',
    { Token: 1, userToken: { a: 1 }, name: 'x' },
    { Token: '[REDACTED]', userToken: '[REDACTED]', name: 'x' },
  ],
  ['sensitive parts of words', { company: 'x', note: 'x' }, { company: '[REDACTED]', note: 'x' }],
  [
    'lists',
    [{ password: 'x' }, 7, null, undefined, true],
    [{ password: '[REDACTED]' }, 7, null, undefined, true],
  ],
  ['JSON text', '{ "password": "x", "n": [1, 2] }', '{"password":"[REDACTED]","n":[1,2]}'],
  ['what JSON writes of a value', { a: { text: '5', toJSON: () => 5 } }, { a: 5 }],
  ['no text that only looks like JSON', '{oops', '{oops'],
  ['no single brace', '{', '{'],
  ['JSON text after a blank', ' {"password":"x"}', '{"password":"[REDACTED]"}'],
  ['records three steps down', nested(3, { n: 1, a: {} }), nested(3, { n: 1, a: '[deep]' })],
  ['records four steps down', nested(4, { n: 1 }), nested(4, '[deep]')],
  ['JSON text three steps down', nested(3, '{"pin":1}'), nested(3, '"[deep]"')],
  ['JSON text four steps down', nested(4, '{"pin":1}'), nested(4, '"[deep]"')],
  ['a structure that contains itself', circular, nested(4, '[deep]')],
])('redacts %s', (_, value, redacted) => {
  expect(redact(value)).toEqual(redacted);
});

test('keeps of an error its name, message and stack', () => {
  const error = Object.assign(new TypeError('bad'), { config: { headers: 'secret' } });
  expect(redact(error)).toEqual({ name: 'TypeError', message: 'bad', stack: error.stack });
});

test.each<[string, unknown[], unknown[]]>([
  ['a text alone', ['phone'], ['phone']],
  ['a sensitive label', ['phone of', 1, 2], ['phone of', '[REDACTED]']],
  ['one value', ['saved', 1], ['saved', 1]],
  ['several values', ['saved', 1, 2], ['saved', [1, 2]]],
  ['no label and one value', [5], ['[info]', 5]],
  ['no label and several values', [5, 'x'], ['[info]', [5, 'x']]],
  ['nothing', [], ['[info]', []]],
])('arranges %s', (_, args, record) => {
  expect(shapeLogArgs('info', args)).toEqual(record);
});

test.each<[string, unknown, string]>([
  ['a text without its numbers', 'took 12.5 ms', 'warn|took #.# ms'],
  ['the first 120 characters, cut before numbers shrink', `${'1'.repeat(119)}ab`, 'warn|#a'],
  ['a message', { message: 'refused 401' }, 'warn|refused #'],
  ['a record without one', { message: null }, 'warn|[obj]'],
  ['nothing', undefined, 'warn|[obj]'],
])('recognises %s', (_, first, key) => {
  expect(dedupKey('warn', first)).toBe(key);
});
