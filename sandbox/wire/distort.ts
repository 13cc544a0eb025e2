import { isRecord } from './openEnvelope';

/**
 * What may be wrong with an answer that arrives in good order: it is missing, its members are null, of
 * another kind, or records stand where lists belong.
 */
export const distortions = ['missing', 'null members', 'wrong kinds', 'no lists'] as const;

/** "null entries" is for a look at single figures: every list has a null among its records. */
export type Distortion = (typeof distortions)[number] | 'null entries';

export function distort(data: unknown, distortion: Distortion): unknown {
  switch (distortion) {
    case 'missing':
      return null;
    case 'null members':
      return changeMembers(data, () => null);
    case 'wrong kinds':
      return changeMembers(data, (value) => (typeof value === 'string' ? 7 : 'seven'));
    case 'no lists':
      return replaceLists(data);
    case 'null entries':
      return addNulls(data);
  }
}

/** Changes whatever is neither a list nor a record. */
function changeMembers(data: unknown, change: (value: unknown) => unknown): unknown {
  if (Array.isArray(data)) return data.map((entry) => changeMembers(entry, change));
  if (!isRecord(data)) return change(data);
  return mapRecord(data, (value) => changeMembers(value, change));
}

function replaceLists(data: unknown): unknown {
  if (Array.isArray(data)) return {};
  return isRecord(data) ? mapRecord(data, replaceLists) : data;
}

function addNulls(data: unknown): unknown {
  if (Array.isArray(data)) return [null, ...data.map(addNulls)];
  return isRecord(data) ? mapRecord(data, addNulls) : data;
}

function mapRecord(record: Record<string, unknown>, change: (value: unknown) => unknown) {
  return Object.fromEntries(Object.entries(record).map(([name, value]) => [name, change(value)]));
}
