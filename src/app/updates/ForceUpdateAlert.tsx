import { useEffect } from 'react';
import type { AppVersionInfo } from '@/engine/configuration/appVersionInfo';
import { useSubmit } from '@/hooks';
import { useLocalization } from '@/i18n/useLocalization';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { Dialog } from '@/kit/overlays/Dialog';
import { onSystemBack } from '@/platform/systemBack';
import { openUpdate } from '@/web/openUpdate';
import { updateNote } from './updateNote';

/** Blocks the application until it is updated. */
export function ForceUpdateAlert({ info }: { info: AppVersionInfo | undefined }) {
  return info && <RequiredUpdate info={info} />;
}

function RequiredUpdate({ info }: { info: AppVersionInfo }) {
  const { t } = useLocalization();
  const language = useMessageLanguage();

  useEffect(() => onSystemBack(() => true), []);

  // A phone without a store has nowhere to go.
  const { isBusy, submit: openStore } = useSubmit(() => openUpdate(info.appUrl).catch(() => {}));

  return (
    <Dialog
      isOpen
      inline
      showClose={false}
      title={t('version_update_alert')}
      body={updateNote(info, language)}
      primary={{
        label: t('version_update_button'),
        onPress: openStore,
        loading: isBusy,
        disabled: isBusy,
      }}
    />
  );
}
