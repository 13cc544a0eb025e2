import { type Control, type FieldPath, type FieldValues, useWatch } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { FormInput } from '@/forms/form';
import { useLocalization } from '@/hooks';
import { FormCard, FormCardBody, FormCardHeader } from '@/kit';
import { CardPreviews, type PreviewLook } from './CardPreviews';
import { LONGEST_CARD_NAME } from './cardName';

type NameOnCardProps<Values extends FieldValues> = PreviewLook & {
  /** Of a form with a field `preNameOnCard`, which follows `cardNameRule`. */
  control: Control<Values>;
  defaultValue: string | undefined;
  /** The name isn't asked for, and stays in the form as it began. */
  isHidden: boolean;
};

/** Asks for the name on the chosen cards, and shows them with it. */
export function NameOnCard<Values extends FieldValues & { preNameOnCard?: string }>({
  control,
  defaultValue,
  isHidden,
  ...look
}: NameOnCardProps<Values>) {
  const { t } = useLocalization();
  const name = 'preNameOnCard' as FieldPath<Values>;
  return (
    <FormCard style={isHidden && styles.hidden}>
      <FormCardHeader>{t('apply_form_name_on_card')}</FormCardHeader>
      <FormCardBody>
        <FormInput
          control={control}
          name={name}
          label={t('apply_form_embossed_name')}
          defaultValue={defaultValue}
          maxLength={LONGEST_CARD_NAME}
          autoCapitalize="characters"
        />
        <CardPreviews name={useWatch({ control, name })} {...look} />
      </FormCardBody>
    </FormCard>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
