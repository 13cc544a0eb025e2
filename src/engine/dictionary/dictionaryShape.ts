import { listOf, openRecord, orNull, text } from '@/engine/http/readers';
import { isRecord } from '@/engine/utilities/isRecord';
import type { DictionaryData } from './dictionaryEntries';

const SAMPLE_LENGTH = 300;
const SAMPLE_KEYS = 5;

/** Tests that a value is a set of tables; the fields of their records aren't looked at. */
export function isValidDict(value: unknown): value is DictionaryData {
  if (!isRecord(value)) return false;
  const tables = Object.values(value);
  return tables.length > 0 && tables.every(isTable);
}

const entryTexts = openRecord({
  key: orNull(text),
  value: orNull(text),
  desc_en: text,
  desc_zh: text,
});

/** Codes and labels as texts, by which lookups go. Records of another make stay as they are. */
export function withEntryTexts(data: DictionaryData): DictionaryData {
  const tables = Object.entries(data).map(([name, table]) => [name, listOf(entryTexts)(table)]);
  return Object.fromEntries(tables);
}

function isTable(value: unknown): boolean {
  return Array.isArray(value) && value.every((row) => typeof row === 'object' && row !== null);
}

/** Says for the log what is wrong with a value that failed the test. */
export function describePayload(value: unknown): { reason: string } & Record<string, unknown> {
  if (value === null) return { reason: 'payload is null' };
  if (typeof value !== 'object') {
    return { reason: `not an object (type=${typeof value})`, sample: sampleOf(String(value)) };
  }
  if (Array.isArray(value)) return { reason: 'is array, expected object' };

  const tables = Object.entries(value);
  if (tables.length === 0) return { reason: 'empty object' };
  const summary = {
    totalKeys: tables.length,
    sampleKeys: tables.slice(0, SAMPLE_KEYS).map(([key]) => key),
  };
  const broken = tables.find(([, table]) => !isTable(table));
  if (!broken) return { reason: '结构检查通过（异常情况）', ...summary };
  const [key, table] = broken;
  return {
    reason: `key "${key}" 形态不合法`,
    ...summary,
    badKeySample: sampleOf(JSON.stringify(table)),
  };
}

export function sampleOf(text: string): string {
  return text.slice(0, SAMPLE_LENGTH);
}
