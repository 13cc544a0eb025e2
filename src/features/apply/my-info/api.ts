/*
 * Holds the requests that belong to an application by national sign-on. `exchangeReturn` trades
 * the sign-on values for an application number, which the query and the submission then send
 * along. Apart from that exchange, the work is done by the shared functions of `../api`, to which
 * this adds the path or the application type.
 */
import { answerOf, record, required, text } from '@/engine/http/readers';
import { APPLICATION_TYPE, type CardApplyState } from '@/engine/store/slices/cardApplyProcessSlice';
import type { Post, RequestBody } from '@/services/requests/post';
import { queryApplication, saveStep, submitApplication } from '../api';
import { type MyInfoRecord, myInfoRecord } from './myInfoValues';

/** What the national sign-on hands over to those who agreed. */
export type SignOnReturn = { skey?: string; code?: string; state?: string };

const applicationType = APPLICATION_TYPE.MYINFO;

/** Has the server fetch the applicant's record from the register, once for each return. */
export async function exchangeReturn(post: Post, signOn: SignOnReturn): Promise<string> {
  const path = '/velk-apply-online/myinfo/thirdParty/callback/v2';
  const exchanged = record({ myinfoApplyNo: required(text) });
  return (await post(path, signOn).then(answerOf(exchanged))).myinfoApplyNo;
}

/**
 * The type of the card list is taken from `queryApplication` itself, so the two can't drift apart.
 */
type RecordQuery = Pick<CardApplyState, 'myinfoApplyNo' | 'channelApplyNo'> & {
  cardAndProductList: Parameters<typeof queryApplication>[1]['cardAndProductList'];
};

/**
 * A missing record becomes an Error, which `staysAfter` counts among the failures that leave the
 * form open.
 */
export async function queryRecord(post: Post, query: RecordQuery): Promise<MyInfoRecord> {
  const found = myInfoRecord(await queryApplication(post, { ...query, applicationType }, true));
  if (!found) throw new Error('There is no record of the applicant');
  return found;
}

export const saveMyInfoStep = (post: Post, body: RequestBody) =>
  saveStep(post, '/velk-apply-online/card/apply/login/saveApplication/myinfo/v4', body);

/**
 * Later entries win: a `channelApplyNo` among the passed-through values is replaced by that of the
 * application.
 */
export const submitMyInfo = (post: Post, application: CardApplyState) =>
  submitApplication(post, {
    ...application.passthrough,
    ...application.applyExtraParms,
    channelApplyNo: application.channelApplyNo,
    myinfoApplyNo: application.myinfoApplyNo,
    applicationType,
  });
