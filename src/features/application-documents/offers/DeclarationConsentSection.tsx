/*
 * Renders the card of consents and declarations that belongs to a card application. The boxes and
 * the tax number bind to the caller's form through `control`, so the section holds no state of its
 * own. The flags in the props decide which optional boxes appear and how the sentence on the terms
 * is put together. That sentence is a text with named placeholders, which `LinkText` fills with
 * links. The partner's own agreement, with its loading and failure, is left to `HarbrookConsent`.
 */
import type { ReactNode } from 'react';
import type { Control } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { routePush } from '@/engine/navigation/navigationRef';
import { LinkText, type LinkTextProps } from '@/forms/agreements/LinkText';
import { FormCheckbox, FormInput } from '@/forms/form';
import { type Load, useLocalization } from '@/hooks';
import { FormCard, FormCardBody, FormCardHeader, Text } from '@/kit';
import { portalHost } from '../declaration/portalHost';
import type { ConsentValues } from './consentStep';
import { HarbrookConsent } from './HarbrookConsent';
import type { HarbrookAgreement } from './harbrookAgreement';

export type DeclarationConsentSectionProps = {
  control: Control<ConsentValues>;
  /** Gives the present value of a field of the form. */
  watch: (name: 'usaTaxResident') => ConsentValues['usaTaxResident'];
  /** The application is for a lite card. */
  isHundred: boolean;
  /** The application was filled in from the national register, which takes a consent too. */
  isFromRegister?: boolean;
  /** A card with the partner's membership is applied for. */
  showMarlowFlag: boolean;
  /** The card of the partner with an agreement of its own is applied for. */
  showHarbrook: boolean;
  /** From `useHarbrookAgreement`. */
  harbrookAgreement: Load<HarbrookAgreement | undefined>;
};

/**
 * Joins the pieces of the terms sentence and follows the asterisk of a required consent, so that
 * no line breaks at those places.
 */
const NO_BREAK_SPACE = '\u00A0';
const LONGEST_TAX_NUMBER = 256;
const { legal, portal } = EXTERNAL_URLS;

/** Takes the declarations without which no application is submitted. `consentStep` has the rules. */
export function DeclarationConsentSection({
  control,
  watch,
  isHundred,
  isFromRegister = false,
  showMarlowFlag,
  showHarbrook,
  harbrookAgreement,
}: DeclarationConsentSectionProps) {
  const { t } = useLocalization();
  // The field for the tax number is mounted while `usaTaxResident` is exactly "Y"; "N" or a value
  // not yet set leaves it out.
  return (
    <FormCard>
      <FormCardHeader>{t('apply_form_declaration_consent_title')}</FormCardHeader>
      <FormCardBody>
        <FormCheckbox control={control} name="dncFlag" defaultValue="N" alignTop>
          {t('apply_form_declaration_1a')}
        </FormCheckbox>
        {showMarlowFlag && (
          <FormCheckbox control={control} name="marlowFlag" defaultValue="N" alignTop>
            <Required>
              <ConsentText
                content={t('apply_form_declaration_3f')}
                replacements={{ tamrix: { ...link(portalHost), link: portal.homepage } }}
              />
            </Required>
          </FormCheckbox>
        )}
        <FormCheckbox control={control} name="pdpaFlag" defaultValue="N" alignTop>
          <Required>
            <TermsText isHundred={isHundred} isFromRegister={isFromRegister} />
          </Required>
        </FormCheckbox>
        <FormCheckbox control={control} name="usaTaxResident" defaultValue="Y" reverse alignTop>
          {t('apply_form_declaration_3a')}
          {'\n'}
          {t('apply_form_declaration_3b') + t('apply_form_declaration_3c')}
        </FormCheckbox>
        {watch('usaTaxResident') === 'Y' && (
          <View style={styles.taxNumber}>
            <FormInput
              control={control}
              name="usaTaxTin"
              label={t('apply_form_declaration_3d')}
              placeholder={t('apply_form_declaration_3e')}
              maxLength={LONGEST_TAX_NUMBER}
              autoCapitalize="characters"
            />
          </View>
        )}
        <HarbrookConsent control={control} visible={showHarbrook} agreement={harbrookAgreement} />
      </FormCardBody>
    </FormCard>
  );
}

type TermsTextProps = Record<'isHundred' | 'isFromRegister', boolean>;

/**
 * Builds one sentence from translated pieces and placeholders in braces. A placeholder's name has
 * to match a key of `replacements` below, or its link has no text to stand for it.
 */
function TermsText({ isHundred, isFromRegister }: TermsTextProps) {
  const { t } = useLocalization();
  const and = t('apply_form_velk_and');
  // The joining word travels with its placeholder, so leaving out the account terms leaves no
  // stray "and" behind.
  const accountTerms = isHundred ? [and, '{accountTerms}'] : [];
  const cardTerms = [and, '{cardTerms}'];
  // The order depends on the source. For a lite card that isn't from the register it runs: second
  // authorization text, declaration, and, account terms, and, card terms, closing words. From the
  // register, the first authorization text leads and the card terms come before the account terms.
  const pieces = [
    ...(isFromRegister ? [t('apply_form_authorization_text')] : []),
    t('apply_form_authorization_text2'),
    '{declaration}',
    ...(isFromRegister ? [...cardTerms, ...accountTerms] : [...accountTerms, ...cardTerms]),
    t('apply_form_application'),
  ];
  return (
    <ConsentText
      content={pieces.join(NO_BREAK_SPACE)}
      replacements={{
        declaration: {
          ...link(t('apply_form_velk_charge_credit1')),
          link: portal.cardDeclaration,
        },
        accountTerms: {
          ...link(t('apply_guide_lite_va_conditions')),
          // These terms open in the app's own PDF screen, while the other two replacements hand
          // over a `link`.
          onPress: () => routePush('PDFViewer', { url: legal.tessaryTnc }),
        },
        cardTerms: { ...link(t('apply_form_conditions')), link: legal.rovuvTnc },
      }}
    />
  );
}

/**
 * Trims the translated text, so that spaces around it don't become part of the link. `as const`
 * keeps the colour a literal type and not just any string. Being a `const`, it can be called from
 * the components above because they run after the module has loaded.
 */
const link = (text: string) => ({ text: text.trim(), color: 'text-link' }) as const;

/**
 * The variant stands before the spread, so a caller that passes one of its own overrides it.
 */
const ConsentText = (props: LinkTextProps) => <LinkText variant="body-md" {...props} />;

/**
 * Marks a consent with a red asterisk. It is a sign for the eye alone and checks nothing.
 */
function Required({ children }: { children: ReactNode }) {
  return (
    <>
      <Text variant="body-md" color="text-error">
        *{NO_BREAK_SPACE}
      </Text>
      {children}
    </>
  );
}

const styles = StyleSheet.create({ taxNumber: { paddingLeft: 28 } });
