/*
 * Loads the customer's record, lets them confirm the name on the card and the consents, and then
 * saves and submits the application. CardForm holds the fields and their validation, while
 * useSubmission supplies the tracking events and the requests, which useHandIn runs in order. The
 * save reads the application from the store when it starts. Submission and result use the
 * application passed to them instead, because another one may have been begun by then.
 */
import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { replaceScreen, routeHome } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { useAppSelector } from '@/engine/store/useAppSelector';
import {
  type ConsentValues,
  consentSchema,
} from '@/features/application-documents/offers/consentStep';
import { DeclarationConsentSection } from '@/features/application-documents/offers/DeclarationConsentSection';
import { createValidationResolver, useAppForm } from '@/forms/form';
import { useLoad, useLocalization, useRequestToast } from '@/hooks';
import { MainButton, VStack } from '@/kit';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { buildSettings } from '@/platform/buildSettings';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import { APPLY_METHOD_BY_TYPE, appliedCardNames } from '@/tracking/applicationParams';
import { trackCardApplication } from '@/tracking/trackCardApplication';
import { cardNameOf, cardNameRule } from '../card/cardName';
import { NameOnCard } from '../card/NameOnCard';
import { submissionEvents } from '../declaration/submissionEvents';
import { useConsents } from '../declaration/useConsents';
import { useHandIn } from '../declaration/useHandIn';
import { programmeFields, referralFields, staffFields } from '../flow/applicationFlows';
import { isLiteApplication } from '../flow/mainProduct';
import { useSaveInTurn } from '../flow/useSaveInTurn';
import {
  type ExistingCustomerRecord,
  queryCustomerInfo,
  saveExistingApplication,
  submitExistingApplication,
} from './api';

type CardValues = ConsentValues & { preNameOnCard?: string };

/** Takes the name on the card and the consents, and hands the application in. */
export function ECMCardPersonal() {
  // Read without a subscription: a change of the number alone doesn't render this again.
  const { channelApplyNo } = appStore.getState().cardApply;
  const load = useLoad((post) => queryCustomerInfo(post, channelApplyNo));
  return <LoadedPage load={load}>{(customer) => <CardForm customer={customer} />}</LoadedPage>;
}

/**
 * Mounted only with a loaded record, so the name has its default from the first render: the
 * earlier name on a card, or the customer's own name if there is none.
 */
function CardForm({ customer }: { customer: ExistingCustomerRecord }) {
  const { t } = useLocalization();
  const cards = useAppSelector(({ cardApply }) => cardApply.appliedRovuv);
  const face = useAppSelector(({ cardApply }) => cardApply.applyExtraParms?.selCardFaceCode);
  const consents = useConsents();
  const { showMarlowFlag, showHarbrook } = consents;
  // The name rule gets the same flag that hides the name field below. The two must stay in step,
  // or a field that nobody can see could block the form.
  const { control, getValues, handleSubmit, watch } = useAppForm<CardValues>({
    mode: 'onBlur',
    resolver: createValidationResolver((validator) =>
      consentSchema(
        t,
        showMarlowFlag,
        showHarbrook,
      )(validator).shape({ preNameOnCard: cardNameRule(validator, t, showHarbrook) }),
    ),
  });
  const { isBusy, handIn, refuse } = useSubmission(consents);

  // Valid values go to handIn. Otherwise refuse reports the attempt; it reads the values itself,
  // because the callback for invalid input receives the errors first. Both report the click.
  return (
    <VStack style={styles.step}>
      <NameOnCard
        control={control}
        defaultValue={cardNameOf(customer.preNameOnCard || customer.custName)}
        isHidden={showHarbrook}
        hasBlackText={() => face === buildSettings.lightCardFace}
      />
      <DeclarationConsentSection
        control={control}
        watch={watch}
        isHundred={isLiteApplication(cards)}
        {...consents}
      />
      <MainButton loading={isBusy} onPress={handleSubmit(handIn, () => refuse(getValues()))}>
        {t('common_next')}
      </MainButton>
    </VStack>
  );
}

/**
 * Connects this form's tracking and requests to useHandIn, whose isBusy, handIn and refuse it
 * returns unchanged.
 */
function useSubmission(consents: ReturnType<typeof useConsents>) {
  const { t } = useLocalization();
  const { key: routeKey } = useRoute();
  const { post } = useRequestToast();
  const method = APPLY_METHOD_BY_TYPE[appStore.getState().cardApply.applicationType];
  // With isSignUp false, the sign-up events inside submissionEvents are skipped and just the card
  // events are sent.
  const events = submissionEvents({
    method,
    completedSteps: '1,4',
    missingSteps: '2,3',
    isSignUp: false,
  });
  // The effect event sees the current consents without being a dependency, so the view is reported
  // on mount and not again when a consent flag changes.
  const reportShown = useEffectEvent(() => events.shown(consents.showMarlowFlag));
  useEffect(() => reportShown(), []);

  return useHandIn<CardValues>({
    events,
    consents,
    save: useSaveInTurn(async (values: CardValues) => {
      const application = appStore.getState().cardApply;
      // The order of the spreads decides: the fields named here replace those passed through, and
      // what the applicant entered comes last and wins over everything before it.
      const saving = saveExistingApplication(post, {
        ...application.passthrough,
        stepNo: 2,
        channelApplyNo: application.channelApplyNo,
        cardAndProductList: application.appliedRovuvFlat,
        ...programmeFields(application),
        ...staffFields(application),
        ...referralFields(application),
        ...values,
      });
      return forSameCustomer(saving);
    }),
    // The number is the one the save returned, if it returned one. If the form began with A1 and
    // the save answers A2, A2 is submitted; without a number in the answer it stays A1.
    submit: ({ passthrough, channelApplyNo }) =>
      submitExistingApplication(post, { ...passthrough, channelApplyNo }),
    // Runs only while this form is still open for the same application. The names and the number
    // come from the argument, so the tracked result belongs to what was submitted.
    onSubmitted: (application) => {
      trackCardApplication('resultPageView', {
        apply_method: method,
        card_name: appliedCardNames(application),
        application_id: application.channelApplyNo || undefined,
        result: 'success',
      });
      // The form gives way to the result instead of staying beneath it; routeKey tells which
      // screen is to be replaced.
      replaceScreen(routeKey, 'ResultPage', {
        status: 'success',
        title: t('apply_guide_apply_success'),
        desc: t('apply_guide_apply_success_tip'),
        btnText: t('apply_guide_apply_success_btn'),
        btnFun: routeHome,
      });
    },
  });
}

const styles = StyleSheet.create({ step: { gap: 16 } });
