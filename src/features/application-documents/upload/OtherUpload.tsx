/*
 * Lays out uploaded files as wrapping tiles, followed by one more tile that either shows a running
 * upload or offers the next. It keeps no state: the parent passes the files and the loading flag
 * and carries out uploads and deletions.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/design/colors';
import { useLocalization } from '@/hooks';
import { Pressable, Spinner, Text } from '@/kit';
import type { AttachedFile } from '../offers/attachedFiles';
import { FileTile, tileStyles } from './FileTile';
import { UploadIcon } from './fileIcons';
import type { PickerType } from './pickedFile';

type OtherUploadProps = {
  /**
   * `attachedImage` serves as the React key, so it must differ from file to file.
   */
  value: readonly AttachedFile[];
  loading: boolean;
  /** Offers the ways to upload. */
  onOpen: () => void;
  onDelete: (file: AttachedFile) => void;
  /**
   * Here it decides only on the label of the upload tile.
   */
  pickerType: PickerType;
  /** The most files that there may be. */
  limit?: number;
  style?: StyleProp<ViewStyle>;
};

/** A growing list of files. */
export function OtherUpload({
  value,
  loading,
  onOpen,
  onDelete,
  pickerType,
  limit,
  style,
}: OtherUploadProps) {
  const { t } = useLocalization();
  // No limit, or a limit of 0, means any number of files. With a limit of 3, two files leave the
  // tile with "2/3"; at three it disappears until one is deleted.
  const hasRoom = !limit || value.length < limit;

  // During an upload the spinner takes the place of the upload tile, so a second one can't be
  // started here, but files can still be deleted.
  return (
    <View style={[styles.row, style]}>
      {value.map((file) => (
        <FileTile
          key={file.attachedImage}
          name={file.attachedName}
          picture={file.imageTempUrl}
          onDelete={() => onDelete(file)}
        />
      ))}
      {loading && (
        <View style={[tileStyles.tile, styles.add]}>
          <Spinner />
          <Text color="text-sec">{t('apply_upgrade_uploading')}</Text>
        </View>
      )}
      {!loading && hasRoom && (
        <Pressable style={[tileStyles.tile, styles.add]} onPress={onOpen}>
          {limit ? (
            <Text color="text-ter" style={styles.counter}>{`${value.length}/${limit}`}</Text>
          ) : null}
          <UploadIcon />
          <Text color="text-ter" textAlign="center">
            {t(pickerType === 'pdf' ? 'apply_upgrade_upload_type2' : 'apply_upgrade_upload_type1')}
          </Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  add: {
    gap: 8,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.borderDivider.strong,
  },
  counter: { position: 'absolute', top: 4, right: 6 },
});
