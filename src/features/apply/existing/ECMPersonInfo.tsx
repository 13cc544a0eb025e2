/*
 * Loads what the issuer knows of the customer, lays it out as labelled rows and saves the step
 * when Next is pressed. That save carries no contact and no code, so it confirms the record as it
 * stands. If the answer brings verdicts on cards, a sheet opens, and going on from it runs the
 * same submit again with the accepted cards. Without verdicts the flow moves to the next step.
 */
import { StyleSheet, View } from 'react-native';
import type { FlatProduct } from '@/engine/configuration/applicationChannel';
import { appStore } from '@/engine/store/appStore';
import { ForbiddenRovuv } from '@/features/application-documents/offers/ForbiddenRovuv';
import { ReviewCard, type ReviewRow } from '@/features/application-documents/offers/ReviewCard';
import { StaffidAndLocation } from '@/features/application-documents/offers/StaffidAndLocation';
import { useLoad, useLocalization, useRefreshData, useSubmit } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { MainButton, Text, VStack } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { APPLY_METHOD_BY_TYPE } from '@/tracking/applicationParams';
import { trackFormStepNext } from '@/tracking/trackFormStep';
import { useRefusedCards } from '../flow/useRefusedCards';
import { savesEnd } from '../flow/useSaveInTurn';
import { countryLabel } from '../personal/nationalities';
import { type ExistingCustomerRecord, type KeptAddress, queryCustomerInfo } from './api';
import { useSaveContact } from './useSaveContact';

type ECMPersonInfoProps = {
  /** Opens the contact step. */
  handlerEdit: () => void;
  /** The step is saved. */
  handlerNext: () => void;
};

/** Shows customers what the issuer knows of them, which they confirm. */
export function ECMPersonInfo({ handlerEdit, handlerNext }: ECMPersonInfoProps) {
  const { t } = useLocalization();
  // Read without subscribing, so a later change in the store doesn't redraw the page by itself.
  // Only the tracking call uses it.
  const { applicationType } = appStore.getState().cardApply;
  const load = useLoad(async (post) => {
    // Nobody confirms what is just being changed. The application that has the change may be a new one.
    await savesEnd();
    // The number is read after the wait, because the save that was waited for may just have put a
    // new one in the store. Read earlier, it would ask for the record without the change.
    return queryCustomerInfo(post, appStore.getState().cardApply.channelApplyNo);
  });
  const save = useSaveContact();

  // The button calls this without cards, the sheet with the accepted ones. Only the first case is
  // tracked, so going on after a refusal doesn't count as a second Next.
  const { isBusy, submit } = useSubmit(async (cards?: FlatProduct[]) => {
    if (!cards) trackFormStepNext('personal_info', APPLY_METHOD_BY_TYPE[applicationType]);
    const { verdicts } = await save({ cards });
    // refusedCards is declared below, since it needs submit and submit needs it. This works
    // because the body runs on a press, after the render has set both; calling submit during the
    // render would throw.
    if (verdicts.length > 0) refusedCards.showVerdicts(verdicts);
    else handlerNext();
  });
  const refusedCards = useRefusedCards(submit);

  return (
    <LoadedPage load={load}>
      {(customer) => (
        <VStack style={styles.step}>
          <Profile customer={customer} onEdit={handlerEdit} />
          <Text color="text-link">* {t('ecm_info_tip')}</Text>
          <MainButton loading={isBusy} onPress={() => submit()}>
            {t('common_next')}
          </MainButton>
          <ForbiddenRovuv {...refusedCards.sheetProps} />
        </VStack>
      )}
    </LoadedPage>
  );
}

function Profile({ customer, onEdit }: { customer: ExistingCustomerRecord; onEdit: () => void }) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const { getDictValue } = useRefreshData();
  // Binds the format and the language, so that both dates in the card are written alike.
  const dateOf = (date: string | undefined) => writeDate(date, 'DD MMM YYYY', language);
  const { passportExpiryDate, residentAddress, billingAddress, incomeYear } = customer;

  // An entry may be undefined: the passport row needs an expiry date, the mailing address row a
  // billing address. Those gaps are filtered out before the card gets its rows, while the other
  // rows stay even when their value is undefined.
  const rows: (ReviewRow | undefined)[] = [
    { label: t('apply_form_name'), value: customer.custName },
    { label: t('apply_form_date_of_birth'), value: dateOf(customer.birthDate) },
    {
      label: t('apply_form_maritial_status'),
      value: getDictValue('MARITAL_STATUS', customer.maritalStatus),
    },
    {
      label: t('apply_form_nationality'),
      value: countryLabel(customer.nationality, getDictValue),
    },
    { label: t('apply_form_id_number'), value: customer.icNumber },
    passportExpiryDate
      ? { label: t('apply_form_passport_expiry_date'), value: dateOf(passportExpiryDate) }
      : undefined,
    { label: t('apply_form_email'), value: customer.email },
    { label: t('apply_manual_mobile_phone'), value: customer.mobile },
    { label: t('apply_form_occupation'), value: getDictValue('PROFESSION', customer.profession) },
    {
      label: t('apply_form_gross_annual_income'),
      value: <KnownAmount value={incomeYear} currency="SGD" fontSize={12} fontWeight="700" />,
    },
    { label: t('ecm_residential_postal'), value: residentAddress?.postal },
    { label: t('apply_form_residential_addr'), value: lineOf(residentAddress) },
    { label: t('ecm_mailing_postal'), value: billingAddress?.postal },
    billingAddress && { label: t('apply_form_mailing_addr'), value: lineOf(billingAddress) },
  ];
  return (
    <ReviewCard
      title={t('apply_form_basic_info')}
      onEdit={onEdit}
      rows={rows.filter((row) => row !== undefined)}
    >
      <View style={styles.referral}>
        <StaffidAndLocation />
      </View>
    </ReviewCard>
  );
}

/**
 * Puts two spaces between the line and the country and leaves out whichever is empty: "ROAD 5"
 * with "SG" gives "ROAD 5  SG", without a country just "ROAD 5". No address at all gives
 * undefined.
 */
const lineOf = (address: KeptAddress | undefined) =>
  address && [address.addressAll, address.country].filter(Boolean).join('  ');

const styles = StyleSheet.create({
  step: { gap: 16 },
  // Has margins of its own.
  referral: { marginHorizontal: -16 },
});
