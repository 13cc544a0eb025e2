/*
 * Tells a customer why a product can't be used yet and offers the step that helps. The gap that
 * the caller passes in decides which of the three dialogs is open, and without one all are closed.
 * Their buttons share one path: the press is reported, the caller is asked to clear the gap, and
 * then the next step follows, if there is one.
 */
import { useEffect } from 'react';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { useLocalization } from '@/hooks';
import { Dialog } from '@/kit';
import { trackFundraApplication } from '@/tracking/trackFundraApplication';
import type { CashHubProduct } from '../api';

/** What a customer is missing for a product. */
export type HubGap = 'nocard' | 'reviewing' | 'inactive';

type HubDialogProps = {
  gap: HubGap | undefined;
  /** What the customer wanted. */
  product: CashHubProduct['type'] | undefined;
  onClose: () => void;
  /**
   * Called after onClose, so the caller must still know the card and the product once the gap is
   * gone.
   */
  onActivate: () => void;
};

/**
 * A gap added to HubGap without an entry here fails to compile.
 */
const modalTypes = {
  nocard: 'card_apply',
  reviewing: 'card_application_pending',
  inactive: 'card_activate',
} satisfies Record<HubGap, string>;

/** The dialog has faded by then, and isn't there when the customer comes back. */
const CLOSE_MS = 200;

/** Guides those to a card who can't use a product yet. */
export function HubDialog({ gap, product, onClose, onActivate }: HubDialogProps) {
  const { t } = useLocalization();
  // Anything but "remitto", undefined included, is worded as Fundra.
  const isTransfer = product === 'remitto';
  const named = { product: isTransfer ? 'Remitto' : 'Fundra' };
  // Depends on the gap alone: a view is counted when a dialog opens or gives way to another, not
  // when it closes.
  useEffect(() => {
    if (gap) trackFundraApplication('cashHubModalView', { modal_type: modalTypes[gap] });
  }, [gap]);

  const leave = (cta: string, destination: string, goOn?: () => void) => () => {
    // Once the gap is cleared, a further press while the dialog fades is neither counted nor
    // followed.
    if (!gap) return;
    const modal_type = modalTypes[gap];
    trackFundraApplication('cashHubModalClickCta', { modal_type, cta, destination });
    onClose();
    goOn?.();
  };
  const close = leave('close', 'cash_hub');
  // Wraps the two ways that navigate. Activating isn't wrapped, so it begins right after onClose.
  const soon = (open: () => void) => () => void setTimeout(open, CLOSE_MS);

  const applyForCard = leave(
    'apply',
    'card_apply',
    soon(() => routeNavigate('ApplyAllKidsRovuv')),
  );
  const addCard = leave(
    'add_card',
    'card_add',
    soon(() => routeNavigate('EnterCardInfo', { from: 'cashCentre', product })),
  );

  return (
    <>
      <Dialog
        isOpen={gap === 'nocard'}
        onClose={close}
        closeOnOverlayClick
        title={t('cash_centre_dialog_nocard_title')}
        body={t('cash_centre_dialog_nocard_desc', named)}
        buttonLayout="column"
        primary={{ label: t('cash_centre_dialog_nocard_apply'), onPress: applyForCard }}
        prompt={{
          text: t('cash_centre_dialog_nocard_prompt'),
          linkText: t('cash_centre_dialog_nocard_link'),
          onLinkPress: addCard,
        }}
      />
      <Dialog
        isOpen={gap === 'reviewing'}
        onClose={close}
        closeOnOverlayClick
        showClose={false}
        title={t('cash_centre_dialog_reviewing_title')}
        body={t(
          isTransfer ? 'cash_centre_dialog_reviewing_remitto' : 'cash_centre_dialog_reviewing_desc',
        )}
        buttonLayout="column"
        primary={{ label: t('cash_centre_dialog_reviewing_ack'), onPress: close }}
      />
      <Dialog
        isOpen={gap === 'inactive'}
        onClose={close}
        closeOnOverlayClick
        title={t('cash_centre_dialog_inactive_title')}
        body={t('cash_centre_dialog_inactive_desc', named)}
        buttonLayout="column"
        primary={{
          label: t('cash_centre_dialog_inactive_cta'),
          onPress: leave('activate', 'card_activate', onActivate),
        }}
      />
    </>
  );
}
