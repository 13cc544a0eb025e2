import type { AxiosRequestConfig } from 'axios';
import { useState } from 'react';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { isAboutCode, isChange } from '@/engine/http/changes';
import type { ResponseEnvelope } from '@/engine/http/envelopes';
import { velkHttpClient } from '@/engine/http/velkHttpClient';
import { navigationRef, openNamedRoute } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { Translate } from '@/i18n/translate';
import { useLocalization } from '@/i18n/useLocalization';
import type { Toast } from '@/kit/overlays/createToastHost';
import { type DialogHandle, useDialog } from '@/kit/overlays/useDialog';
import { useToast } from '@/kit/overlays/useToast';
import {
  chooseNotice,
  type FailureNotice,
  type RequestFailure,
} from '@/services/requests/errorPolicy';
import type { Get, Post } from '@/services/requests/post';
import { noteTold } from '@/services/requests/toldFailures';

type Voice = { toast: Toast; showDialog: DialogHandle['showDialog']; t: Translate };

/**
 * The way in which screens call the app server. A failure is shown to the user as the application's
 * error policy says, then rejects: callers only end what they had begun. Both functions stay the
 * same for the life of the screen.
 */
export function useRequestToast(): { post: Post; get: Get } {
  const toast = useToast();
  const { showDialog } = useDialog();
  const { t } = useLocalization();
  const [requests] = useState(() => createRequests({ toast, showDialog, t }));
  return requests;
}

function createRequests(voice: Voice): { post: Post; get: Get } {
  return {
    post: async (path, body, settings) => {
      const isTriedAgain = isSetOff(path) && voice.toast.isActive(refusalOf(path));
      try {
        const answer = await velkHttpClient.post<ResponseEnvelope>(
          path,
          body,
          inPresentLanguage(settings),
        );
        // Why the last attempt failed would read as the end of this one.
        if (isTriedAgain) voice.toast.close(refusalOf(path));
        return answer.data.data;
      } catch (failure) {
        tellFailure(path, Object(failure), voice);
        throw failure;
      }
    },

    get: async (path, query, settings) => {
      const options = inPresentLanguage({ params: query, ...settings });
      try {
        // Another server's answer has no envelope.
        if (settings?.baseURL === '') return (await velkHttpClient.get(path, options)).data;
        return (await velkHttpClient.get<ResponseEnvelope>(path, options)).data.data;
      } catch (failure) {
        const { msg }: RequestFailure = Object(failure);
        if (msg) {
          voice.toast.show({ title: String(msg), failure });
          noteTold(failure);
        }
        throw failure;
      }
    },
  };
}

/** The toast that tells why a call was refused. */
const refusalOf = (path: string) => `refusal ${path}`;

/** By the customer. Loads and questions are repeated by themselves, before anybody has read the reason. */
const isSetOff = (path: string) => isChange(path) || isAboutCode(path);

function inPresentLanguage(settings: AxiosRequestConfig = {}): AxiosRequestConfig {
  const { lang } = appStore.getState().localization;
  return { ...settings, headers: { ...settings.headers, language: lang } };
}

function tellFailure(path: string, failure: RequestFailure, voice: Voice): void {
  const { code, msg, message } = failure;
  console.info(`[req-fail] ${message ? 'system' : 'biz'}`, {
    url: path,
    code,
    msg: msg ?? message,
  });
  const notice = chooseNotice(path, failure, appConfigCache.get().newErrCode);
  if (notice.kind === 'none') return;
  showNotice(path, notice, failure, voice);
  noteTold(failure);
}

function showNotice(
  path: string,
  notice: Exclude<FailureNotice, { kind: 'none' }>,
  failure: RequestFailure,
  { toast, showDialog, t }: Voice,
): void {
  switch (notice.kind) {
    case 'transport':
      toast.show({ title: inWords(notice.text, t), id: 'net-failure', givesWay: true, failure });
      return;
    case 'unclear':
      toast.show({ title: t('common_outcome_unclear'), failure });
      return;
    case 'logout':
      toast.show({ title: notice.text, id: 'loout-toast' });
      return;
    case 'unavailable':
      toast.show({ title: `${t('networl_timeout')}[${notice.code}]`, id: 'net-timeout', failure });
      return;
    case 'toast':
      toast.show({
        title: notice.text,
        id: refusalOf(path),
        duration: notice.duration,
        failure,
      });
      return;
    case 'dialog':
      showDialog({
        content: notice.text,
        hideCancelText: !notice.offersBack,
        cancelText: t('common_back'),
        onOk: () => openRoute(notice.route),
        onCancel: goBack,
      });
  }
}

/** What broke a call is told in English, whatever the customer reads. */
const inWords = (reason: string, t: Translate) =>
  appStore.getState().localization.lang === 'en' ? reason : t('networl_timeout');

/** A screen that the failed call left useless makes room, unless it is where the user came in. */
function openRoute(route: string | undefined): void {
  if (!route || !navigationRef.isReady()) return;
  // Another tab than the first can be gone back from, and yet the tabs have to stay.
  const isAtStart = navigationRef.getRootState()?.index === 0;
  openNamedRoute(route, undefined, isAtStart ? 'push' : 'replace');
}

function goBack(): void {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}
