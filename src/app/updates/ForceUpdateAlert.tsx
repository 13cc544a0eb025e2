import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AppVersionInfo } from '@/engine/configuration/appVersionInfo';
import { useSubmit } from '@/hooks';
import { useLocalization } from '@/i18n/useLocalization';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { CenterLayer } from '@/kit/overlays/CenterLayer';
import { DialogCard } from '@/kit/overlays/DialogCard';
import { overlaysHeldBack } from '@/kit/overlays/useOverlayShown';
import { openUpdate } from '@/web/openUpdate';
import { updateNote } from './updateNote';

/** Blocks the application until it is updated, a payment that waits for its approval included. */
export function ForceUpdateAlert({ info }: { info: AppVersionInfo | undefined }) {
  return info && <RequiredUpdate info={info} />;
}

function RequiredUpdate({ info }: { info: AppVersionInfo }) {
  const { t } = useLocalization();
  const language = useMessageLanguage();

  // They would lie above, and lead to screens that are closed now.
  useLayoutEffect(() => {
    overlaysHeldBack.set(true);
    return () => overlaysHeldBack.set(false);
  }, []);

  // A phone without a store has nowhere to go.
  const { isBusy, submit: openStore } = useSubmit(() => openUpdate(info.appUrl).catch(() => {}));

  return (
    <View style={styles.aboveAll}>
      <CenterLayer visible inline closeOnScrim={false}>
        <DialogCard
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
      </CenterLayer>
    </View>
  );
}

/** The payment that waits hangs above the pages. */
const styles = StyleSheet.create({
  aboveAll: { ...StyleSheet.absoluteFill, zIndex: 1000, elevation: 1000 },
});
