/*
 * Draws the family name, given name and account number of a partner account as inputs of a form
 * that the caller owns. The type becomes the prefix of the field names, so miles and investment
 * details live side by side in one form without overwriting each other. Extra content from the
 * caller follows the last input.
 */
import type { ReactNode } from 'react';
import type { Control } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { FormInput } from '@/forms/form';
import { useLocalization } from '@/hooks';
import { Text } from '@/kit';
import { AdaptiveHorizontalView } from '../../components/AdaptiveHorizontalView';
import type { BenefitValues } from './benefitForm';

const NO_BREAK_SPACE = '\u00A0';

type BenefitFormFieldsProps = {
  /**
   * Has to match the prefixes in BenefitValues: 'investment' leads to investment_family_name,
   * investment_given_name and investment_account_number.
   */
  type: 'miles' | 'investment';
  control: Control<BenefitValues>;
  /** Who keeps the account. */
  brandName: string;
  /**
   * Makes the inputs read-only, so an account that is already known can still be read.
   */
  isDisabled: boolean;
  additionalContent?: ReactNode;
};

/** The account at a partner that the new reward is to be paid into. */
export function BenefitFormFields({
  type,
  control,
  brandName,
  isDisabled,
  additionalContent,
}: BenefitFormFieldsProps) {
  const { t } = useLocalization();
  // Both name fields carry this hint, because the names should be given as the partner has them;
  // the account number goes without it.
  const hint = `(${t('benefits_form_as_per_you', { name: brandName })})`;
  // What the three inputs have in common. The capitals setting merely guides the on-screen
  // keyboard, so code that reads the values cannot count on upper case because of it.
  const shared = {
    control,
    isReadOnly: isDisabled,
    autoCapitalize: 'characters',
    smallPlaceholder: true,
  } as const;

  // Called as a plain function and not used as a component. A component defined in here would be a
  // new type on each render, and React would then mount its content anew every time.
  const nameLabel = (label: string) => (
    <AdaptiveHorizontalView
      alignItems="baseline"
      justifyContent="flex-start"
      verticalAlignSelf="flex-start"
      forceVerticalOnWrap
      minRightTextWidth={0}
      leftComponent={<Text variant="body-md">{label + NO_BREAK_SPACE}</Text>}
      rightText={hint}
      rightTextProps={{ color: 'text-sec' }}
    />
  );

  // The inputs are given their label again for screen readers, without the bracketed hint, since
  // the visible label is a separate text. The tests find the fields by these labels too.
  return (
    <View style={styles.fields}>
      <View style={styles.field}>
        {nameLabel(t('Redemption_miles_Family_name'))}
        <FormInput
          {...shared}
          name={`${type}_family_name`}
          placeholder={t('Redemption_miles_Family_name_placeholder')}
          accessibilityLabel={t('Redemption_miles_Family_name')}
        />
      </View>
      <View style={styles.field}>
        {nameLabel(t('Redemption_miles_name'))}
        <FormInput
          {...shared}
          name={`${type}_given_name`}
          placeholder={t('Redemption_miles_name_placeholder')}
          accessibilityLabel={t('Redemption_miles_name')}
        />
      </View>
      <View style={styles.field}>
        <Text variant="body-md">{t('Redemption_miles_account', { name: brandName })}</Text>
        <FormInput
          {...shared}
          name={`${type}_account_number`}
          placeholder={t('Redemption_miles_account_placeholder', { name: brandName })}
          accessibilityLabel={t('Redemption_miles_account', { name: brandName })}
        />
      </View>
      {additionalContent}
    </View>
  );
}

const styles = StyleSheet.create({ fields: { gap: 16, marginTop: 16 }, field: { gap: 8 } });
