/*
 * Shows a reminder with a confirm button and a box to tick against further reminders. The parent
 * owns whether it is open, and this component doesn't consult the stored choice for that. The tick
 * stays local until the customer confirms, and only then goes to the store.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { repaymentSlice } from '@/engine/store/slices/repaymentSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/hooks';
import {
  AlertDialog,
  AlertDialogCloseButton,
  AlertDialogContent,
  Button,
  CheckboxText,
  Text,
} from '@/kit';
import { ReminderTexts } from './ReminderTexts';

type TrapleAImportantReminderProps = {
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
  onConfirm: () => void;
};

/** Asks for care before tokens leave for the crypto gateway, until it isn't wanted any more. */
export function TrapleAImportantReminder({
  isOpen,
  setIsOpen,
  onConfirm,
}: TrapleAImportantReminderProps) {
  const { t } = useLocalization();
  const dispatch = useAppDispatch();
  const noMoreReminders = useAppSelector(({ repayment }) => repayment.noMoreReminders);
  // The stored choice is just the starting value: a later change in the store doesn't move the
  // tick while this stays mounted.
  const [isLast, setLast] = useState(noMoreReminders);

  const confirm = () => {
    setIsOpen(false);
    onConfirm();
    // Closing the dialog without confirming stores nothing, even with the box ticked. Only true is
    // written here, so an unticked box leaves the store as it was.
    if (isLast) dispatch(repaymentSlice.actions.setNoMoreReminders(true));
  };

  return (
    <AlertDialog isOpen={isOpen} onClose={() => setIsOpen(false)}>
      <AlertDialogContent style={styles.card}>
        <AlertDialogCloseButton />
        <Text variant="heading-sm" textAlign="center">
          {t('repayment_aaa_important_reminder')}
        </Text>
        <ReminderTexts />
        <Button variant="primary" size="lg" onPress={confirm}>
          {t('common_ok2')}
        </Button>
        <CheckboxText
          label={t('repayment_aaa_no_more')}
          selected={isLast}
          onChange={setLast}
          style={styles.tick}
        />
      </AlertDialogContent>
    </AlertDialog>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16, paddingHorizontal: 20, paddingTop: 16, paddingBottom: 20 },
  tick: { alignSelf: 'center' },
});
