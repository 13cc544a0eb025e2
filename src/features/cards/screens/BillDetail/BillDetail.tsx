/*
 * Shows one transaction that was put in the store beforehand: what it cost, its facts and, for a
 * payment that repays a loan, how far that loan is repaid. The line is read once and handed down
 * as a prop, while the card comes from a hook of its own. A line takes one of two ways: one with a
 * loan order is reported to tracking and gets the loan section, and another may have the server
 * asked for an instalment offer. An offer brings up the footer button, and its candidate becomes
 * the parameters of the next page.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { isUserFrozen } from '@/engine/configuration/cardBlockFlag';
import { appStore } from '@/engine/store/appStore';
import type {
  CreditCardRecord,
  StatementTransactionRecord,
} from '@/engine/store/records/cardRecords';
import { merchantNameProcessor } from '@/engine/utilities/merchantNameProcessor';
import { useLoadingToast, useLocalization, useRequestToast } from '@/hooks';
import { Box, Container, Divider, ListItem, Text, VStack } from '@/kit';
import { AmountItem } from '@/kit/display/AmountItem';
import { TextTime } from '@/kit/display/TextTime';
import { TimeItem } from '@/kit/display/TimeItem';
import { FooterButton } from '@/kit/layout/FooterButton';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { trackFundraApplication } from '@/tracking/trackFundraApplication';
import { checkInstalment } from '../../api';
import { CardListHeader } from '../../offers/CardListHeader';
import type { InstalmentCandidate } from '../../offers/instalmentCandidate';
import { useCardOfScreen } from '../../offers/useCardOfScreen';
import { askedMoney, isPosted, type Money, negated, postedMoney } from '../../statementRules';
import { useCardChanges } from '../../useCardChanges';
import { FundraInstalmentSection } from './FundraInstalmentSection';

type LineProps = { line: StatementTransactionRecord };

/** Everything there is to know of the selected payment. */
export function BillDetail({ navigation }: RouteScreenProps<'BillDetail'>) {
  const { t } = useLocalization();
  // Another one may be selected by the time that the customer comes back.
  const [line] = useState(() => appStore.getState().creditCard.selBillDetail);
  const card = useCardOfScreen();
  // Both hooks stand before the early return, since React needs the same hooks in the same order
  // at each render. That is why they take a line that may be undefined.
  const instalment = useInstalmentOffer(line, card);
  useLoanReport(line);
  if (!line) return null;

  const openInstalment = () => {
    // The type lets an offer come without a candidate, and a press then does nothing.
    const { candidate } = instalment;
    if (candidate) navigation.navigate('PartivoPage', { installType: 'AR', ...candidate });
  };
  // An empty order id is falsy, so it shows no loan section, just like a missing one.
  const loanOrder = loanOrderOf(line);
  return (
    <Container
      scroll
      contentContainerStyle={styles.page}
      footer={
        instalment.isOffered &&
        !isUserFrozen(card?.cardBlockFlag) && (
          <FooterButton onPress={openInstalment}>{t('Partivo_apply')}</FooterButton>
        )
      }
    >
      {card && (
        <CardListHeader
          card={card}
          cardNoPrefix={t('statement__card_no') + t('common_label_sep')}
          cardNo={line.statementDate ? line.displayCardNo2 : line.displayCardNo}
        />
      )}
      <Box card style={styles.card}>
        <Text variant="heading-xs">{merchantNameProcessor(line.merchantName ?? '')}</Text>
        <TextTime
          value={line.transactionDateTime}
          showTime
          variant="body-sm"
          color="text-sec"
          style={styles.time}
        />
        <Divider style={styles.divider} />
        <Amounts line={line} />
        <Facts line={line} />
      </Box>
      {loanOrder && <FundraInstalmentSection orderId={loanOrder} />}
    </Container>
  );
}

/** What the merchant asked for and what it came to; of a pending payment that isn't known yet. */
function Amounts({ line }: LineProps) {
  const { t } = useLocalization();
  // Built once and placed by either branch: after the posted amount when the line is posted,
  // before it when it is pending.
  const asked = (
    <Amount label={t('bill_detail__transaction')} line={line} money={askedMoney(line)} />
  );
  if (isPosted(line)) {
    return (
      <>
        <Amount label={t('bill_detail__posted1')} line={line} money={postedMoney(line)} />
        {asked}
      </>
    );
  }
  return (
    <>
      {asked}
      <Amount
        label={t('bill_detail__posted2')}
        note={t('bill_detail__posted2_sub')}
        line={line}
        money={postedMoney(line)}
      />
    </>
  );
}

function Amount({
  label,
  note,
  line,
  money,
}: LineProps & { label: string; note?: string; money: Money }) {
  // Only the exact code 'C' turns the sign and the colour, so a credit of 5 goes through negated.
  // A missing code shows as a plain debit.
  const isCredit = line.debitCreditIndcator === 'C';
  return (
    <VStack>
      <AmountItem
        label={label}
        {...(isCredit ? negated(money) : money)}
        color={isCredit ? 'text-success' : 'text-default'}
      />
      {note && (
        <Text variant="body-sm" color="text-ter" style={styles.note}>
          {note}
        </Text>
      )}
    </VStack>
  );
}

/**
 * The date and the type keep their rows even without a value, whereas the three identifiers lose
 * theirs when they are empty.
 */
function Facts({ line }: LineProps) {
  const { t } = useLocalization();
  return (
    <>
      <TimeItem label={t('bill_detail__posted_date')} value={line.postingDate} />
      <ListItem
        label={t('bill_detail__transaction_type')}
        value={line.postingTransactionCodeDesc}
      />
      {line.merchantId && <ListItem label={t('bill_detail__mid')} value={line.merchantId} />}
      {line.retrievalReferenceNumber && (
        <ListItem label={t('bill_detail__reference')} value={line.retrievalReferenceNumber} />
      )}
      {line.authorizationCode && (
        <ListItem label={t('bill_detail__auth')} value={line.authorizationCode} />
      )}
    </>
  );
}

/** The loan that a line repays a part of. */
function loanOrderOf(line: StatementTransactionRecord | undefined): string | undefined {
  // Both parts are needed: a FUNDRA line without an order id gives undefined and counts as having
  // no loan.
  return line?.txnProductLine === 'FUNDRA' ? line.installmentOrderId : undefined;
}

/**
 * Each change replaces the whole object, so a failed check also drops the candidate of an earlier
 * one.
 */
type InstalmentOffer = { isOffered: boolean; candidate?: InstalmentCandidate };

/** Asks whether the payment may be turned into instalments, and again once that may have been done. */
function useInstalmentOffer(
  line: StatementTransactionRecord | undefined,
  card: CreditCardRecord | undefined,
): InstalmentOffer {
  const { post } = useRequestToast();
  const showLoading = useLoadingToast();
  const [offer, setOffer] = useState<InstalmentOffer>({ isOffered: false });

  const check = async () => {
    // Returning here leaves the offer as it is and sends nothing.
    if (!line || !card || !mayAskForInstalments(line, card)) return;
    try {
      // The answer "no" arrives as a rejection, and so does any other failure of the request. Both
      // end in the catch below and hide the button.
      const candidate = await showLoading(() =>
        checkInstalment(post, card.cardNo, line.postedTransactionId),
      );
      setOffer({ isOffered: true, candidate });
    } catch {
      // Not every payment may.
      setOffer({ isOffered: false });
    }
  };
  // The effect event reads the line and card of the latest render, so the effect can do without
  // dependencies and run on mount alone.
  const begin = useEffectEvent(() => void check());
  useEffect(() => begin(), []);
  useCardChanges(() => void check());
  return offer;
}

function mayAskForInstalments(line: StatementTransactionRecord, card: CreditCardRecord): boolean {
  // Rules out locally what needs no request: a repayment of a loan, a pending payment, a credit,
  // or a line that already carries a statement date. The card's flag is compared strictly, so the
  // text '1' would not pass.
  return (
    !loanOrderOf(line) &&
    isPosted(line) &&
    line.debitCreditIndcator === 'D' &&
    card.billInstallmentFlag === 1 &&
    !line.statementDate
  );
}

function useLoanReport(line: StatementTransactionRecord | undefined): void {
  // Sent on mount and not at later renders, and only for a line with a loan order. A line without
  // a merchant name is reported without parameters rather than with an empty one.
  const report = useEffectEvent(() => {
    if (!loanOrderOf(line)) return;
    const name = line?.merchantName;
    trackFundraApplication('billLedgerDetailView', name ? { ledger_type: name } : undefined);
  });
  useEffect(() => report(), []);
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingVertical: 16 },
  card: { paddingVertical: 16 },
  time: { marginTop: 4 },
  divider: { marginTop: 12 },
  note: { marginTop: -8, fontStyle: 'italic' },
});
