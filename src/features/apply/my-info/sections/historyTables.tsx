import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { cul } from '@/engine/utilities';
import { useLocalization } from '@/hooks';
import { Text } from '@/kit';
import type { MyInfoRecord } from '../myInfoValues';

type HistoryProps = { myInfoData: MyInfoRecord };

/** The income that was assessed for tax, year by year. */
export function AssessedIncomeTable({ myInfoData: { noahistoryBasics } }: HistoryProps) {
  const { t } = useLocalization();
  return (
    <Table
      rows={[
        [t('apply_form_date'), t('apply_form_amount')],
        ...noahistoryBasics.map(({ yearofassessment, amount }) => [
          yearofassessment,
          cul(amount, 2),
        ]),
      ]}
    />
  );
}

/** What was paid into the national provident fund, and by whom. */
export function ContributionsTable({ myInfoData: { cpfcontributions = [] } }: HistoryProps) {
  const { t } = useLocalization();
  return (
    <Table
      rows={[
        [
          t('apply_form_contribution_onth'),
          t('apply_form_date'),
          t('apply_form_amount'),
          t('apply_form_emplyer'),
        ],
        ...cpfcontributions.map(({ month, date, amount, employer }) => [
          month,
          date,
          cul(amount, 2),
          employer,
        ]),
      ]}
    />
  );
}

/** A register that tells of no contributions at all says so by an empty list. */
export const hasContributions = ({ cpfcontributions }: MyInfoRecord): boolean =>
  cpfcontributions?.length !== 0;

type TableProps = {
  /** The first one names the columns. */
  rows: readonly (readonly (string | undefined)[])[];
};

function Table({ rows }: TableProps) {
  return (
    <View style={styles.table}>
      {rows.map((cells, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the table never changes
        <View key={row} style={styles.row}>
          {cells.map((cell, column) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the table never changes
            <View key={column} style={styles.cell}>
              <Text fontSize={12} textAlign="center">
                {cell}
              </Text>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const LINE = 2;

const styles = StyleSheet.create({
  // The lines are what the cells leave free.
  table: { gap: LINE, padding: LINE, backgroundColor: colors.background.formStrong },
  row: { flexDirection: 'row', gap: LINE },
  cell: {
    flex: 1,
    justifyContent: 'center',
    padding: 4,
    backgroundColor: colors.background.default,
  },
});
