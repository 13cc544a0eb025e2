/*
 * Runs the vendor's identity check for an applicant and then moves to the next screen. A press on
 * the button opens a case on the server, stores its data, starts the check with the case's token
 * and stores the result if the check was completed. The application type in the store picks both
 * the kind of check that is requested and where the applicant goes afterwards. A `thirdOrderId` in
 * the route ties the check to an existing order and shows the page without the wrapper for chosen
 * cards.
 */
import { StyleSheet } from 'react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { appStore } from '@/engine/store/appStore';
import {
  APPLICATION_TYPE,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import {
  isCompletedCheck,
  useHeaderBack,
  useIdentityCheck,
  useLocalization,
  useRequestToast,
  useStaysOpen,
  useSubmit,
} from '@/hooks';
import { Container, Divider, FormCard, FormCardBody, MainButton, Text, useToast } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import type { IdentityCheckResult } from '@/platform/identityCheck';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import { openIdentityCase } from '@/services/requests/identityCase';
import { appliedCardNames } from '@/tracking/applicationParams';
import { trackCardApplication } from '@/tracking/trackCardApplication';
import { ForChosenCards } from '../flow/ForChosenCards';

export type IdentityCheckParams = { thirdOrderId?: string } | undefined;

/**
 * Maps the application type to the `applyType` of the request. A type that isn't listed here gives
 * undefined.
 */
const CHECK_OF: Readonly<Record<number, number>> = {
  [APPLICATION_TYPE.MANUAL]: 1,
  [APPLICATION_TYPE.JUMIO]: 1,
  [APPLICATION_TYPE.SUPPLEMENT]: 3,
};
const { setJumioApplyNo, setJumioInfo, setJumioWorkflowData } = cardApplyProcessSlice.actions;

/** Has the vendor check the applicant's passport and face. The form follows, however that ends. */
export function ApplyIDVerification({
  navigation,
  route,
}: RouteScreenProps<'ApplyIDVerification'>) {
  const { t } = useLocalization();
  const thirdOrderId = route.params?.thirdOrderId;
  const { isBusy, submit } = useApplicantCheck(thirdOrderId, () => {
    // The type is read from the store when the check has ended, not when the page was drawn, so a
    // change made in between counts.
    const { applicationType } = appStore.getState().cardApply;
    if (applicationType === APPLICATION_TYPE.JUMIO) navigation.navigate('ApplyCardJumio');
    else navigation.goBack();
  });
  // Without a screen to go back to, the tab bar takes this one's place.
  useHeaderBack(() => {
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.replace('TabBar');
  });

  const page = (
    <Container scroll contentContainerStyle={styles.page}>
      <FormCard>
        <FormCardBody style={styles.card}>
          <Text variant="heading-xs" numberOfLines={2}>
            {t('apply_jumio_passportTitle')}
          </Text>
          <Text variant="body-md" color="text-sec">
            {t('apply_jumio_passportDesc1')}
          </Text>
          <Text variant="body-md" color="text-sec">
            {t('apply_jumio_passportDesc2')}
          </Text>
          <Text variant="body-md" color="text-sec">
            {t('apply_jumio_passportDesc3')}
          </Text>
          <Divider />
          <MainButton loading={isBusy} onPress={submit}>
            {t('apply_jumio_vertify')}
          </MainButton>
        </FormCardBody>
      </FormCard>
    </Container>
  );
  // A check that was asked for by its number is for no choice of cards.
  if (thirdOrderId) return page;
  return <ForChosenCards method={APPLICATION_TYPE.JUMIO}>{page}</ForChosenCards>;
}

/** One check at a time. `moveOn` follows each that ran to an end, passed or not. */
function useApplicantCheck(thirdOrderId: string | undefined, moveOn: () => void) {
  const { post } = useRequestToast();
  const toast = useToast();
  const isOpen = useStaysOpen();
  const check = useIdentityCheck();

  const report = (result: 'success' | 'failed', error_code?: string) =>
    trackCardApplication('jumioAuthComplete', {
      apply_method: 'jumio',
      result,
      ...(error_code && { error_code }),
      card_name: appliedCardNames(),
    });

  const takeResult = (result: IdentityCheckResult) => {
    const { code, message, data } = result;
    // The result must be in the store before `moveOn`, which may open the form that follows. A
    // check that wasn't completed stores nothing and shows its message, but moves on just the
    // same.
    if (isCompletedCheck(result)) {
      appStore.dispatch(setJumioInfo(data));
      report('success');
    } else {
      report('failed', code || 'unknown');
      toast.show({ title: message });
    }
    moveOn();
  };

  return useSubmit(async () => {
    const settings = appConfigCache.get().jumioSet;
    // `applyNo` is left blank because the case itself brings the number, which is stored below.
    const identityCase = await forSameCustomer(
      openIdentityCase(post, {
        workflowKeyType: settings.workflowKeyType,
        applyType: CHECK_OF[appStore.getState().cardApply.applicationType],
        thirdOrderId,
        applyNo: '',
        settings,
      }),
    );
    // The applicant may leave while the case is being opened. Then nothing is stored and the check
    // doesn't start.
    if (!isOpen()) return;
    // The case and its number go into the store before the check begins, so they are there even if
    // it fails.
    appStore.dispatch(setJumioWorkflowData(identityCase));
    appStore.dispatch(setJumioApplyNo(identityCase.applyNo));
    const result = await check(identityCase.token, settings.datacenter);
    // No result at all is reported as a failure but doesn't call `moveOn`, so the page stays and
    // the applicant can press again.
    if (result) takeResult(result);
    else report('failed', 'sdk_error');
  });
}

const styles = StyleSheet.create({
  page: { paddingVertical: 16 },
  card: { gap: 12 },
});
