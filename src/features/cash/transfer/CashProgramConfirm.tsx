/*
 * Shows a priced transfer for a last look and starts its payment. The route's params carry the
 * transfer; one without a paying card closes the screen. Otherwise a press of the button finishes
 * the uploads, validates the form and hands its values to the payment hook, which also supplies
 * the props of the code panel and the ref of the expiry field. The note and document are asked for
 * only when the transfer needs certification. Each step waits for the one before, and a failure at
 * any of them stops the payment.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { semanticColors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { leaveScreen } from '@/engine/navigation/navigationRef';
import { finishUploads } from '@/features/application-documents/offers/finishUploads';
import { UploadComponent } from '@/features/application-documents/offers/UploadComponent';
import { CardListHeader } from '@/features/cards/offers/CardListHeader';
import { OTPInputPanel } from '@/forms/codeSheet/OTPInputPanel';
import { createValidationResolver, FormInput, useAppForm } from '@/forms/form';
import { FormPage } from '@/forms/form/FormPage';
import { useOptionLabel } from '@/forms/form/fieldOptions';
import { useLocalization, useSubmit } from '@/hooks';
import {
  Divider,
  FormCard,
  FormCardBody,
  FormCardHeader,
  ListItem,
  MainButton,
  Text,
  useToast,
  VStack,
} from '@/kit';
import { AmountItem } from '@/kit/display/AmountItem';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { ExpairyTime } from '../offers/ExpairyTime';
import { PayeeCard } from '../payees';
import { PLAIN_TEXT } from './transferRules';
import { type Certification, useOrderPayment } from './useOrderPayment';
import type { PricedTransfer } from './useTransferCheck';

/** Shows what a transfer costs, orders it and has it paid. */
export function CashProgramConfirm({ route }: RouteScreenProps<'CashProgramConfirm'>) {
  const { key, params: transfer } = route;
  // Leaving is a side effect, so it waits until after the render. Until the screen is gone, the
  // same test below renders nothing.
  useEffect(() => {
    if (!transfer?.payerCard) leaveScreen(key);
  }, [key, transfer]);
  // The split into two components keeps the hooks of the form and the payment from running without
  // a transfer, which they read straight away.
  return transfer?.payerCard ? <Confirmation transfer={transfer} routeKey={key} /> : null;
}

function Confirmation({ transfer, routeKey }: { transfer: PricedTransfer; routeKey: string }) {
  const { t } = useLocalization();
  const toast = useToast();
  // needCertification decides both the validation rules and whether their fields are drawn. The
  // two must agree, or the form would refuse to submit over fields that the customer can't see.
  const { payerCard, payee, needCertification } = transfer;
  // These three belong to one payment: printed is attached to the expiry field, cvvCheck takes the
  // validated values, and codePanel is spread onto the panel at the end of the page.
  const { printed, cvvCheck, codePanel } = useOrderPayment(transfer, routeKey);
  // With certification, the empty defaults fail both rules, so one document and a note are
  // required. "Rent 50%" matches PLAIN_TEXT, while "Rent!" doesn't, as the exclamation mark is not
  // among its characters. Without certification there is no schema, and the defaults go through as
  // they are.
  const { control, handleSubmit } = useAppForm<Certification>({
    defaultValues: { certificationDocUrl: [], notes: '' },
    resolver: createValidationResolver(({ object, array, string }) =>
      needCertification
        ? object({
            certificationDocUrl: array().min(1, t('apply_manual_upload_required_tip')),
            notes: string().required().matches(PLAIN_TEXT, t('remitto_cash_comments_rule2')),
          })
        : null,
    ),
  });

  // Uploads come first because the rules count the entries of certificationDocUrl. A falsy result
  // ends the submit before anything is validated or paid.
  const { isBusy, submit } = useSubmit(async () => {
    // One that failed has been told of.
    if (!(await finishUploads(control))) return;
    // handleSubmit returns a function, hence the call at the end. Awaiting it keeps this action
    // running until cvvCheck has settled, rather than ending while the payment is still starting.
    await handleSubmit(async (certification) => {
      // PLAIN_TEXT allows spaces and line breaks, so a note of three spaces can match it. Trimming
      // leaves an empty text here, and the customer gets the toast instead of a payment.
      if (needCertification && !certification.notes.trim()) {
        toast.show({ title: t('remitto_cash_comments_rule2') });
      } else await cvvCheck(certification);
    })();
  });

  return (
    <FormPage>
      <Summary transfer={transfer} />
      {needCertification && (
        <>
          <VStack style={styles.document}>
            <Text variant="body-md">{t('remitto_needCertification_tip')}</Text>
            <UploadComponent
              control={control}
              name="certificationDocUrl"
              projectName="REMITTO_CREATE_ORDER"
              componentType="OtherUpload"
              pickerType="all"
              limit={1}
            />
          </VStack>
          <FormCard>
            <FormCardHeader hideDivider>
              <Text variant="heading-xxs">
                <Text variant="heading-xxs" color="text-error">
                  *
                </Text>
                {`${t('remitto_notes')} ${t('remitto_required')}`}
              </Text>
            </FormCardHeader>
            <FormCardBody>
              <FormInput
                control={control}
                name="notes"
                errorLabel={t('remitto_notes')}
                placeholder={t('remitto_cash_comments_rule2')}
                multiline
                minHeight={70}
                maxLength={50}
              />
            </FormCardBody>
          </FormCard>
        </>
      )}
      <FormCard>
        <FormCardHeader hideDivider>{t('remitto_cash_bank')}</FormCardHeader>
        <FormCardBody>{payee.bankCode ? <PayeeCard {...payee} /> : null}</FormCardBody>
      </FormCard>
      <FormCard>
        <FormCardHeader hideDivider>{t('remitto_cash_card')}</FormCardHeader>
        <FormCardBody>
          <CardListHeader card={payerCard} />
          <ExpairyTime ref={printed} isBusy={isBusy} />
        </FormCardBody>
      </FormCard>
      <MainButton loading={isBusy} onPress={submit}>
        {t('remitto_confirm_title')}
      </MainButton>
      <OTPInputPanel {...codePanel} />
    </FormPage>
  );
}

function Summary({ transfer }: { transfer: PricedTransfer }) {
  const { t } = useLocalization();
  const labelOf = useOptionLabel();
  const { currency, feeAmount, totalAmount, receiveAmount, transferPurpose } = transfer;
  // Each label is both the translation key and the React key, so it must stay unique. The rest of
  // an entry is spread onto AmountItem, and "as const" keeps the keys and colours as literal types
  // instead of plain strings.
  const amounts = [
    { label: 'remitto_cash_fee', value: feeAmount, color: 'text-error' },
    { label: 'remitto_cash_transfer', value: totalAmount, color: 'text-error' },
    { label: 'remitto_confirm_amt', value: receiveAmount, color: 'text-default' },
  ] as const;
  return (
    <FormCard>
      <FormCardBody style={styles.rows}>
        {amounts.map(({ label, ...amount }) => (
          <AmountItem key={label} label={t(label)} currency={currency} {...amount} />
        ))}
        <ListItem label={t('remitto_transfer_purpose')} value={labelOf(transferPurpose)} />
        <Divider />
        <VStack style={styles.charges}>
          <Text variant="subtitle-sm">{t('remitto_charges_title')}</Text>
          <Text variant="body-sm" color="text-sec">
            {t('remitto_cash_tips')}
          </Text>
        </VStack>
      </FormCardBody>
    </FormCard>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 0 },
  charges: { gap: 4, paddingTop: 12 },
  document: {
    gap: 12,
    padding: 16,
    borderRadius: radius.xxs,
    backgroundColor: semanticColors['background-warning-subdued'],
  },
});
