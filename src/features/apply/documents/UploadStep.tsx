/*
 * Shows one upload field for each group it is given, checks the required ones and saves the ids of
 * the files as step 4. The fields start from the queried record; on submit their values go to the
 * flow's draft as whole files and to the server as bare ids. The caller decides which groups are
 * asked for and which other fields go along. Uploads have to end before the validation, since a
 * file still on its way isn't among the values yet.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { ENV } from '@/engine/environment/env';
import { routePush } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { ApplicationRecord } from '@/engine/store/records/applicationRecords';
import type { CardApplyState } from '@/engine/store/slices/cardApplyProcessSlice';
import {
  type AttachedFile,
  readAttachedFiles,
} from '@/features/application-documents/offers/attachedFiles';
import { finishUploads } from '@/features/application-documents/offers/finishUploads';
import {
  UploadComponent,
  type UploadComponentProps,
} from '@/features/application-documents/offers/UploadComponent';
import { useStepDraft } from '@/features/application-documents/offers/useStepDraft';
import { createValidationResolver, useAppForm } from '@/forms/form';
import { useLocalization, useSubmit } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { MainButton, Text, VStack } from '@/kit';
import type { RequestBody } from '@/services/requests/post';
import type { ApplicationFlow } from '../flow/applicationFlows';
import type { StepProps } from '../flow/applicationSteps';
import { useSaveApplication } from '../flow/useSaveApplication';
import { keepLateFiles } from './lateFiles';

export type FileValues = Partial<Record<FileGroupName, AttachedFile[]>>;

type FileGroupName =
  | 'identityFiles'
  | 'passportFiles'
  | 'incomeProofFiles'
  | 'studentIdFiles'
  | 'parentConsentFiles'
  | 'addressProofFiles'
  | 'otherDetailsFiles';

/** One kind of documents that the applicant is asked for. */
export type FileGroup = Pick<
  Extract<UploadComponentProps<FileValues>, { projectName?: undefined }>,
  'attachedType' | 'componentType' | 'pickerType' | 'limit'
> & {
  /**
   * One name serves three places: the form field, the key in the queried record and the key in the
   * saved body. Changing it changes all of them.
   */
  name: FileGroupName;
  title: MessageKey;
  tip?: MessageKey;
  tip2?: MessageKey;
  isRequired?: boolean;
};

type UploadStepProps = StepProps & {
  flow: ApplicationFlow;
  groups: readonly FileGroup[];
  /** Stands above the documents. */
  intro?: string;
  /** What this flow saves with the documents. */
  otherFields?: (application: CardApplyState) => RequestBody;
};

const emptySlot: AttachedFile = { attachedName: '', attachedImage: '', imageTempUrl: '' };

/** Collects the documents of an application. A file that is still on its way is waited for. */
export function UploadStep({
  flow,
  groups,
  intro,
  otherFields,
  queryInfo: { info },
  saveOkFun,
}: UploadStepProps) {
  const { t } = useLocalization();
  const { saveFun, setCardDraftDataFun } = useSaveApplication(flow);
  // The schema follows the groups: a required kind needs at least one entry, the others accept an
  // empty list.
  const { control, getValues, handleSubmit } = useAppForm<FileValues>({
    resolver: createValidationResolver(({ array, object }) =>
      object(
        Object.fromEntries(
          groups.map(({ name, isRequired }) => [
            name,
            isRequired ? array().min(1, t('apply_manual_upload_required_tip')) : array(),
          ]),
        ),
      ),
    ),
  });
  const markSaved = useStepDraft(setCardDraftDataFun, getValues);
  // The cleanup runs when the step unmounts, but also when one of these dependencies changes, so
  // the flow should stay the same object between renders.
  useEffect(() => () => keepLateFiles(flow, control, getValues), [flow, control, getValues]);

  const { isBusy, submit } = useSubmit(async () => {
    // One that failed has been told of: the applicant decides whether to go on without it.
    if (!(await finishUploads(control))) return;
    // handleSubmit only builds the handler, hence the call at the end. With invalid values the
    // callback doesn't run, and nothing is saved.
    await handleSubmit(async (values) => {
      // The draft is written before the request, so a failed save doesn't cost the applicant the
      // files. The store is read after that.
      setCardDraftDataFun(values);
      const others = otherFields?.(appStore.getState().cardApply);
      // Later spreads win: the flow's other fields replace ids of the same name, and stepNo stands
      // whatever they hold. If the save throws, the two lines below are skipped and the applicant
      // stays on this step.
      await saveFun({ ...idsOf(groups, values), ...others, stepNo: 4 });
      markSaved();
      saveOkFun();
    })();
  });

  return (
    <VStack style={styles.step}>
      {intro ? <Text color="text-sec">{intro}</Text> : null}
      {groups.map(({ name, title, tip, tip2, isRequired: _, ...group }) => (
        <UploadComponent
          key={name}
          {...group}
          control={control}
          name={name}
          title={t(title)}
          tip={tip && t(tip)}
          tip2={tip2 && t(tip2)}
          defaultValue={knownFiles(info, name)}
          goPDFViewer={openConsentForm}
        />
      ))}
      <MainButton loading={isBusy} onPress={submit}>
        {t('common_next')}
      </MainButton>
    </VStack>
  );
}

/** Front and back. */
const twoSlots = [emptySlot, emptySlot];

/** The documents of one kind that the application has. */
function knownFiles(info: ApplicationRecord, name: FileGroupName): AttachedFile[] {
  const files = readAttachedFiles(info[name]);
  if (files.length > 0) return files;
  // An identity field therefore has two entries before anything is uploaded, so its length doesn't
  // tell whether there is a file.
  return name === 'identityFiles' ? twoSlots : [];
}

/**
 * A group without a value yields an empty list instead of a missing key. With one payslip F7 and
 * no passport the result is incomeProofFiles ['F7'] and passportFiles [].
 */
function idsOf(groups: readonly FileGroup[], values: FileValues) {
  return Object.fromEntries(
    groups.map(({ name }) => [
      name,
      (values[name] ?? []).map(({ attachedImage }) => attachedImage),
    ]),
  );
}

const openConsentForm = () =>
  routePush('PDFViewer', { url: `${ENV.staticUrl}/parent-consent-download.pdf` });

const styles = StyleSheet.create({ step: { gap: 16 } });
