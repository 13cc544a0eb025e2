import { CanceledError, isCancel } from 'axios';
import { useRef, useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLoad, useStaysOpen } from '@/hooks';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import type { Post, RequestBody } from '@/services/requests/post';
import { claimCallback } from '@/services/sign-on/signOnCallbacks';
import { appliedCardNames } from '@/tracking/applicationParams';
import { trackCardApplication } from '@/tracking/trackCardApplication';
import { savesEnd } from '../flow/useSaveInTurn';
import { exchangeReturn, queryRecord, type SignOnReturn } from './api';
import type { StepSave } from './myInfoSaveBody';
import { type MyInfoRecord, myInfoRecord } from './myInfoValues';

const { setMyinfoApplyNo, setMyInfoData } = cardApplyProcessSlice.actions;

type RecordOptions = {
  /** What the applicant came back with, as long as the server hasn't had it. */
  signOn: SignOnReturn | undefined;
  getCards: () => StepSave['cards'];
  onFailure: (failure: unknown) => void;
};

/**
 * Loads what the register and the steps so far say of the applicant. The record that comes first stays
 * for the whole application: it tells what is the register's own, and can't be changed.
 */
export function useMyInfoRecord({ signOn, getCards, onFailure }: RecordOptions) {
  const isOpen = useStaysOpen();
  const waiting = useRef(signOn);
  const [isOutdated, setOutdated] = useState(false);
  const load = useLoad(async (post) => {
    try {
      if (waiting.current) {
        const number = await exchange(post, waiting.current);
        // Who has left may be applying for another card by now, whose record this isn't.
        if (!isOpen()) throw new CanceledError('The form was left');
        appStore.dispatch(setMyinfoApplyNo(number));
        appStore.dispatch(setMyInfoData(undefined));
      }
      waiting.current = undefined;
      await savesEnd();
      const found = await loadRecord(post, getCards());
      setOutdated(false);
      return found;
    } catch (failure) {
      setOutdated(true);
      onFailure(failure);
      throw failure;
    }
  });
  // Nothing but this form puts a record there.
  const first = useAppSelector(({ cardApply }) => cardApply.myInfoData as MyInfoRecord | undefined);
  return {
    load,
    /** Steps open on what was saved, also while the record that has it is on its way. */
    keepSaved: (body: RequestBody) => {
      const saved = savedPart(body);
      // Who has consented to the record that shows needn't do so again.
      if (Object.keys(saved).length === 0) return;
      load.setData((shown) => ({ ...shown, ...saved }));
    },
    /** The record that shows lacks what was saved last: the present one couldn't be loaded. */
    isOutdated,
    first,
  };
}

/** A save says of the applicant what the record will say. */
const savedPart = (body: RequestBody): Partial<MyInfoRecord> =>
  Object.fromEntries(Object.entries(myInfoRecord(body) ?? {}).filter(([name]) => name in body));

async function exchange(post: Post, signOn: SignOnReturn): Promise<string> {
  const params = { apply_method: 'singpass', card_name: appliedCardNames() };
  claimCallback(signOn);
  try {
    const number = await forSameCustomer(exchangeReturn(post, signOn));
    trackCardApplication('singpassAuthComplete', { ...params, result: 'success' });
    console.info('MyInfoForm-initFunDone', { myinfoApplyNo: number });
    return number;
  } catch (failure) {
    // It gave way to the same request, which tells how it ends.
    if (isCancel(failure)) throw failure;
    const { code }: { code?: unknown } = Object(failure);
    const error_code = String(code ?? 'callback_error');
    trackCardApplication('singpassAuthComplete', { ...params, result: 'failed', error_code });
    throw failure;
  }
}

async function loadRecord(post: Post, cards: StepSave['cards']): Promise<MyInfoRecord> {
  const { myinfoApplyNo, channelApplyNo, appliedRovuvFlat } = appStore.getState().cardApply;
  const cardAndProductList = cards ?? appliedRovuvFlat;
  const query = { myinfoApplyNo, channelApplyNo, cardAndProductList };
  console.info('MyInfoForm-getData', { type: 'getData' });
  const found = await forSameCustomer(queryRecord(post, query));
  console.info('MyInfoForm-getDataDone', { type: 'getData-done' });
  if (!appStore.getState().cardApply.myInfoData) appStore.dispatch(setMyInfoData(found));
  return found;
}
