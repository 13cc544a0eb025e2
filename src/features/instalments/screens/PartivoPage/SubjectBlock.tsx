/*
 * Shows what is to be split and how much of it. A subject that passes isBill gets its balance, due
 * date and a tip above the amount, and a label with a button that explains the conditions in a
 * dialog; another subject gets just a plain label. The amount itself comes from the parent in both
 * cases, while the lowest amount named in the dialog is read from the app configuration.
 */
import { StyleSheet } from 'react-native';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import type { Currency, ServerAmount } from '@/engine/store/records/currency';
import { useLocalization } from '@/hooks';
import { writeDate } from '@/i18n/writeDate';
import { HStack, Pressable, Text, useDialog, VStack } from '@/kit';
import { getCurrencySymbol } from '@/kit/display/currencyObj';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { CircleWarning16 } from '../../icons';
import { type InstalmentSubject, isBill } from '../../requestBodies';

type SubjectBlockProps = {
  currency: Currency | undefined;
  subject: InstalmentSubject;
  /** What is split of it. */
  amount: ServerAmount | undefined;
};

export function SubjectBlock({ currency, subject, amount }: SubjectBlockProps) {
  const { t } = useLocalization();
  return (
    <VStack style={styles.block}>
      {isBill(subject) && <Statement currency={currency} subject={subject} />}
      <VStack>
        {isBill(subject) ? (
          <HStack style={styles.label}>
            <Text variant="body-md" color="text-sec">
              {t('Partivo_amount_eligible')}
            </Text>
            <Conditions currency={currency} />
          </HStack>
        ) : (
          <Text variant="body-md" color="text-sec">
            {t('Partivo_single_page_amount')}
          </Text>
        )}
        <KnownAmount value={amount} currency={currency} variant="heading-xxxl" />
      </VStack>
    </VStack>
  );
}

/**
 * Rendered where isBill holds for the subject, so billAmount and paymentDate are read without
 * asking again.
 */
function Statement({
  currency,
  subject: { billAmount, paymentDate },
}: Pick<SubjectBlockProps, 'currency' | 'subject'>) {
  const { t } = useLocalization();
  // The pattern comes from the translations, but the language handed over is fixed to 'en'. When
  // no date comes out, a '-' replaces label, separator and date together, so the label never
  // stands alone.
  const dueDate = writeDate(paymentDate, t('Partivo_due_date_format'), 'en');
  return (
    <VStack style={styles.statement}>
      <HStack style={styles.statementLabels}>
        <Text variant="body-md" color="text-sec">
          {t('Partivo_statement_balance')}
        </Text>
        <Text variant="body-sm" color="text-sec">
          {dueDate ? t('Partivo_due_date') + t('Partivo_label_sep') + dueDate : '-'}
        </Text>
      </HStack>
      <KnownAmount value={billAmount} currency={currency} variant="heading-sm" />
      <Text variant="body-sm" color="text-ter">
        {t('Partivo_minimum_tip')}
      </Text>
    </VStack>
  );
}

/** Tells on request what can be split of a statement. */
function Conditions({ currency = 'SGD' }: Pick<SubjectBlockProps, 'currency'>) {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  const minimum = useAppConfig(({ billInstallAmountMin }) => billInstallAmountMin);
  // The minimum is put right behind the currency symbol as it is, without number formatting. The
  // default 'SGD' steps in for an undefined currency here, whereas KnownAmount gets the undefined
  // one and deals with it itself. There is nothing to decide, hence no cancel button.
  const show = () =>
    showDialog({
      title: t('Partivo_tip_title'),
      content: t('Partivo_tip_desc', { val: `${getCurrencySymbol(currency)}${minimum}` }),
      confirmText: t('common_confirm'),
      hideCancelText: true,
    });
  // The icon is small and has no text: hitSlop widens the touch area by 14 on each side, and the
  // label gives screen readers something to say.
  return (
    <Pressable onPress={show} hitSlop={14} accessibilityLabel={t('Partivo_tip_title')}>
      <CircleWarning16 />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  block: { gap: 16 },
  statement: { gap: 4 },
  statementLabels: { justifyContent: 'space-between', alignItems: 'center', gap: 12 },
  label: { alignItems: 'center', gap: 4 },
});
