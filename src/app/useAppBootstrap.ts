import { Image } from 'expo-image';
import { refreshAppConfig } from '@/engine/configuration/refreshAppConfig';
import { answerOf, listOf, record, text } from '@/engine/http/readers';
import { userSlice } from '@/engine/store/slices/userSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useRequestToast } from '@/hooks';
import { useLocalization } from '@/i18n/useLocalization';
import { resolveAssetUri } from '@/kit/display/resolveAssetUri';
import { useDialog } from '@/kit/overlays/useDialog';
import type { Post } from '@/services/requests/post';
import { sharedLists } from '@/services/shared-data/sharedLists';
import { startLoads } from '@/services/shared-data/startLoads';
import { useOnceDrawn } from './useOnceDrawn';

/** The server writes `isVaild`. */
const appNotice = record({
  isVaild: text,
  noticeTitle: text,
  noticeContent: text,
  /** "1": the notice has no button. */
  isForce: text,
});

const contactInfo = record({ email: text, mobile: text });

const imagesToFetch = record({ staticResourceServer: text, precachingResources: listOf(text) });

/**
 * Loads what sign-in and the forms need before any login. Everything starts at once and nothing
 * waits; the request hook tells the user of failures. The home asks again for what has failed.
 */
export function useAppBootstrap(): void {
  const { post } = useRequestToast();
  const { showDialog } = useDialog();
  const { t } = useLocalization();
  const dispatch = useAppDispatch();

  const showNotice = async (post: Post, isLate: boolean) => {
    const path = '/velk-service-user/notice/appNoticeConfig/queryAppNoticeConfig';
    const notice = await post(path).then(answerOf(appNotice));
    if (notice.isVaild !== '1') return;
    showDialog({
      title: notice.noticeTitle,
      content: notice.noticeContent,
      confirmText: t('common_confirm'),
      hideConfirm: notice.isForce === '1',
      hideCancelText: true,
      givesWay: isLate,
    });
  };

  const loadContact = async (post: Post) => {
    const path = '/velk-apply-online/card/apply/queryContactInfo';
    const contact = await post(path).then(answerOf(contactInfo));
    dispatch(userSlice.actions.setContactInfo(contact));
  };

  useOnceDrawn(() =>
    startLoads.begin(post, [
      sharedLists.dictList,
      sharedLists.bankList,
      sharedLists.PHONE_AREA_CODES,
      showNotice,
      loadContact,
      refreshConfiguration,
    ]),
  );
}

/** Only a server that names its images along with their base address has them fetched ahead. */
async function refreshConfiguration(post: Post): Promise<void> {
  const answer = await refreshAppConfig(post);
  const { staticResourceServer, precachingResources } = answerOf(imagesToFetch)(answer);
  if (!staticResourceServer || precachingResources.length === 0) return;
  const addresses = precachingResources.map((uri) => resolveAssetUri(uri, staticResourceServer));
  await Image.prefetch(addresses).catch(() => {});
}
