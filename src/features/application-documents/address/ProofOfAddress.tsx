/*
 * Shows the wording and the button for the proof and opens the upload sheet, which reports back
 * whether it is busy and passes a change of proof straight on to the caller. Only the sheet's open
 * state and the busy flag are kept here. Whether a proof exists is told from outside, and once one
 * does, the button goes while the sheet stays mounted.
 */
import { useState } from 'react';
import { type Control, useFormState } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { areEntriesHeld, useErrorFocus } from '@/forms/form';
import { useLocalization } from '@/hooks';
import { Button, Text, useDisclose, VStack } from '@/kit';
import { UploadOcr } from '../address-proof/UploadOcr';
import type { AddressValues } from './addressValues';

type ProofOfAddressProps = {
  control: Control<AddressValues>;
  /** Where the applicant lives. */
  country: string;
  isUploaded: boolean;
  /** There is another proof than before, or none any more. */
  onChange: () => void;
};

/** Asks for a document that proves the residential address, before the address itself. */
export function ProofOfAddress({ control, country, isUploaded, onChange }: ProofOfAddressProps) {
  const { t } = useLocalization();
  const sheet = useDisclose();
  const [isBusy, setBusy] = useState(false);
  // An empty country isn't 'CN' either, so until one is chosen the general wording stands above a
  // disabled button.
  const isChinese = country === 'CN';
  // The second argument is the very condition under which the button is rendered, so whenever it
  // is true there is a button for the ref to hold.
  const followErrors = useErrorFocus(useFormState({ control }), !isUploaded);

  return (
    <VStack style={styles.proof}>
      <Text variant="subtitle-sm">{t('upload_address_file_sg')}</Text>
      <Text variant="body-md" color="text-sec">
        {isChinese ? (
          <>
            {t('upload_address_file_zh_desc1')}
            <Text variant="body-md" color="text-sec" textDecorationLine="underline">
              {t('upload_address_file_zh_desc2')}
            </Text>
            {t('upload_address_file_zh_desc3')}
          </>
        ) : (
          t('upload_address_file_sg_desc')
        )}
      </Text>
      <UploadOcr
        control={control}
        countryName={country}
        isOpen={sheet.isOpen}
        onClose={sheet.onClose}
        islodingstate={setBusy}
        getocrAddressInfo={onChange}
      />
      {!isUploaded && (
        <Button
          ref={followErrors}
          variant="secondary"
          size="md"
          widthFull
          // A proof counts for the country that it was uploaded for.
          disabled={!country}
          loading={isBusy}
          onPress={() => {
            // Asked at the press, not at render: the address step runs its Next inside
            // `holdEntries` on the form's control, and a sheet opened meanwhile could change the
            // proof under the values being saved.
            if (!areEntriesHeld(control)) sheet.onOpen();
          }}
        >
          {t(isChinese ? 'upload_address_file_zh_btn' : 'upload_address_file_sg_btn')}
        </Button>
      )}
    </VStack>
  );
}

const styles = StyleSheet.create({ proof: { gap: 8 } });
