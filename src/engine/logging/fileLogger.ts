import dayjs from 'dayjs';
import type { ResponseEnvelope } from '@/engine/http/envelopes';
import { velkHttpClient } from '@/engine/http/velkHttpClient';
import { getDeviceInfo } from '@/engine/session/deviceIdentity';
import { documentFiles, putFile } from '@/platform/fileSystem';
import { deleteLogFilesExcept, logFileName, withWrittenLogs } from './logFiles';

const UPLOAD_ADDRESS_PATH = '/velk-service-user/minio/gen/upload/url';

/**
 * Sends the log file of the current day to the object store. Resolves with the name it has there, or
 * with nothing when nothing was logged today; rejects when it did not arrive.
 */
export async function uploadLogs(): Promise<string | undefined> {
  const today = dayjs();
  const file = logFileName(today);
  if (!(await withWrittenLogs(() => documentFiles.exists(file)))) return undefined;

  const { id, name } = getDeviceInfo();
  const fileName = `front-logs/prod${today.format('M-D')}-${name ?? 'unnamed'}-${id}.txt`;
  const answer = await velkHttpClient.post<ResponseEnvelope>(UPLOAD_ADDRESS_PATH, { fileName });
  const address = answer.data.data;
  if (typeof address !== 'string') throw new Error('No upload address for the log file');

  const { status } = await withWrittenLogs(() => putFile(address, file));
  if (status < 200 || status > 299) {
    throw new Error(`The log file was refused with status ${status}`);
  }
  return fileName;
}

/** Deletes the log files of other days. Never rejects: old files are deleted at the next call. */
export async function deleteLogsFile(): Promise<void> {
  try {
    await deleteLogFilesExcept(logFileName(dayjs()));
  } catch (failure) {
    console.warn('[logging] deletion of old log files failed', failure);
  }
}
