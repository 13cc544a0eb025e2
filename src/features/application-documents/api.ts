import { answerOf, record, required, text } from '@/engine/http/readers';
import type { Post } from '@/services/requests/post';

/** What a file is for, as the server numbers it. */
export type AttachedType = '1' | '2' | '3' | '4' | '5' | '6' | '7';

/** How a file is described before it is sent. */
export type FileDescription = {
  attachedName: string;
  fileSuffix: string;
  contentType?: string;
  checksum?: string;
};

/** Where a file goes, and what the server calls it from then on. */
export type UploadAddress = { address: string; fileId: string };

/** The application that a file belongs to, and what it is for. */
export type ApplicationFile = { channelApplyNo: string; attachedType: AttachedType };

const applicationUpload = record({ imageTempUrl: required(text), attachedImage: required(text) });

export async function openApplicationUpload(
  post: Post,
  file: ApplicationFile,
  description: FileDescription,
): Promise<UploadAddress> {
  const path = '/velk-apply-online/card/apply/fileUpload';
  const answer = await post(path, { ...file, ...description }).then(answerOf(applicationUpload));
  return { address: answer.imageTempUrl, fileId: answer.attachedImage };
}

const storedApplicationFile = record({ imageTempUrl: required(text) });

/** An address under which the file can be seen for a while. */
export async function fetchApplicationFileView(
  post: Post,
  file: ApplicationFile,
  attachedImage: string,
): Promise<string> {
  const path = '/velk-apply-online/card/apply/fileSelect';
  const answer = await post(path, { ...file, attachedImage }).then(answerOf(storedApplicationFile));
  return answer.imageTempUrl;
}
