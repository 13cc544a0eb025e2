import dayjs, { type Dayjs } from 'dayjs';
import { documentFiles } from '@/platform/fileSystem';

const LOG_FILE_MARK = 'logs_';

/** Lines that wait to be written, by file. */
const waitingText = new Map<string, string>();

let lastTask: Promise<unknown> = Promise.resolve();

export function logFileName(day: Dayjs): string {
  return `${LOG_FILE_MARK}${day.format('D-M-YYYY')}.txt`;
}

/** Adds a line to the file of the current day in a later turn; lines keep their order. */
export function appendLogLine(line: string): void {
  if (waitingText.size === 0) setTimeout(() => inTurn(writeWaitingText), 0);
  const file = logFileName(dayjs());
  waitingText.set(file, `${waitingText.get(file) ?? ''}${line}\n`);
}

/**
 * Runs a task once every line logged so far is in its file. Lines logged while it runs wait for its
 * end, so the task never meets a half-written file.
 */
export function withWrittenLogs<T>(task: () => Promise<T>): Promise<T> {
  return inTurn(async () => {
    await writeWaitingText();
    return task();
  });
}

export function deleteLogFilesExcept(keptFile: string): Promise<void> {
  return inTurn(async () => {
    const files = await documentFiles.list();
    const outdated = files.filter((file) => file.includes(LOG_FILE_MARK) && file !== keptFile);
    await Promise.all(outdated.map((file) => documentFiles.delete(file)));
  });
}

function inTurn<T>(task: () => Promise<T>): Promise<T> {
  const run = lastTask.then(task);
  lastTask = run.catch(() => undefined);
  return run;
}

async function writeWaitingText(): Promise<void> {
  const texts = [...waitingText];
  waitingText.clear();
  for (const [file, text] of texts) {
    try {
      await documentFiles.appendText(file, text);
    } catch {
      // The log is no reason to disturb the application, and reporting here would only log again.
    }
  }
}
