/*
 * Posts the running version to the server and sorts the answer into nothing, a dialog, or a value
 * returned to the hook's caller. The first drawing and each later change of the application state
 * to active lead to the same check, and a failed one only leaves a console warning. A required
 * update is recorded twice: in a ref for other checks and in state for the caller.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type AppVersionInfo, appVersionInfo } from '@/engine/configuration/appVersionInfo';
import { ENV } from '@/engine/environment/env';
import { answerOf } from '@/engine/http/readers';
import { useRequestToast } from '@/hooks';
import { useLocalization } from '@/i18n/useLocalization';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { useDialog } from '@/kit/overlays/useDialog';
import { onApplicationState } from '@/platform/applicationState';
import { openUpdate } from '@/web/openUpdate';
import { useOnceDrawn } from '../useOnceDrawn';
import { updateNote } from './updateNote';

/**
 * Asks for a newer version at the start and at every return to the application. An optional one is
 * offered in a dialog; a required one is the result, and nothing takes it back.
 */
export function useVersionCheck(): AppVersionInfo | undefined {
  const { post } = useRequestToast();
  const { showDialog } = useDialog();
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const [required, setRequired] = useState<AppVersionInfo>();
  // A ref, because a check still waiting for its answer must see what another has found meanwhile.
  // The state in its closure would be old, and an optional dialog could follow a required update.
  const isRequiredSeen = useRef(false);

  const check = async () => {
    const question = { currentAppVersion: ENV.version };
    const answer = await post('/velk-service-user/settings/launch/v2', question);
    const info = answerOf(appVersionInfo)(answer);
    // An empty `updateContent` counts as no update, even with `force` set and whatever the user's
    // language.
    if (ENV.nodeEnv === 'development' || !info.update || !info.updateContent) return;
    if (info.force) {
      isRequiredSeen.current = true;
      setRequired(info);
    } else if (!isRequiredSeen.current) {
      showDialog({
        givesWay: true,
        title: t('version_update_alert'),
        content: updateNote(info, language),
        onOk: () => openUpdate(info.appUrl),
      });
    }
  };
  // Lets the subscription below, made once with empty dependencies, still reach the `check` of the
  // latest drawing, with its current language and texts.
  const look = useEffectEvent(() => {
    check().catch((failure) => console.warn('[update] not checked', failure));
  });

  useOnceDrawn(() => look());

  useEffect(
    () =>
      onApplicationState((state) => {
        console.info('AppState.change', state);
        if (state !== 'active') return;
        console.info('App has come to the foreground!');
        look();
      }),
    [],
  );

  return required;
}
