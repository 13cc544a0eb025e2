/*
 * Adds a disclaimer checkbox and a link to the account opening steps below the investment fields.
 * Acceptance is kept in the caller's form as investment_disclaimer, so it is checked together with
 * the other fields. The disclaimer's text opens in a sheet on this page, while the opening steps
 * lead to a web page on another route.
 */
import { useState } from 'react';
import type { Control } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { LinkText } from '@/forms/agreements/LinkText';
import { FormCheckbox } from '@/forms/form';
import { useLocalization } from '@/hooks';
import { BottomSheet, ScrollView, Text } from '@/kit';
import { buildSettings } from '@/platform/buildSettings';
import type { BenefitValues } from './benefitForm';

/**
 * Begins with a slash because it is joined directly to the base address of the static pages.
 */
const OPENING_STEPS = '/VELKIFASTAccountOpeningSteps.html';

/**
 * isDisabled reaches the checkbox alone; both links go on working, so the terms can be read even
 * when nothing can be changed.
 */
type InvestmentTermsProps = { control: Control<BenefitValues>; isDisabled: boolean };

/** What comes with investment credits: a disclaimer to accept, and an account to open. */
export function InvestmentTerms({ control, isDisabled }: InvestmentTermsProps) {
  const { t } = useLocalization();
  // Concerns just the sheet. Opening or closing it leaves the form's value as it is, so reading
  // the disclaimer is not the same as accepting it.
  const [isOpen, setOpen] = useState(false);
  const openSteps = () =>
    routeNavigate('WebviewPage', {
      url: buildSettings.staticPagesUrl + OPENING_STEPS,
    });

  // Both texts are translated sentences with a named place for their link, which lets each
  // language put the link where its grammar needs it. The sheet stays in the tree and is shown
  // through isOpen.
  return (
    <View style={styles.terms}>
      <FormCheckbox control={control} name="investment_disclaimer" isDisabled={isDisabled} alignTop>
        <LinkText
          variant="body-md"
          content={t('benefits_form_investment_checkbox')}
          replacements={{
            disclaimer: {
              text: t('benefits_form_investment_checkbox_disclaimer'),
              color: 'text-link',
              // The link sits inside the checkbox's label but has its own handler, which does
              // nothing except open the sheet.
              onPress: () => setOpen(true),
            },
          }}
        />
      </FormCheckbox>
      <LinkText
        color="text-sec"
        content={t('benefits_form_investment_ifsat_tip')}
        replacements={{
          link: {
            text: t('benefits_form_investment_ifsat_tip_click'),
            color: 'text-link',
            onPress: openSteps,
          },
        }}
      />
      <BottomSheet
        isOpen={isOpen}
        title={t('benefits_form_investment_disclaimer_title')}
        onClose={() => setOpen(false)}
      >
        <ScrollView contentContainerStyle={styles.disclaimer}>
          <Text variant="body-md">{t('benefits_form_investment_disclaimer_desc')}</Text>
        </ScrollView>
      </BottomSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  terms: { gap: 12 },
  disclaimer: { paddingHorizontal: 8, paddingBottom: 24 },
});
