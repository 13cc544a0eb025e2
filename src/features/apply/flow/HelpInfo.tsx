/*
 * Puts a question button on the right of a header and opens a dialog from it with the e-mail
 * address and phone number that the store holds as contact info. The address comes with a copy
 * button, which is disabled as long as there is no address; the number is plain text. The dialog
 * is only there to be read, so it hides the cancel text and offers a confirm and a close button.
 */
import { StyleSheet } from 'react-native';
import { CopyIcon } from '@/design/icons/applicationIcons';
import { QuestionIcon } from '@/design/icons/genericIcons';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useCopy, useLocalization } from '@/hooks';
import { HeaderButton, HStack, Pressable, Text, useDialog, VStack } from '@/kit';

/** Tells applicants, from the header, how to reach somebody who helps them. */
export function HelpInfo() {
  const { t } = useLocalization();
  const { showDialog, closeDialog } = useDialog();
  const copy = useCopy(closeDialog);
  const { email, mobile } = useAppSelector(({ user }) => user.contactInfo);

  // The content is built at the moment of the press, with the address and number already joined
  // into its texts. A change in the store doesn't reach a dialog that is open; the next press
  // shows it.
  const open = () =>
    showDialog({
      content: (
        <VStack style={styles.content}>
          <Text variant="heading-xxs">{t('apply_guide_help_info_need_assistance')}</Text>
          <Text color="text-sec">{t('apply_guide_help_info_free')}</Text>
          <HStack style={styles.row}>
            <Text>{t('common_email') + t('common_label_sep') + email}</Text>
            <Pressable
              accessibilityLabel={t('common_copy')}
              hitSlop={8}
              onPress={() => copy(email)}
              disabled={!email}
            >
              <CopyIcon width={18} color="icon-secondary" />
            </Pressable>
          </HStack>
          <Text>{t('apply_guide_help_info_telephone') + t('common_label_sep') + mobile}</Text>
          <Text color="text-sec">{t('apply_upgrade_office_hours')}</Text>
        </VStack>
      ),
      confirmText: t('common_ok'),
      hideCancelText: true,
      showCloseButton: true,
    });

  return (
    <HeaderButton
      side="right"
      icon={<QuestionIcon size="md" color="icon-default" />}
      accessibilityLabel={t('apply_guide_help_info_need_assistance')}
      onPress={open}
    />
  );
}

const styles = StyleSheet.create({
  content: { gap: 8 },
  row: { alignItems: 'center', flexWrap: 'wrap', gap: 8 },
});
