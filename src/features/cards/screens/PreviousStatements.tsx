/*
 * Lists the statement periods that came with the route, cut to the number that the configuration
 * allows, under a header with the selected card. The route's parameter goes through a reader
 * before it is used, so a malformed one ends in the empty page. A row shows the dates and the
 * amount of one period, and a press hands that same record on to the detail screen, so nothing is
 * requested here.
 */
import { StyleSheet } from 'react-native';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { listOf } from '@/engine/http/readers';
import { type StatementPeriodRecord, statementPeriod } from '@/engine/store/records/cardRecords';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { Box, CheckIcon, FlatList, HStack, Pressable, Text, View, VStack } from '@/kit';
import { EmptyStatusPage } from '@/kit/display/EmptyStatus';
import { KnownAmount } from '@/kit/display/KnownAmount';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { TimeQuantum } from '../components/TimeQuantum';
import { CardListHeader } from '../offers/CardListHeader';
import { useCardOfScreen } from '../offers/useCardOfScreen';

/**
 * Made once for the module, as it depends on nothing from a render.
 */
const readPeriods = listOf(statementPeriod);

/** The last statements of the selected card. */
export function PreviousStatements({ navigation, route }: RouteScreenProps<'PreviousStatements'>) {
  // There may be no card, in which case the list simply has no header.
  const card = useCardOfScreen();
  // The cut keeps the front of the list. With a setting of 3, four periods become the first three.
  const shownPeriods = useAppConfig(({ billPeriods }) => billPeriods);
  // A link may give anything.
  const periods = readPeriods(route.params?.bill24PeriodList).slice(0, shownPeriods);
  // A record without an id takes its index as key. The first row passes as the latest statement:
  // nothing is sorted here, so the order in the route's parameter decides, and it has to begin
  // with the newest.
  return (
    <FlatList
      data={periods}
      keyExtractor={({ customerCreditCardBillInfoId }, index) =>
        String(customerCreditCardBillInfoId ?? index)
      }
      ListHeaderComponent={card ? <CardListHeader card={card} style={styles.header} /> : null}
      // The list gives its direct child a style of its own.
      ListEmptyComponent={
        <View>
          <EmptyStatusPage />
        </View>
      }
      renderItem={({ item, index }) => (
        <Pressable
          onPress={() => navigation.navigate('PreviousStatementsDetail', { bill24Period: item })}
        >
          <Period period={item} isLast={index === 0} />
        </Pressable>
      )}
      contentContainerStyle={styles.list}
    />
  );
}

/**
 * `isLast` means the most recent statement, not the last row. It changes nothing but the colour of
 * the mark, for the check icon and its text alike.
 */
function Period({ period, isLast }: { period: StatementPeriodRecord; isLast: boolean }) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const markColor = isLast ? 'text-success' : 'text-sec';
  return (
    <Box card style={styles.period}>
      <VStack style={styles.texts}>
        <Text variant="subtitle-md">{writeDate(period.statementDate, 'MMM.', language)}</Text>
        <TimeQuantum
          lastStatementDate={period.lastStatementDate}
          statementDate={period.statementDate}
        />
        <HStack style={styles.mark}>
          <CheckIcon width={14} height={14} color={markColor} />
          <Text variant="body-sm" color={markColor}>
            {t('bill_billed')}
          </Text>
        </HStack>
      </VStack>
      <KnownAmount value={period.paymentAmount} currency={period.currency} variant="subtitle-md" />
    </Box>
  );
}

const styles = StyleSheet.create({
  header: { marginBottom: 4 },
  list: { gap: 12, padding: 16 },
  period: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 16 },
  texts: { flex: 1, gap: 4 },
  mark: { alignItems: 'center', gap: 4 },
});
