/*
 * Shows the invitation to the Kestra card as a pop-up, with the terms of its agreements in a sheet
 * inside it. Applying first confirms the consent, then submits, and only then lets the pop-up
 * leave and tells the parent. Closing takes the same way out, so the parent hears of either after
 * the exit delay. The outer component holds what is open, the inner one the application. A mock
 * invitation goes through the same screens but sends no events and no application.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { CloseOutlineIcon } from '@/design/icons/genericIcons';
import { radius } from '@/design/spacing';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { LinkText, type Replacement } from '@/forms/agreements/LinkText';
import { useLocalization, useOutcome, useSubmit } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { AlertDialog, Image, MainButton, Text, useToast } from '@/kit';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { InlineWindow } from '@/kit/overlays/InlineWindow';
import { TouchArea } from '@/platform/touchArea';
import { KestraTermsSheet, TERMS_SHEET_MS } from './KestraTermsSheet';
import {
  confirmKestraInviteConsent,
  hasAppliedForKestra,
  type KestraInviteAgreement,
  type KestraInviteDetail,
  reportKestraEvent,
  submitKestraInvite,
} from './kestraInvite';

/** The pop-up has left by then. */
const LEAVE_MS = 300;

/**
 * These match the kind of an agreement and also end the message keys of the fallback names, so
 * another kind needs a translation too.
 */
type LinkedKind = 'user' | 'qfc';

type HomeKestraInviteDialogProps = {
  detail: KestraInviteDetail;
  onClose: () => void;
  /** There is no number when the invitation was the mock. */
  onApplied: (channelApplyNo?: string) => void;
};

/** Offers the Kestra card. Applying agrees to everything that the invitation names. */
export function HomeKestraInviteDialog({
  detail,
  onClose,
  onApplied,
}: HomeKestraInviteDialogProps) {
  // Nothing sets this back, so a pop-up that has begun to leave opens again only with a new mount.
  const [isLeaving, setLeaving] = useState(false);
  const [terms, setTerms] = useState<OpenTerms>();

  const expose = useEffectEvent(() => {
    if (!detail.isMock) reportKestraEvent(detail.batchId, 'EXPOSE');
  });
  // The empty list reports the exposure once for each mount, even if the detail is replaced later.
  useEffect(() => expose(), []);

  // Only the flag is changed: title and agreement stay, so the sheet still has its content while
  // it moves out.
  const closeTerms = () => setTerms((open) => open && { ...open, isOpen: false });
  /** What follows happens even when a payment to approve has taken the screen meanwhile. */
  const leave = (next: () => void) => {
    // The flag starts the exit and the timer runs alongside it, so the next step doesn't wait for
    // any word from the dialog.
    setLeaving(true);
    setTimeout(next, LEAVE_MS);
  };

  const onCloseTap = () => {
    if (!detail.isMock) reportKestraEvent(detail.batchId, 'CLOSE');
    leave(onClose);
  };

  // A request to dismiss closes the terms while they are open. Otherwise no handler is passed, and
  // the ways out are the close button and a finished application.
  return (
    <AlertDialog isOpen={!isLeaving} onClose={terms?.isOpen ? closeTerms : undefined}>
      <Invitation
        detail={detail}
        isCovered={terms?.isOpen === true}
        onTermsPress={(kind, title) => {
          const agreement = agreementOf(detail, kind);
          // An agreement with neither an address nor a text of its own has nothing to show, so the
          // tap does nothing.
          if (agreement?.termsUrl || agreement?.content) {
            setTerms({ title, agreement, isOpen: true });
          }
        }}
        onClose={onCloseTap}
        onApplied={(channelApplyNo) => leave(() => onApplied(channelApplyNo))}
      />
      <InlineWindow isShown={terms?.isOpen === true} exitMs={TERMS_SHEET_MS}>
        {terms && (
          <KestraTermsSheet
            key={terms.agreement.agreementId}
            {...terms}
            onClose={closeTerms}
            // The pop-up makes way for the page, and is as it was when the customer returns.
            openTerms={(url) => routeNavigate('WebviewPage', { url })}
          />
        )}
      </InlineWindow>
    </AlertDialog>
  );
}

type OpenTerms = { title: string; agreement: KestraInviteAgreement; isOpen: boolean };

type InvitationProps = HomeKestraInviteDialogProps & {
  /** By the terms of an agreement. */
  isCovered: boolean;
  /**
   * The title is the text of the tapped link, so the sheet is headed by the words the customer
   * saw.
   */
  onTermsPress: (kind: LinkedKind, title: string) => void;
};

function Invitation({ detail, isCovered, onTermsPress, onClose, onApplied }: InvitationProps) {
  const { t } = useLocalization();
  const toast = useToast();
  const { settle, tellFailure } = useOutcome();
  const { popup } = detail;

  const { isBusy, submit: onApply } = useSubmit(async () => {
    if (detail.isMock) return onApplied();
    // Nothing is submitted before the consent is confirmed. If it isn't, a toast says so and the
    // pop-up stays open for another try.
    if (!(await confirmKestraInviteConsent(detail.agreements, detail.productCode))) {
      return toast.show({ description: t('home_kestra_invite_consent_failed') });
    }
    const failed = 'home_kestra_invite_submit_failed';
    try {
      const application = await settle({
        send: () => submitKestraInvite(detail.batchId),
        isMade: hasAppliedForKestra,
        failed,
      });
      // The number may be absent here too, when settling yields no application, so the receiver
      // can't take its absence as a sign of the mock.
      onApplied(application?.channelApplyNo);
    } catch (failure) {
      // The pop-up isn't told to leave after a failure, so the customer can apply again.
      tellFailure(failure, failed);
    }
  });

  // While an application is being sent, the close button is disabled and the links do nothing, so
  // the pop-up can't be left by hand or covered halfway. Pictures and texts of the invitation come
  // first, with built-in ones where they are empty.
  return (
    <TouchArea isActive={!isCovered} style={styles.column}>
      <Image
        source={popup.imageUrl ? { uri: popup.imageUrl } : driverPicture}
        placeholderContent={null}
        style={styles.picture}
      />
      <LinearGradient
        colors={[colors.background.highlight, colors.background.white]}
        locations={[0, 0.5]}
        style={styles.card}
      >
        <Text variant="heading-sm" textAlign="center">
          {popup.title || t('home_kestra_invite_title')}
        </Text>
        <Text variant="body-md" color="text-sec" textAlign="center">
          {popup.benefit || t('home_kestra_invite_driver_desc')}
        </Text>
        <AgreementLine detail={detail} onPress={isBusy ? () => {} : onTermsPress} />
        <MainButton loading={isBusy} isLoadingText={t('status_processing')} onPress={onApply}>
          {popup.ctaText || t('home_kestra_invite_apply')}
        </MainButton>
      </LinearGradient>
      <DimmingPressable
        accessibilityLabel={t('common_close')}
        hitSlop={8}
        disabled={isBusy}
        onPress={onClose}
        style={styles.close}
      >
        <CloseOutlineIcon width={32} color={colors.icon.onPrimary} />
      </DimmingPressable>
    </TouchArea>
  );
}

type AgreementLineProps = {
  detail: KestraInviteDetail;
  onPress: InvitationProps['onTermsPress'];
};

function AgreementLine({ detail, onPress }: AgreementLineProps) {
  const { t } = useLocalization();
  const lang = useMessageLanguage();

  const link = (kind: LinkedKind): Replacement => {
    const { nameCn, nameEn } = agreementOf(detail, kind) ?? {};
    // Each language falls back to the other name before the translated text is used. An empty name
    // counts as missing.
    const name = lang === 'zh' ? nameCn || nameEn : nameEn || nameCn;
    const text = name || t(`home_kestra_invite_agree_${kind}`);
    return { text, underline: true, color: 'text-link', onPress: () => onPress(kind, text) };
  };
  // The braces are literal text for LinkText to replace. Without a partner agreement this is
  // undefined and the sentence ends after the first link; the replacement for qfc then has no
  // place to go.
  const partnerTerms = agreementOf(detail, 'qfc') && `${t('home_kestra_invite_agree_and')}{qfc}`;

  return (
    <LinkText
      variant="body-sm"
      color="text-sec"
      textAlign="center"
      content={`${t('home_kestra_invite_agree_prefix')}{user}${partnerTerms ?? ''}`}
      replacements={{ user: link('user'), qfc: link('qfc') }}
    />
  );
}

/**
 * Gives the first agreement of that kind, or undefined if the invitation has none, which callers
 * have to allow for.
 */
const agreementOf = ({ agreements }: KestraInviteDetail, kind: LinkedKind) =>
  agreements.find((agreement) => agreement.kind === kind);

const driverPicture = require('../../../../assets/home/kestra-driver.webp');

const WIDTH = 300;
/**
 * Used twice and to be kept in step: the picture's negative margin draws the card up by 90, and
 * the card's top padding of 90 + 12 = 102 starts its text 12 below the picture.
 */
const OVERLAP = 90;

/**
 * The picture comes before the card, so without its zIndex the card would be painted over the part
 * where they overlap.
 */
const styles = StyleSheet.create({
  column: { width: WIDTH, alignItems: 'center' },
  picture: { zIndex: 1, width: WIDTH, height: 220, marginBottom: -OVERLAP },
  card: {
    gap: 12,
    width: WIDTH,
    paddingTop: OVERLAP + 12,
    paddingHorizontal: 16,
    paddingBottom: 20,
    borderRadius: radius.s,
  },
  close: { marginTop: 20 },
});
