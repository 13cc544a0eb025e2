import type { AttachedFile } from '@/features/application-documents/offers/attachedFiles';
import { UploadComponent } from '@/features/application-documents/offers/UploadComponent';
import { useLocalization } from '@/hooks';
import type { SectionProps } from '../myInfoValues';

type UploadInformationProps = Pick<SectionProps, 'control'> & {
  /** What this visit has saved already. */
  userPassportFiles: AttachedFile[] | undefined;
};

/** Asks for the page of the passport that tells who it belongs to. */
export function UploadInformation({ control, userPassportFiles = [] }: UploadInformationProps) {
  const { t } = useLocalization();
  return (
    <UploadComponent
      control={control}
      name="passportFiles"
      title={t('apply_guide_passport')}
      tip={t('apply_guide_passport_tip')}
      defaultValue={userPassportFiles}
      attachedType="7"
      componentType="IdUpload"
      pickerType="picture"
    />
  );
}
