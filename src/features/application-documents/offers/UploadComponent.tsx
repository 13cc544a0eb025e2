/*
 * Renders a form field whose value is a list of uploaded files, together with the sheet from which
 * a file is added. A tap opens the sheet, a chosen method hands over to `useUploading`, and
 * `onSent` turns the resulting id into an entry of the field's value. `isList` decides both how
 * entries are shown and how a new one is merged: appended to a list, or put in the slot at
 * `operIndex`. The remaining components choose the sheet's guidance and the frame around the
 * field.
 */
import { type ReactNode, useState } from 'react';
import type { FieldValues } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { type FormFieldProps, useDefaultValue, useFormField } from '@/forms/form/useFormField';
import { useLatest, useLocalization } from '@/hooks';
import { ErrorText, FormCard, FormCardBody, FormCardHeader, Text, VStack } from '@/kit';
import { DocumentExample, PortraitExample } from '../upload/examplePictures';
import { IdUpload } from '../upload/IdUpload';
import { OtherUpload } from '../upload/OtherUpload';
import { type PickerType, selectDocument } from '../upload/pickedFile';
import { ExampleGuidance, FileGuidance } from '../upload/UploadGuidance';
import { UploadSheet } from '../upload/UploadSheet';
import { type FileOwner, useFileKeeper } from '../upload/useFileKeeper';
import { useUploading } from '../upload/useUploading';
import { type AttachedFile, placeInSlot, withoutFile } from './attachedFiles';

interface UploadFieldProps<Values extends FieldValues>
  extends Pick<FormFieldProps<Values, AttachedFile[]>, 'control' | 'name' | 'defaultValue'> {
  title?: string;
  tip?: string;
  tip2?: string;
  /** Fixed slots for photos, or a list that grows. */
  componentType: 'IdUpload' | 'OtherUpload';
  /**
   * With 'pdf' the sheet leaves out the camera and the album. It also tells `selectDocument` what
   * to pick.
   */
  pickerType: PickerType;
  /** The most files of a list. */
  limit?: number;
  /**
   * Runs from the download link behind `tip`, so it is of use only with a `tip` and an
   * `attachedType` of '5'.
   */
  goPDFViewer?: () => void;
}

/** The field of a project stands in a card already, and gets none of its own. */
export type UploadComponentProps<Values extends FieldValues> = UploadFieldProps<Values> & FileOwner;

/**
 * The field of a form that collects documents. Each is uploaded at once, and is in the form as soon as
 * it has arrived. Whoever submits the form waits for `finishUploads` first.
 */
export function UploadComponent<Values extends FieldValues>(props: UploadComponentProps<Values>) {
  const { control, name, defaultValue, componentType, pickerType, limit } = props;
  const isList = componentType === 'OtherUpload';
  const [isOpen, setOpen] = useState(false);
  // The slot that the next photo goes to. `IdUpload` moves it; a list appends and doesn't place by
  // it.
  const [operIndex, setOperIndex] = useState(0);

  const field = useFormField({ control, name, defaultValue });
  const files = (field.value ?? []) as AttachedFile[];
  // An upload ends long after the render that began it. Reading through this getter keeps a late
  // arrival from overwriting files that were added or removed meanwhile.
  const getFiles = useLatest(files);
  useDefaultValue(defaultValue, (given) => field.writeDefault(given ?? []));

  const keeper = useFileKeeper(props);
  const { isBusy, upload, openCamera } = useUploading({
    form: control,
    name,
    keeper,
    // The view is awaited first and the files are read after it, so the merge starts from the list
    // as it is at that moment. With slots, a file for slot 1 of an empty field gives an empty slot
    // 0 followed by the file.
    onSent: async (fileId, { fileName }) => {
      const imageTempUrl = await keeper.view(fileId);
      const file = { attachedName: fileName, attachedImage: fileId, imageTempUrl };
      field.complete(isList ? [...getFiles(), file] : placeInSlot(getFiles(), operIndex, file));
    },
  });

  // While the field is held the sheet stays closed, so no further file can be started from it.
  const open = () => {
    if (!field.isHeld()) setOpen(true);
  };
  const close = () => setOpen(false);
  const chooseFile = () => {
    close();
    upload(() => selectDocument(pickerType));
  };
  // The camera gets `close` to call for itself, whereas `chooseFile` closes the sheet before the
  // picker starts. The album and the PDF method share that function; `pickerType` makes the
  // difference, not the button.
  const photoMethods = [
    { label: 'apply_guide_take_photo', onPress: () => openCamera(operIndex, close) },
    { label: 'apply_guide_upload_album', onPress: chooseFile },
  ] as const;
  const fileMethod = { label: 'apply_guide_upload_pdf', onPress: chooseFile } as const;

  return (
    <UploadFrame {...props}>
      {isList ? (
        <OtherUpload
          value={files}
          loading={isBusy}
          onOpen={open}
          onDelete={(file) => field.write(withoutFile(getFiles(), file))}
          pickerType={pickerType}
          limit={limit}
        />
      ) : (
        <IdUpload
          value={files}
          loading={isBusy}
          onOpen={open}
          operIndex={operIndex}
          setOperIndex={setOperIndex}
          name={name}
        />
      )}
      <View ref={field.ref}>
        <ErrorText>{field.errorText && `*${field.errorText}`}</ErrorText>
      </View>
      <UploadSheet
        isOpen={isOpen}
        onClose={close}
        methods={[...(pickerType === 'pdf' ? [] : photoMethods), ...(isList ? [fileMethod] : [])]}
      >
        <Guidance name={name} isList={isList} />
      </UploadSheet>
    </UploadFrame>
  );
}

/**
 * The check of the name comes first, so 'otherDetailsFiles' gets the portrait example even when it
 * is a list.
 */
function Guidance({ name, isList }: { name: string; isList: boolean }) {
  if (name === 'otherDetailsFiles') {
    return <ExampleGuidance picture={<PortraitExample />} texts={['apply_guide_select_desc_31']} />;
  }
  if (isList) return <FileGuidance />;
  return <ExampleGuidance picture={<DocumentExample />} texts={['apply_guide_select_desc_11']} />;
}

type UploadFrameProps = Pick<
  UploadComponentProps<FieldValues>,
  'title' | 'tip' | 'tip2' | 'attachedType' | 'projectName' | 'goPDFViewer'
> & { children: ReactNode };

/**
 * Inside a project just the children are rendered: title, tips and link are dropped even if given.
 * Otherwise one of the three texts is enough for a header, while `attachedType` or `goPDFViewer`
 * alone brings none.
 */
function UploadFrame({ children, projectName, ...header }: UploadFrameProps) {
  if (projectName) return <View>{children}</View>;
  const { title, tip, tip2 } = header;
  return (
    <FormCard>
      {title || tip || tip2 ? <UploadHeader {...header} /> : null}
      <FormCardBody style={styles.body}>{children}</FormCardBody>
    </FormCard>
  );
}

/**
 * The link is nested in the text of `tip`, which makes it flow on in the same paragraph and vanish
 * along with the tip.
 */
function UploadHeader({
  title,
  tip,
  tip2,
  attachedType,
  goPDFViewer,
}: Omit<UploadFrameProps, 'children' | 'projectName'>) {
  const { t } = useLocalization();
  return (
    <FormCardHeader>
      <VStack style={styles.titles}>
        {title ? <Text variant="heading-xxs">{title}</Text> : null}
        {tip ? (
          <Text color="text-sec">
            {tip}
            {attachedType === '5' && (
              <>
                {' '}
                <Text role="link" color="text-link" style={styles.link} onPress={goPDFViewer}>
                  {t('apply_guide_download')}
                </Text>
              </>
            )}
          </Text>
        ) : null}
        {tip2 ? <Text color="text-sec">{tip2}</Text> : null}
      </VStack>
    </FormCardHeader>
  );
}

const styles = StyleSheet.create({
  body: { gap: 0 },
  titles: { gap: 4 },
  link: { textDecorationLine: 'underline' },
});
