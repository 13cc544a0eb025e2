/*
 * Lays out the application for an instalment plan: the amount, the terms to choose from, a summary
 * of the first payment and the button that applies. State and requests live in useApplication,
 * whose option, trial and plan are passed down to the parts, while their presses go back to it as
 * callbacks. The repayment plan and the code panel stand beside the scrolling container and are
 * steered by the same hook. Only the folding of the term grid is kept here.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { OTPInputPanel } from '@/forms/codeSheet/OTPInputPanel';
import { useLocalization } from '@/hooks';
import { Box, Container, Divider, HStack, LinearGradient, Pressable, Text, VStack } from '@/kit';
import { FooterButton } from '@/kit/layout/FooterButton';
import { ArrowUp24 } from '../../icons';
import { effectiveRate, formatRate } from '../../offerRules';
import { isBill } from '../../requestBodies';
import { PlanSummary } from './PlanSummary';
import { RepaymentPlan } from './RepaymentPlan';
import { SubjectBlock } from './SubjectBlock';
import { TermGrid } from './TermGrid';
import { type ApplicationProps, useApplication } from './useApplication';

export function Application(props: ApplicationProps) {
  const { t } = useLocalization();
  const { card, subject, offer, navigation } = props;
  const { option, selectTermAt, trial, plan, confirm, codePanel } = useApplication(props);
  // Starts unfolded, so the terms are in view at once. Folding removes the grid from the tree, yet
  // the choice survives because it is held by useApplication and not by the grid.
  const [isCollapsed, setCollapsed] = useState(false);

  // The header keeps showing the chosen term and its effective rate while the grid is folded away.
  // For the repayment plan, undefined rows mean closed, whereas an empty array would open a sheet
  // without entries; the fallback to [] merely satisfies the rows prop while it is closed.
  return (
    <LinearGradient
      colors={[colors.background.highlight, colors.background.default]}
      locations={[0, 0.4]}
      style={styles.page}
    >
      <Container
        scroll
        contentContainerStyle={styles.content}
        footer={
          <FooterButton loading={confirm.isBusy} onPress={() => void confirm.submit()}>
            {t('Partivo_agree')}
          </FooterButton>
        }
      >
        <SubjectBlock currency={card.currency} subject={subject} amount={offer.installAmount} />
        <Box card style={styles.card}>
          <HStack style={styles.header}>
            <Text variant="subtitle-sm" style={styles.title}>
              {t('Partivo_installment_period')}
            </Text>
            <Pressable
              onPress={() => setCollapsed(!isCollapsed)}
              hitSlop={12}
              style={styles.chosen}
            >
              <Text variant="subtitle-sm">
                {t('Partivo_term_title', { term: String(option.term ?? '') })}
              </Text>
              <Text variant="subtitle-sm" color="text-link">
                {formatRate(effectiveRate(option))}
              </Text>
              <ArrowUp24 style={isCollapsed && styles.turned} />
            </Pressable>
          </HStack>
          {!isCollapsed && (
            <TermGrid options={offer.tradingList} selected={option} onSelect={selectTermAt} />
          )}
          <Divider />
          <PlanSummary
            isBill={isBill(subject)}
            option={option}
            trial={trial}
            currency={card.currency}
            onPress={plan.open}
          />
        </Box>
        <Terms
          onOpen={() => navigation.navigate('PDFViewer', { url: EXTERNAL_URLS.legal.partivoTnc })}
        />
      </Container>
      <RepaymentPlan
        rows={plan.rows ?? []}
        isOpen={plan.rows !== undefined}
        onClose={plan.close}
        currency={card.currency}
      />
      <OTPInputPanel {...codePanel} />
    </LinearGradient>
  );
}

function Terms({ onOpen }: { onOpen: () => void }) {
  const { t } = useLocalization();
  // The link is an element handed to the translation as its value, so each language decides where
  // in the sentence it stands. It needs a key because it becomes one piece among the sentence's
  // others.
  const link = (
    <Text key="terms" variant="body-sm" color="text-link" role="link" onPress={onOpen}>
      {t('Partivo_please_read_val')}
    </Text>
  );
  return (
    <VStack style={styles.terms}>
      <Text variant="body-sm">{t('Partivo_please_read', { val: link })}</Text>
      <VStack>
        <Text variant="body-sm" color="text-ter">
          {t('Partivo_important_tip_title')}
        </Text>
        <Text variant="body-sm" color="text-ter">
          {t('Partivo_important_tip')}
        </Text>
      </VStack>
    </VStack>
  );
}

/**
 * The arrow points up while the grid is open, and turned flips it by 180 degrees once the grid is
 * folded.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 16, paddingVertical: 16 },
  card: { gap: 16, paddingVertical: 16 },
  header: { alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  chosen: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  turned: { transform: [{ rotate: '180deg' }] },
  terms: { gap: 12 },
});
