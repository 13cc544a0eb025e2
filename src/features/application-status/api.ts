/*
 * Talks to the server about applications already handed in: it lists them, asks which further
 * identity checks one waits for, and hands in the result of such a check. Answers pass through
 * record readers, from which the exported types are derived, so a field is changed in its reader
 * alone. Callers supply post.
 */
import {
  answerOf,
  listAnswerOf,
  listOf,
  number,
  oneOf,
  type Read,
  record,
  required,
  text,
  withDefault,
} from '@/engine/http/readers';
import type { Post } from '@/services/requests/post';

/**
 * The state is not marked as required, so code that uses it must cope with its absence.
 */
const cardApplication = record({
  channelApplyNo: required(text),
  cardNames: listOf(text),
  channelApplyState: number,
  createTime: withDefault(text, ''),
});

export type CardApplication = Read<typeof cardApplication>;

export function fetchApplications(post: Post): Promise<CardApplication[]> {
  const path = '/velk-apply-online/card/apply/login/queryUserApplications';
  return post(path).then(listAnswerOf(cardApplication));
}

/** A further identity check that an application waits for. */
const supplementItem = record({
  /** 1: passport and face; 2: the passport's ID page alone. */
  supplementedType: required(oneOf(1, 2)),
  /** The vendor's case. */
  thirdOrderId: required(text),
});

export type SupplementItem = Read<typeof supplementItem>;

const supplements = record({ supplementDatas: listOf(supplementItem) });

export async function fetchSupplementItems(
  post: Post,
  channelApplyNo: string,
): Promise<SupplementItem[]> {
  const path = '/velk-apply-online/card/apply/login/querySupplementedData';
  const answer = await post(path, { channelApplyNo }).then(answerOf(supplements));
  return answer.supplementDatas;
}

/** Where the vendor keeps what it found out. */
export type VerifiedCase = { jumioAccountId: string; jumioWorkflowExecutionId: string };

/**
 * The item's thirdOrderId goes out as caseNo. An item of type 2 with the id V1 gives caseNo V1 and
 * a list of one entry, which holds type 2, the two verified ids and no files.
 */
export function submitSupplement(
  post: Post,
  channelApplyNo: string,
  { thirdOrderId, supplementedType }: SupplementItem,
  verified: VerifiedCase,
) {
  return post('/velk-apply-online/card/apply/login/submitSupplementData', {
    channelApplyNo,
    caseNo: thirdOrderId,
    supplementedDataList: [{ ...verified, supplementedType, files: [] }],
  });
}
