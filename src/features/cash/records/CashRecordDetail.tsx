/*
 * Shows one loan application by its applyNo, with a way to its instalments and to customer
 * service. CashRecordDetail loads the application and hands it to Details once it is there, so the
 * parts below can rely on having a loan, though many of its fields may be missing. What
 * fundraStatusView makes of the status decides on the notice, the footer button, the disclaimer
 * and the hint on early settlement. A status it doesn't know gives undefined, and those parts then
 * stay away.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import type { ServerAmount } from '@/engine/store/records/currency';
import { CardListHeader } from '@/features/cards/offers/CardListHeader';
import { useOpenCard } from '@/features/cards/offers/useOpenCard';
import { HomeLinkWeChat } from '@/features/customer-service/offers/HomeLinkWeChat';
import { useHelpDialog } from '@/features/customer-service/offers/useHelpDialog';
import { useLoad, useLocalization, useReadCards, useSubmit } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import {
  Box,
  Container,
  Divider,
  HStack,
  ListItem,
  Notification,
  resolveAssetUri,
  Text,
  useToast,
} from '@/kit';
import { AmountItem } from '@/kit/display/AmountItem';
import { LoadingSkeleton } from '@/kit/display/EmptyStatus';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { TimeItem } from '@/kit/display/TimeItem';
import { WarningHint } from '@/kit/display/WarningHint';
import { FooterButton } from '@/kit/layout/FooterButton';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { trackFundraApplication } from '@/tracking/trackFundraApplication';
import { type FundraApplicationDetail, fetchApplication } from '../api';
import { findLoanCard } from './findLoanCard';
import { fundraStatusView, noticeText, STATUS_COLOR, visibleStatus } from './fundraStatus';

/** A loan that was applied for: its plan, where the money goes, and how to pay it back. */
export function CashRecordDetail({ route }: RouteScreenProps<'CashRecordDetail'>) {
  const { applyNo } = route.params;
  // The number is also the key of the load, which ties the result to this one application.
  const loan = useLoad((post) => fetchApplication(post, applyNo), { key: applyNo });
  // Stands outside LoadedPage because it has to see the change from no data to data.
  useViewReport(loan.data);
  return (
    <LoadedPage load={loan} placeholder={<LoadingSkeleton lines={3} />}>
      {(details) => <Details loan={details} />}
    </LoadedPage>
  );
}

/**
 * Puts the page together from the loaded application. With status 2 it has the footer button and
 * the hint on early settlement; with status 1 it has neither.
 */
function Details({ loan }: { loan: FundraApplicationDetail }) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const notices = useAppConfig((config) => config.fundraApplyStatusNotice);
  const { submit: openCardDetail, isBusy: isOpening } = useOpenLoanCard(loan);
  const { payeeAccountInfo: account } = loan;
  const status = fundraStatusView(loan.status);
  // The tone is also the name of the notice's slot: status 1 has the tone 'submitted' and so takes
  // the submitted text in the customer's language. An unknown status gives undefined and a missing
  // text gives '', and neither draws a notification.
  const notice = status && noticeText(notices, status.tone, language);
  return (
    <Container
      scroll
      contentContainerStyle={styles.page}
      footer={
        status?.isRunning && (
          <FooterButton loading={isOpening} onPress={openCardDetail}>
            {t('cash_detail_instalment_records')}
          </FooterButton>
        )
      }
    >
      <Box card style={styles.card}>
        <LoanCard loan={loan} />
      </Box>
      {notice ? <Notification type="info" message={notice} /> : null}
      <Plan loan={loan} />
      <Box card style={styles.facts}>
        <Text variant="heading-xs" style={styles.heading}>
          {t('cash_detail_payee')}
        </Text>
        <OptionalFact label={t('cash_detail_payee_name')} value={account?.userName} />
        <OptionalFact label={t('cash_detail_payee_bank')} value={account?.bankName} />
        <OptionalFact label={t('cash_detail_payee_account')} value={account?.bankNo} />
      </Box>
      {status?.isRunning && <EarlySettlement />}
    </Container>
  );
}

function LoanCard({ loan }: { loan: FundraApplicationDetail }) {
  // Without cardInfo all three are undefined, and the header is drawn with what remains.
  const { cardIcon, cardName, cardNo } = loan.cardInfo ?? {};
  const server = useAppConfig((config) => config.staticResourceServer);
  // Only an icon that exists is resolved against the server for static resources, so a missing one
  // stays missing instead of becoming an address.
  const cardImage = cardIcon && resolveAssetUri(cardIcon, server);
  return <CardListHeader card={{ cardImage, cardProductName: cardName, dispalyCardNo2: cardNo }} />;
}

/**
 * Draws the figures of the loan. Amounts and terms are shown for every loan, whereas the rate goes
 * through OptionalFact, since a loan may have none.
 */
function Plan({ loan }: { loan: FundraApplicationDetail }) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const notices = useAppConfig((config) => config.fundraApplyStatusNotice);
  const status = fundraStatusView(loan.status);
  // Has a slot of its own beside the one for the tone, so a running loan can show both a notice at
  // the top and this text under its figures. It is false, undefined or '' where there is nothing
  // to say, and all three draw nothing.
  const disclaimer = status?.isRunning && noticeText(notices, 'approvedDisclaimer', language);
  // Uses || and not ??, so that an empty currency also falls back to SGD.
  const amount = (label: MessageKey, value: ServerAmount | undefined) => (
    <AmountItem label={t(label)} value={value} currency={loan.currency || 'SGD'} />
  );
  return (
    <Box card style={styles.facts}>
      <HStack style={[styles.row, styles.heading]}>
        <Text variant="heading-xs">{t('cash_detail_plan')}</Text>
        {status && (
          <Text variant="subtitle-sm" color={STATUS_COLOR[status.tone]}>
            {t(status.label)}
          </Text>
        )}
      </HStack>
      {amount('cash_detail_amount', loan.loanCash)}
      <ListItem
        label={t('cash_detail_terms')}
        value={
          loan.stageCount ? t('cash_records_terms_months', { n: `${loan.stageCount}` }) : undefined
        }
      />
      <TimeItem label={t('cash_detail_apply_date')} value={loan.applyTime} format="YYYY-MM-DD" />
      <OptionalFact
        label={t('cash_detail_rate')}
        value={loan.rate ? `${loan.rate}% p.a.` : undefined}
      />
      {amount('cash_detail_first_refund', loan.firstRefund)}
      {amount('cash_detail_month_refund', loan.monthRefund)}
      {amount('cash_detail_total_refund', loan.totalRefund)}
      {amount('cash_detail_service_fee', loan.serviceCash)}
      {disclaimer ? (
        <>
          <Divider />
          <WarningHint text={disclaimer} style={styles.disclaimer} />
        </>
      ) : null}
    </Box>
  );
}

/** What some loans don't have, and which isn't to read as unknown then. */
function OptionalFact({ label, value }: { label: string; value: string | undefined }) {
  // The empty Text takes the place of undefined and of '' alike, so that ListItem has a value to
  // draw in both cases.
  return <ListItem label={label} value={value || <Text />} />;
}

/** Only customer service can settle a loan before its end. */
function EarlySettlement() {
  const { t } = useLocalization();
  const navigation = useNavigation();
  // The link and the dialog share this state: pressing the link opens the dialog, and the dialog's
  // onClose closes it again.
  const help = useHelpDialog();
  return (
    <>
      <Text variant="body-sm" color="text-sec" textAlign="center">
        {t('cash_detail_prepay_prompt')}
        <Text variant="body-sm" color="text-link" role="link" onPress={help.open}>
          {t('cash_detail_contact_service')}
        </Text>
      </Text>
      <HomeLinkWeChat isOpen={help.isOpen} navigation={navigation} onClose={help.close} />
    </>
  );
}

/** Opens the card whose statements have the instalments. */
function useOpenLoanCard({ cardInfo }: FundraApplicationDetail) {
  const { t } = useLocalization();
  const toast = useToast();
  const navigation = useNavigation();
  const readCards = useReadCards();
  const openCard = useOpenCard();
  // Reads the cards on each press and not with the page. isBusy, which useSubmit gives back,
  // drives the loading state of the footer button.
  return useSubmit(async () => {
    // A failed read becomes undefined, which must stay distinct from an empty list: the first asks
    // the customer to try again, the second says that the card wasn't found.
    const cards = await readCards().catch(() => undefined);
    // The customer may have gone elsewhere meanwhile.
    if (!navigation.isFocused()) return;
    // Looks for the whole number first and then for the last four digits, so a loan on ****1234
    // still finds a card shown as 5555 **** 1234. A loan without a card number finds none.
    const card = cards && findLoanCard(cards, cardInfo?.cardNo);
    if (card) openCard(card);
    else toast.show({ title: t(cards ? 'cash_detail_card_not_found' : 'common_failed_try_again') });
  });
}

/**
 * Reports the view when the application arrives, not when the page opens, since the status isn't
 * known before. Newer data for a loan that is already there doesn't count as another view.
 */
function useViewReport(loan: FundraApplicationDetail | undefined): void {
  const hasArrived = loan !== undefined;
  // As an effect event it reads the loan of the latest render, so the effect doesn't have to
  // depend on the loan itself.
  const report = useEffectEvent(() =>
    trackFundraApplication('applicationDetailPageView', {
      visible_status: visibleStatus(loan?.status),
    }),
  );
  // Runs again only when hasArrived changes, and does nothing while it is false.
  useEffect(() => {
    if (hasArrived) report();
  }, [hasArrived]);
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingVertical: 16 },
  card: { paddingVertical: 16 },
  facts: { paddingTop: 16, paddingBottom: 8 },
  heading: { marginBottom: 4 },
  disclaimer: { paddingVertical: 12 },
  row: { alignItems: 'center', justifyContent: 'space-between', gap: 16 },
});
