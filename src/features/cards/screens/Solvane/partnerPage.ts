import axios from 'axios';
import dayjs from 'dayjs';
import { text } from '@/engine/http/readers';
import { appStore } from '@/engine/store/appStore';
import { messageOf } from '@/engine/utilities/messageOf';
import { buildSettings } from '@/platform/buildSettings';
import type { Post } from '@/services/requests/post';
import { cardNoToEncrypt } from '../../api';

const TIMEOUT_MS = 10_000;

/** Pages of the partner who greets holders of the premium card by their number. */
export const isPartnerLink = (link: string) => link.includes('masterCardSolvane');

/**
 * Fetches the partner's page for the customer's premium card: '' when the partner sends none. The
 * partner is no part of the app server, so nothing of its envelope and headers goes there.
 */
export async function mastercardSolvane(post: Post, link: string): Promise<string> {
  const { creditCardList } = appStore.getState().creditCard;
  const card = creditCardList.find(
    ({ cardProductNo }) => cardProductNo === buildSettings.solvaneProductCode,
  );
  if (!card) throw new Error('未找到该卡片');

  const cardNumber = await cardNoToEncrypt(post, card.cardNo);
  // The partner could only refuse a form without it.
  if (!cardNumber) throw new Error();
  const [address = link] = link.split('?');
  return postForm(address, partnerForm(cardNumber));
}

async function postForm(address: string, form: FormData): Promise<string> {
  try {
    const { data } = await axios.post<unknown>(address, form, {
      headers: { 'Content-Type': 'multipart/form-data' },
      responseType: 'text',
      timeout: TIMEOUT_MS,
    });
    return text(data) ?? '';
  } catch (failure) {
    // Failures of the app server are told by its requests, this one isn't.
    throw new Error(messageOf(failure));
  }
}

function partnerForm(cardNumber: string): FormData {
  const form = new FormData();
  form.append('cardNumber', cardNumber);
  form.append('timeStamp', dayjs().format('YYYY-MM-DD HH:mm:ss'));
  form.append('userId', buildSettings.solvaneCallerUserId);
  form.append('msgId', buildSettings.solvaneMessageId);
  form.append('usageID', 'APP');
  return form;
}
