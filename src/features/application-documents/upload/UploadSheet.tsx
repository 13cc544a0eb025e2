/*
 * Lays out a bottom sheet with the caller's guidance on top and one full-width button for each
 * upload method below, all in one scroll view so that long guidance can't push the buttons out of
 * reach. It keeps no state: the caller owns isOpen, and the sheet and its footer link both report
 * through the same onClose.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { BottomSheet, Button, ScrollView, VStack } from '@/kit';

/**
 * Pressing a method runs onPress alone, without onClose, so a caller that wants the sheet gone
 * must close it there.
 */
type UploadMethod = { label: MessageKey; onPress: () => void };

type UploadSheetProps = {
  isOpen: boolean;
  onClose: () => void;
  /**
   * Shown in the order given; labels double as React keys and so must differ.
   */
  methods: UploadMethod[];
  /** Shows what a good file is like. */
  children: ReactNode;
};

/** Offers the ways in which a document can be uploaded. */
export function UploadSheet({ isOpen, onClose, methods, children }: UploadSheetProps) {
  const { t } = useLocalization();
  return (
    <BottomSheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('apply_guide_select_upload_method')}
      footer={{ kind: 'link', label: t('common_channel'), onPress: onClose }}
    >
      <ScrollView contentContainerStyle={styles.content}>
        {children}
        <VStack style={styles.methods}>
          {methods.map(({ label, onPress }) => (
            <Button key={label} variant="secondary" size="lg" widthFull onPress={onPress}>
              {t(label)}
            </Button>
          ))}
        </VStack>
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 24, paddingHorizontal: 8, paddingTop: 8 },
  methods: { gap: 12 },
});
