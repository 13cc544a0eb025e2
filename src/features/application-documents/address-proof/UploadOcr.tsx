import { useEffect, useEffectEvent } from 'react';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { areEntriesHeld } from '@/forms/form';
import { useLocalization } from '@/hooks';
import { discardFile } from '@/platform/fileSystem';
import { CHINA_PROOF_FIELD, OTHER_PROOF_FIELD } from '../camera/guides';
import { AddressProofExample } from '../upload/examplePictures';
import { FileTile } from '../upload/FileTile';
import { selectImageFromLibrary } from '../upload/pickedFile';
import { ExampleGuidance } from '../upload/UploadGuidance';
import { UploadSheet } from '../upload/UploadSheet';
import { useFileKeeper } from '../upload/useFileKeeper';
import { useUploading } from '../upload/useUploading';
import './proofFile';
import { useAddressProof } from './useAddressProof';

export type UploadOcrProps = {
  /** That of the form around. */
  control: object;
  /** Where the applicant lives: a proof counts for an address in this country. */
  countryName: string;
  /** The ways to upload, which the form offers by a button of its own. */
  isOpen: boolean;
  onClose: () => void;
  islodingstate: (isLoading: boolean) => void;
  /** There is another proof than before, or none any more: the address has to be entered anew. */
  getocrAddressInfo: () => void;
};

const SMALLEST_PROOF = 10 * 1024;
const QUALITY = 0.5;

/** How long the sheet needs to make way for the phone's pictures. */
const SHEET_EXIT_MS = 400;

const { setOcrInfoData } = cardApplyProcessSlice.actions;

/**
 * Uploads the proof of the residential address. The proof is kept with the application, where
 * `useAddressProof` finds it.
 */
export function UploadOcr(props: UploadOcrProps) {
  const { control, countryName, isOpen, onClose, islodingstate, getocrAddressInfo } = props;
  const { t } = useLocalization();
  const isChinese = countryName === 'CN';
  const proof = useAddressProof(countryName);
  const channelApplyNo = useAppSelector((state) => state.cardApply.channelApplyNo);
  const keeper = useFileKeeper({
    attachedType: '3',
    componentType: isChinese ? 'IDUploadOrc' : 'UploadOrc',
  });

  const { isBusy, upload, openCamera } = useUploading({
    form: control,
    name: isChinese ? CHINA_PROOF_FIELD : OTHER_PROOF_FIELD,
    keeper: { ...keeper, smallestFile: SMALLEST_PROOF },
    keepsFile: true,
    onSent: (fileId, { uri }) => {
      // The customer may have begun another application meanwhile.
      if (appStore.getState().cardApply.channelApplyNo !== channelApplyNo) {
        void discardFile(uri);
        return;
      }
      appStore.dispatch(
        setOcrInfoData({
          ocrAttachedImage: fileId,
          ocrSessionId: '',
          ocrFileurl: uri,
          ocrChainIdResult: false,
          ocrCountryName: countryName,
        }),
      );
      getocrAddressInfo();
    },
  });

  const tellBusy = useEffectEvent(islodingstate);
  useEffect(() => tellBusy(isBusy), [isBusy]);

  const deleteProof = () => {
    if (areEntriesHeld(control)) return;
    appStore.dispatch(setOcrInfoData({ ocrAttachedImage: '', ocrFileurl: '', ocrCountryName: '' }));
    getocrAddressInfo();
  };

  const choosePicture = () => {
    onClose();
    upload(async () => {
      await new Promise((resolve) => setTimeout(resolve, SHEET_EXIT_MS));
      return selectImageFromLibrary(appConfigCache.get().imgWidthLimitAtUpload, QUALITY);
    });
  };

  return (
    <>
      {proof?.ocrFileurl && (
        <FileTile
          name={t('apply_guide_proof_address')}
          picture={proof.ocrFileurl}
          isPhoto
          isWide={isChinese}
          onDelete={deleteProof}
        />
      )}
      <UploadSheet
        isOpen={isOpen}
        onClose={onClose}
        methods={[
          { label: 'apply_guide_take_photo', onPress: () => openCamera(0, onClose) },
          { label: 'apply_guide_upload_album', onPress: choosePicture },
        ]}
      >
        <ExampleGuidance
          picture={<AddressProofExample />}
          texts={['orcDangerTips1', 'orcDangerTips2', 'orcDangerTips3']}
        />
      </UploadSheet>
    </>
  );
}
