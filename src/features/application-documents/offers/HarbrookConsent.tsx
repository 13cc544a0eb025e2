/*
 * Renders a consent box whose label links to the partner's agreement, which opens in a sheet. The
 * agreement is loaded by the caller and arrives as a load state, so the box appears once there is
 * a text to agree to. Until then a spinner stands in its place, or a message with a retry if
 * loading failed. Mentions of the portal within the agreement become links that lead out of the
 * sheet to a web page.
 */
import type { Control, FieldPath, FieldValues } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { routePush } from '@/engine/navigation/navigationRef';
import { LinkText } from '@/forms/agreements/LinkText';
import { FormCheckbox } from '@/forms/form';
import { type Load, useLocalization } from '@/hooks';
import { BottomSheet, Button, ScrollView, Spinner, Text, useDisclose, VStack } from '@/kit';
import { useFailureReason } from '@/kit/overlays/useFailureReason';
import { portalHost } from '../declaration/portalHost';
import type { HarbrookAgreement } from './harbrookAgreement';

/**
 * Generic over the form, so that forms with different values can share it. The field's name is
 * therefore cast below, and the compiler doesn't check that the form has it.
 */
export type HarbrookConsentProps<Values extends FieldValues> = {
  /** Of a form with a field `harbrookFlag`, which has to become "Y". */
  control: Control<Values>;
  /** The partner's card is applied for. */
  visible: boolean;
  /** From `useHarbrookAgreement`. */
  agreement: Load<HarbrookAgreement | undefined>;
};

/** Asks for consent to the agreement of the partner whose card is applied for. */
export function HarbrookConsent<Values extends FieldValues>({
  control,
  visible,
  agreement,
}: HarbrookConsentProps<Values>) {
  const { t } = useLocalization();
  const sheet = useDisclose();
  // These returns come after the hooks, which React needs to run in the same order on each render.
  // The failure is tested before the loading, so it wins if both are set. An agreement without
  // content shows nothing, and so no box that could be ticked.
  if (!visible) return null;
  if (agreement.hasFailed) return <AgreementMissing onRetry={agreement.refresh} />;
  if (agreement.isLoading) return <Spinner style={styles.loading} />;
  if (!agreement.data?.content) return null;

  const { title, content } = agreement.data;
  // Closes the sheet first, so that it isn't still open when the applicant comes back from the
  // page.
  const openPortal = () => {
    sheet.onClose();
    routePush('WebviewPage', { url: EXTERNAL_URLS.portal.homepage });
  };
  // The agreement is plain text from the load, so each mention of the host is first turned into a
  // placeholder and then replaced by a link. Two mentions give two links.
  return (
    <>
      <FormCheckbox
        control={control}
        name={'harbrookFlag' as FieldPath<Values>}
        defaultValue="N"
        alignTop
      >
        {t('apply_form_harbrook_agree_prefix')}
        <Text variant="body-md" color="text-link" role="link" onPress={sheet.onOpen}>
          {title}
        </Text>
        {t('apply_form_harbrook_agree_suffix')}
      </FormCheckbox>
      <BottomSheet isOpen={sheet.isOpen} onClose={sheet.onClose} title={title}>
        <ScrollView contentContainerStyle={styles.content}>
          <LinkText
            variant="body-md"
            color="text-sec"
            content={content.replaceAll(portalHost, '{portalHost}')}
            replacements={{
              portalHost: {
                text: portalHost,
                color: 'text-link',
                underline: true,
                onPress: openPortal,
              },
            }}
          />
        </ScrollView>
      </BottomSheet>
    </>
  );
}

/** Without the agreement nobody can agree to it, and without consent the card can't be applied for. */
function AgreementMissing({ onRetry }: { onRetry: () => void }) {
  const { t } = useLocalization();
  // The reason may be missing; the general message and the retry are shown regardless.
  const reason = useFailureReason();
  return (
    <VStack style={styles.missing}>
      <Text variant="body-md" color="text-error">
        {t('apply_partner_agreement_missing')}
      </Text>
      {reason && <Text color="text-sec">{reason}</Text>}
      <Button variant="secondary" size="sm" onPress={onRetry}>
        {t('common_retry')}
      </Button>
    </VStack>
  );
}

const styles = StyleSheet.create({
  content: { padding: 8, paddingBottom: 24 },
  loading: { alignSelf: 'flex-start' },
  missing: { alignItems: 'flex-start', gap: 8 },
});
