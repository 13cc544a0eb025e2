/** What a host has to say about a code. It raises `nonce` with each report, so that none is lost. */
export type OtpFailNotice = {
  nonce: number;
  /**
   * 'count': the code was wrong, and the attempts left are told. 'retry': it wasn't judged, and is
   * typed anew; `msg` says why. 'notice': `msg` is shown beside what is typed.
   */
  kind: 'notice' | 'retry' | 'count';
  msg?: string;
};

export type CodeEntry = {
  digits: string;
  /** Those digits were wrong: they stay in sight until the next key. */
  isWrong: boolean;
  notice: string | null;
};

export const CODE_LENGTH = 6;

export const emptyEntry: CodeEntry = { digits: '', isWrong: false, notice: null };

/** Six digits that nobody has judged. */
export const isComplete = ({ digits, isWrong }: CodeEntry): boolean =>
  digits.length === CODE_LENGTH && !isWrong;

export function typeDigit(entry: CodeEntry, digit: string): CodeEntry {
  const typed = entry.isWrong ? '' : entry.digits;
  return typed.length === CODE_LENGTH ? entry : { ...emptyEntry, digits: typed + digit };
}

export function deleteDigit(entry: CodeEntry): CodeEntry {
  return { ...entry, isWrong: false, digits: entry.isWrong ? '' : entry.digits.slice(0, -1) };
}

export function hearReport(entry: CodeEntry, { kind, msg }: OtpFailNotice): CodeEntry {
  if (kind === 'notice') return { ...entry, notice: msg ?? null };
  if (kind === 'retry') return { ...emptyEntry, notice: msg ?? null };
  return { ...entry, isWrong: true, notice: null };
}

/** Nobody knows whether another code was sent: what has waited for it may be that one or the last. */
export function loseNextCode(entry: CodeEntry): CodeEntry {
  return isComplete(entry) ? { ...entry, digits: '' } : entry;
}
