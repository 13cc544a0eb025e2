/*
 * Puts a text field for the captcha answer into a form and fills its right side with the means to
 * get an image. The field's own props go to `FormInput`, while the rest travel on to
 * `CaptchaImage`, which shows a button until there is an image and the image itself from then on.
 * The image and its loading state belong to the caller; both button and image ask for a new one
 * through the same callback.
 */
import type { FieldValues } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { useLocalization } from '@/i18n/useLocalization';
import { Button } from '@/kit/buttons/Button';
import { Image } from '@/kit/display/Image';
import { Pressable } from '@/kit/layout/Pressable';
import { Text } from '@/kit/text/Text';
import { captchaSource } from './captchaSource';
import { FormInput } from './FormInput';
import type { FormFieldProps } from './useFormField';

export interface FormCaptchaProps<Values extends FieldValues>
  extends Pick<FormFieldProps<Values>, 'control' | 'name' | 'label'> {
  /** Asks for a new image. */
  getCaptchaFun: () => void;
  /**
   * Goes through `captchaSource` before it is shown. While it is missing or empty, the button
   * stands in its place.
   */
  captchaImg?: string;
  captchaLoading?: boolean;
}

/** The answer to an image captcha, beside the image. */
export function FormCaptcha<Values extends FieldValues>({
  control,
  name,
  label,
  ...captcha
}: FormCaptchaProps<Values>) {
  const { t } = useLocalization();
  return (
    <FormInput
      control={control}
      name={name}
      label={label}
      placeholder={t('security_enter_placeholder')}
      keyboardType="number-pad"
      maxLength={10}
      right={<CaptchaImage {...captcha} />}
    />
  );
}

/**
 * Subtracts the field's props, which leaves the callback, the image and the loading flag: just
 * what the rest props of `FormCaptcha` hold.
 */
type CaptchaImageProps = Omit<FormCaptchaProps<FieldValues>, keyof FormFieldProps<FieldValues>>;

function CaptchaImage({ getCaptchaFun, captchaImg, captchaLoading }: CaptchaImageProps) {
  const { t } = useLocalization();
  const getCaptcha = t('security_get_captcha');

  if (!captchaImg) {
    return (
      <Button
        variant="primary"
        size="sm"
        loading={captchaLoading}
        isLoadingText={getCaptcha}
        onPress={getCaptchaFun}
      >
        {getCaptcha}
      </Button>
    );
  }
  // While a new image loads, the old one stays mounted under an opaque veil of the same size, so
  // the field keeps its width.
  return (
    <Pressable accessibilityLabel={getCaptcha} onPress={getCaptchaFun}>
      <Image source={{ uri: captchaSource(captchaImg) }} style={styles.image} />
      {captchaLoading ? (
        <View style={[styles.image, styles.veil]}>
          <Text color="text-sec">{t('security_loading')}</Text>
        </View>
      ) : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  image: { width: 100, height: 42 },
  veil: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.background.form,
  },
});
