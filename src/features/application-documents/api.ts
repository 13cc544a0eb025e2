import { answerOf, type Read, record, required, text } from '@/engine/http/readers';
import type { Post } from '@/services/requests/post';

/** What a document proves, as the server numbers it. */
export type AttachedType = '1' | '2' | '3' | '4' | '5' | '6' | '7';

/** The application that a document belongs to. */
export type ApplicationDocument = { channelApplyNo: string; attachedType: AttachedType };

/** How a file is announced before it is sent. */
export type FileDescription = {
  attachedName: string;
  fileSuffix: string;
  contentType?: string;
  checksum?: string;
};

/** Where the file is to be put, and what the server calls it from then on. */
export type UploadPlace = { address: string; fileId: string };

const applicationUpload = record({ imageTempUrl: required(text), attachedImage: required(text) });

export async function openApplicationUpload(
  post: Post,
  document: ApplicationDocument,
  file: FileDescription,
): Promise<UploadPlace> {
  const path = '/velk-apply-online/card/apply/fileUpload';
  const answer = await post(path, { ...document, ...file }).then(answerOf(applicationUpload));
  return { address: answer.imageTempUrl, fileId: answer.attachedImage };
}

const applicationFile = record({ imageTempUrl: required(text) });

/** Gives an address at which the file can be seen for a while. */
export async function fetchApplicationFile(
  post: Post,
  document: ApplicationDocument,
  attachedImage: string,
): Promise<string> {
  const path = '/velk-apply-online/card/apply/fileSelect';
  const answer = await post(path, { ...document, attachedImage }).then(answerOf(applicationFile));
  return answer.imageTempUrl;
}

/** Whose documents the general upload service keeps. */
export type UploadProject = 'REMITTO_CREATE_ORDER';

const projectUpload = record({ tempUploadUrl: required(text), resourceAddr: required(text) });

export async function openProjectUpload(
  post: Post,
  projectName: UploadProject,
  { fileSuffix, attachedName }: FileDescription,
): Promise<UploadPlace> {
  const path = '/velk-service-user/upload/file/getUploadUrl';
  const question = { projectName, fileSuffix, attachedName };
  const answer = await post(path, question).then(answerOf(projectUpload));
  return { address: answer.tempUploadUrl, fileId: answer.resourceAddr };
}

const projectFile = record({ tempUrl: required(text) });

export async function fetchProjectFile(
  post: Post,
  projectName: UploadProject,
  resourceAddr: string,
): Promise<string> {
  const path = '/velk-service-user/upload/file/getTempUrl';
  const answer = await post(path, { projectName, resourceAddr }).then(answerOf(projectFile));
  return answer.tempUrl;
}

const localAddress = record({ building_name: text, street: text, building_number: text });

export type FoundAddress = Read<typeof localAddress>;

const postalCodeAnswer = record({ address: required(localAddress) });

/** What is known of the building that has a postal code. */
export async function lookUpPostalCode(
  post: Post,
  postalCode: string,
  type?: 'billing',
): Promise<FoundAddress> {
  const path = '/velk-apply-online/card/apply/utils/addressLookup';
  const answer = await post(path, { postalCode, type }).then(answerOf(postalCodeAnswer));
  return answer.address;
}

const pinyinAnswer = record({ pinyin: required(text) });

/** A Chinese text in Latin letters. */
export async function fetchPinyin(post: Post, chinese: string): Promise<string> {
  const path = '/velk-apply-online/card/apply/utils/toPinyin';
  return (await post(path, { chinese }).then(answerOf(pinyinAnswer))).pinyin;
}
