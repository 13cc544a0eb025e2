/*
 * Shows the transactions of one statement page by page, below the card and the dates of the
 * period. The period is read from the route's parameter and serves both requests, the one for the
 * lines and the one for the file. Once there are lines, a download button is put into the
 * navigation header; it asks for the file's address and opens the PDF viewer with it.
 */
import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { statementPeriod } from '@/engine/store/records/cardRecords';
import { useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { Box, HeaderButton, Text, VStack } from '@/kit';
import { TextTime } from '@/kit/display/TextTime';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { fetchBilledTransactions, fetchStatementFile } from '../api';
import { DownloadIcon } from '../components/DownloadIcon';
import { TimeQuantum } from '../components/TimeQuantum';
import { TransactionLine } from '../components/TransactionLine';
import { TransactionSections } from '../components/TransactionSections';
import { CardListHeader } from '../offers/CardListHeader';
import { useCardOfScreen } from '../offers/useCardOfScreen';
import { useTransactionPages } from '../useTransactionPages';

type PreviousStatementsDetailProps = RouteScreenProps<'PreviousStatementsDetail'>;

/** One statement with all its payments, to read here or to keep as a file. */
export function PreviousStatementsDetail({ navigation, route }: PreviousStatementsDetailProps) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  // Without a card the header leaves out the card and its name, and the file is asked for without
  // a product number.
  const card = useCardOfScreen();
  // A link may give anything.
  const period = statementPeriod(route.params?.bill24Period) ?? {};
  // A parameter that can't be read has become an empty period by now, so the requests must cope
  // with missing fields.
  const pages = useTransactionPages((page) => fetchBilledTransactions(post, period, page));
  const hasLines = pages.list.length > 0;

  // `isBusy` is handed to the header button, which shows the loading state while the address is on
  // its way.
  const { isBusy, submit: downLoad } = useSubmit(async () => {
    // The file is asked for by this id, so without one the press ends before any request.
    if (!period.customerCreditCardBillInfoId) return;
    const url = await fetchStatementFile(post, period, card?.cardProductNo);
    // The customer may have left during the request, and the viewer must not open over another
    // screen. An empty address is passed over in the same way.
    if (url && navigation.isFocused()) navigation.navigate('PDFViewer', { url });
  });
  // The header belongs to the navigator and isn't drawn by this component, so the button has to be
  // set again whenever something it shows or calls has changed. Without `isBusy` among the
  // dependencies it would keep its old loading state. The layout effect runs before the screen is
  // painted.
  useLayoutEffect(() => {
    const button = () => (
      <HeaderButton
        side="right"
        accessibilityLabel={t('billDownload_txt')}
        icon={<DownloadIcon />}
        loading={isBusy}
        onPress={downLoad}
      />
    );
    // Setting undefined takes the button away again when there are no lines.
    navigation.setOptions({ headerRight: hasLines ? button : undefined });
  }, [navigation, hasLines, isBusy, downLoad, t]);

  // A line counts as a credit unless its indicator is exactly "D", so one without an indicator
  // does too.
  return (
    <TransactionSections
      pages={pages}
      header={
        <VStack style={styles.header}>
          {card && (
            <CardListHeader
              card={card}
              cardNoPrefix={t('statement__card_no') + t('common_label_sep')}
            />
          )}
          <Box card style={styles.period}>
            <Text variant="subtitle-sm">{card?.cardProductName}</Text>
            <TimeQuantum
              lastStatementDate={period.lastStatementDate}
              statementDate={period.statementDate}
            />
          </Box>
        </VStack>
      }
      renderLine={(line) => (
        <TransactionLine
          line={line}
          isCredit={line.debitCreditIndcator !== 'D'}
          cardNo={line.displayCardNo2}
          maxLines={3}
          note={
            <TextTime
              value={line.transactionDateTime}
              showTime
              variant="body-sm"
              color="text-sec"
            />
          }
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  header: { gap: 12, padding: 16, paddingBottom: 0 },
  period: { gap: 4, paddingVertical: 12 },
});
