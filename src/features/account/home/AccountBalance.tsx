/*
 * Shows what the store holds for the account of the current currency, or a retry block when there
 * is nothing to show. The parent owns the load and passes it in. The figures themselves come from
 * the store, keyed by currency, so switching the default currency redraws the card without new
 * props.
 */
import { StyleSheet, View } from 'react-native';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { type Load, useCopy, useLocalization } from '@/hooks';
import { Box } from '@/kit';
import { LoadFailedBlock } from '@/kit/display/LoadFailedBlock';
import { accountAmount } from '@/services/shared-data/accountAmount';
import { BalanceCard } from './BalanceCard';

/** The balance card of the current currency. */
export function AccountBalance({ load }: { load: Load<void> }) {
  const { t } = useLocalization();
  const copy = useCopy();
  const currency = useAppSelector(({ global }) => global.defaultCurrency);
  const limit = useAppSelector(({ user }) => user.virtualAccountInfo[currency]);
  const basic = useAppSelector(({ user }) => user.VACardInfo[currency]);
  // A missing flag counts as agreed, because only a truthy unAgreementTessary blocks the number.
  const hasAgreed = useAppSelector(({ user }) => !user.unAgreementTessary);
  const level = useAppSelector(({ mgm }) => mgm.mgmData?.currentLevel?.level);
  const levelImages = useAppConfig((config) => config.mGMLevelImgs);
  // Levels have a badge in the SGD account only. With any other currency, or a level that the
  // configuration doesn't list, the badge stays undefined.
  const badge = currency === 'SGD' ? levelImages.find((one) => one.level === level) : undefined;

  // A failed load takes the card's place only if the store has no figures for this currency.
  // Figures from an earlier load stay on screen, and while a first load runs the card is drawn
  // without them.
  if (limit === undefined && load.hasFailed) {
    return (
      <View style={styles.failure}>
        <Box card style={styles.card}>
          <LoadFailedBlock onRetry={load.refresh} />
        </Box>
      </View>
    );
  }
  return (
    <BalanceCard
      accountNumber={limit?.virtualAccount && hasAgreed ? basic?.cardNumber : undefined}
      onCopy={copy}
      levelImage={badge?.image}
      availableBalance={accountAmount(limit, 'availableBalance')}
      balance={accountAmount(limit, 'balance')}
      withholdAmount={accountAmount(limit, 'withholdAmount')}
      showsWithheld={Boolean(basic?.tenRovuvFlag)}
      labels={{
        available: t('home_available_balance'),
        total: t('tessary_total'),
        withhold: t('tessary_withhold'),
      }}
    />
  );
}

const styles = StyleSheet.create({
  failure: { alignSelf: 'stretch', paddingHorizontal: 16 },
  card: { paddingVertical: 16 },
});
