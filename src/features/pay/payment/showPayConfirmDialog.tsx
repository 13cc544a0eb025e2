import type { Translate } from '@/i18n/translate';
import { Center, Text } from '@/kit';
import { TextAmount } from '@/kit/display/TextAmount';
import type { DialogHandle } from '@/kit/overlays/useDialog';

type PayConfirmDialog = {
  dialog: Pick<DialogHandle, 'showDialog'>;
  t: Translate;
  name: string;
  amount: number;
  currency: string | undefined;
  onConfirm: () => void;
  /** Called last, whatever was answered. */
  onGone: () => void;
};

/** Asks once more before a small amount is paid. It closes at once, and the payment goes on. */
export function showPayConfirmDialog(options: PayConfirmDialog): void {
  const { dialog, t, name, amount, currency, onConfirm, onGone } = options;
  dialog.showDialog({
    ofSheet: true,
    title: (
      <Text variant="body-md" textAlign="center">
        {t('pay_paying', { name })}
      </Text>
    ),
    content: (
      <Center>
        <TextAmount variant="heading-xxl" value={amount} currency={currency} />
      </Center>
    ),
    cancelText: t('common_channel'),
    onOk: () => onConfirm(),
    onGone,
  });
}
