/*
 * Offers two ways into an application. The first row hands over to the sign-on; the second
 * restores the saved application and then opens the manual form. Each row has its own submit, and
 * only the second shows its progress in the row.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { withoutQuery } from '@/engine/utilities/withoutQuery';
import { useLoadingToast, useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { Container } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { getInitialAddress } from '@/platform/links';
import { startSignOn } from '../journey/methodDispatch';
import { resumeSavedApplication } from '../journey/savedDraft';
import { MethodSelectRow } from '../offers/MethodSelectRow';

/** Two ways to apply, one of which goes on with the form that was left last. */
export function ApplyEntrySelect({ navigation }: RouteScreenProps<'ApplyEntrySelect'>) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const showLoading = useLoadingToast();

  useEffect(() => {
    // The query is cut off before logging, so its parameters stay out of the log. A missing
    // address is passed on as it is, without a call to `withoutQuery`.
    void getInitialAddress().then((address) => {
      console.info('ApplyEntrySelect', { link: address && withoutQuery(address) });
    });
  }, []);

  const { submit: signOn } = useSubmit(() => startSignOn({ post, showLoading }));

  // The form opens after the draft is restored, so a failure there opens nothing. The focus is
  // asked after the wait: someone who has moved on meanwhile does not get the form over another
  // screen. `navigate` keeps this page beneath the form.
  const { submit: resume, isBusy } = useSubmit(async () => {
    await resumeSavedApplication(post);
    if (navigation.isFocused()) navigation.navigate('ApplyCardManual');
  });

  return (
    <Container scroll contentContainerStyle={styles.content}>
      <MethodSelectRow
        img="/apply-method-2.png"
        title={t('apply_new_rovuv')}
        tips={[t('apply_new_rovuv_cont'), t('apply_new_rovuv_cont1')]}
        btnText={t('apply__retrieve_singpass')}
        onPress={signOn}
      />
      <MethodSelectRow
        img="/applycard/apply-method-3.png"
        title={t('apply_manual_for_foreigner')}
        tips={[t('apply_manual_manual_fill_up'), t('apply_manual_7_14_process')]}
        btnText={t('apply_manual_submission')}
        loading={isBusy}
        onPress={resume}
      />
    </Container>
  );
}

const styles = StyleSheet.create({ content: { gap: 16, paddingVertical: 16 } });
