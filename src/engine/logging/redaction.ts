export type LogLevel = 'info' | 'warn' | 'error';

/** A label and at most one further value: what one line of the log file is made of. */
export type LogRecord = [label: string] | [label: string, value: unknown];

const MAX_DEPTH = 3;
const DEDUP_TEXT_LENGTH = 120;

/** Accepts a key or label that holds one of these words anywhere, in any case. */
export const SENSITIVE_KEYS = new RegExp(
  [
    'token',
    'password',
    'passwd',
    'passcode',
    'passphrase',
    'pwd',
    'skey',
    'cvv',
    'pan',
    'cardno',
    'cardnumber',
    'balance',
    'limit',
    'mobile',
    'phone',
    'phoneno',
    'email',
    'idno',
    'idcard',
    'identity',
    'nric',
    'holdername',
    'userid',
    'customerid',
    'otp',
    'pin',
    'nonce',
    'secret',
    'bearer',
    'authorization',
    'cookie',
    'apikey',
    'api_key',
    'aeskey',
    'signkey',
    'signature',
    'mnemonic',
    'seed',
    'privatekey',
    'orderno',
    'expiry',
    'address',
    'dob',
    'birth',
  ].join('|'),
  'i',
);

export const REDACTED = '[REDACTED]';

/**
 * Copies a value with everything under a sensitive key replaced. The walk ends a few levels down,
 * so it also ends for a structure that contains itself.
 */
export function redact(value: unknown, depth = 0): unknown {
  if (typeof value === 'string') return redactJsonText(value, depth);
  if (typeof value !== 'object' || value === null || value instanceof Date) return value;
  if (depth > MAX_DEPTH) return '[deep]';
  if (value instanceof Error) {
    return { name: value.name, message: value.message, stack: value.stack };
  }
  if (Array.isArray(value)) return value.map((element) => redact(element, depth + 1));
  // Amounts, for one, travel as the number that they stand for.
  if ('toJSON' in value && typeof value.toJSON === 'function') {
    return redact(value.toJSON(), depth + 1);
  }
  return Object.fromEntries(
    Object.entries(value).map(([key, member]) => [
      key,
      SENSITIVE_KEYS.test(key) ? REDACTED : redact(member, depth + 1),
    ]),
  );
}

function redactJsonText(text: string, depth: number): string {
  if (!/^\s*[{[]/.test(text)) return text;
  try {
    return JSON.stringify(redact(JSON.parse(text), depth + 1));
  } catch {
    return text;
  }
}

/** Hides what is logged under a label that itself names something sensitive. */
function collapseSensitiveLabel(args: unknown[]): unknown[] {
  const [label] = args;
  const isSensitive = typeof label === 'string' && args.length > 1 && SENSITIVE_KEYS.test(label);
  return isSensitive ? [label, REDACTED] : args;
}

export function shapeLogArgs(level: LogLevel, args: unknown[]): LogRecord {
  const collapsed = collapseSensitiveLabel(args);
  const [label, ...others] = collapsed;
  if (typeof label !== 'string') {
    return [`[${level}]`, collapsed.length === 1 ? label : collapsed];
  }
  if (others.length === 0) return [label];
  return [label, others.length === 1 ? others[0] : others];
}

/** The key under which a repeated warning or error is recognised, whatever numbers it holds. */
export function dedupKey(level: LogLevel, first: unknown): string {
  const text = textOf(first)
    .slice(0, DEDUP_TEXT_LENGTH)
    .replace(/[0-9]+/g, '#');
  return `${level}|${text}`;
}

function textOf(first: unknown): string {
  if (typeof first === 'string') return first;
  const message = typeof first === 'object' && first && 'message' in first ? first.message : null;
  return message === undefined || message === null ? '[obj]' : String(message);
}
