/*
 * Shows a fixed row of document slots, whose number and placeholders depend on the field's name.
 * Files belong to slots by position, and each slot shows a spinner, its picture or a placeholder
 * to press. The parent owns the files, the loading flag and the current slot. A press only reports
 * the chosen slot and asks the parent to offer the ways to upload.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { useLocalization } from '@/hooks';
import { AddIcon, Center, HStack, Image, Link, Pressable, Spinner, Text, useToast } from '@/kit';
import type { AttachedFile } from '../offers/attachedFiles';
import { usePicturePreview } from './usePicturePreview';

/**
 * The size is that of the placeholder; an uploaded picture has one size in every slot. The
 * placeholder is also the React key, so it must differ among the slots of one field.
 */
type Slot = { placeholder: string; width: number; height: number };

/**
 * Also the fallback for a field that the map doesn't list.
 */
const PASSPORT: Slot = { placeholder: '/20230512-151430.png', width: 129, height: 100 };

/** The documents that a field asks for, side by side. */
const slotImgDataArr = new Map<string, readonly Slot[]>([
  ['passportFiles', [PASSPORT]],
  [
    'identityFiles',
    [
      { placeholder: '/20230512-151421.png', width: 102, height: 62 },
      { placeholder: '/20230512-151426.png', width: 102, height: 62 },
    ],
  ],
  ['otherDetailsFiles', [{ placeholder: '/20230512-151415.png', width: 300, height: 131 }]],
]);

type IdUploadProps = {
  /**
   * In slot order: the first file fills the first slot. Files beyond the last slot aren't shown.
   */
  value: readonly AttachedFile[];
  loading: boolean;
  /** Offers the ways to upload into the slot that was set. */
  onOpen: () => void;
  /**
   * The slot chosen last, counted from 0, which is also the one that shows the spinner during an
   * upload.
   */
  operIndex: number;
  setOperIndex: (slot: number) => void;
  /** The field, which decides on the slots. */
  name: string;
};

/** Fixed slots for documents that are photographed. */
export function IdUpload({ value, loading, onOpen, operIndex, setOperIndex, name }: IdUploadProps) {
  const { t } = useLocalization();
  const toast = useToast();
  const openSlot = (slot: number) => {
    // One upload runs at a time. Choosing another slot now would change `operIndex` and move the
    // spinner to a slot that isn't being filled, so the press gets only a message.
    if (loading) {
      toast.show({ title: t('common_loading') });
      return;
    }
    onOpen();
    setOperIndex(slot);
  };

  // With two identity slots, `operIndex` 1 and an upload running, only the second slot shows the
  // spinner; the first keeps its picture or placeholder.
  return (
    <HStack style={styles.row}>
      {(slotImgDataArr.get(name) ?? [PASSPORT]).map((slot, index) => (
        <View key={slot.placeholder} style={styles.slot}>
          <SlotContent
            slot={slot}
            picture={value[index]?.imageTempUrl}
            isLoading={loading && operIndex === index}
            onChoose={() => openSlot(index)}
          />
        </View>
      ))}
    </HStack>
  );
}

type SlotContentProps = {
  slot: Slot;
  picture?: string;
  isLoading: boolean;
  /**
   * Used for a first upload as well as for replacing a picture.
   */
  onChoose: () => void;
};

function SlotContent({ slot, picture, isLoading, onChoose }: SlotContentProps) {
  const { t } = useLocalization();
  const showPreview = usePicturePreview();

  // Comes before the check for a picture, so that a replacement in progress hides the old picture
  // and its link.
  if (isLoading) {
    return (
      <>
        <Spinner />
        <Text variant="body-md" color="text-sec">
          {t('apply_upgrade_uploading')}
        </Text>
      </>
    );
  }
  // A missing file and an empty address both fall through to the placeholder. Pressing the picture
  // enlarges it; only the link below starts another upload.
  if (picture) {
    return (
      <>
        <Pressable
          accessibilityLabel={t('apply_upload_view_picture')}
          onPress={() => showPreview(picture)}
        >
          <Image source={{ uri: picture }} cachePolicy="memory" style={styles.picture} />
        </Pressable>
        <Link isUnderlined onPress={onChoose}>
          {t('apply_guide_reupload')}
        </Link>
      </>
    );
  }
  // The given width is an upper bound: `styles.fitting` limits the picture to its container, which
  // matters for the placeholder that is 300 wide.
  const { placeholder, width, height } = slot;
  return (
    <Pressable
      accessibilityLabel={t('apply_guide_select_upload_method')}
      style={styles.placeholder}
      onPress={onChoose}
    >
      <Image
        source={{ uri: placeholder }}
        placeholderContent={null}
        style={[styles.fitting, { width, height }]}
      />
      <View style={styles.overPicture}>
        <Center style={styles.add}>
          <AddIcon width={28} color="icon-brand" />
        </Center>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 172,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    paddingHorizontal: 8,
    borderRadius: radius.xs,
    backgroundColor: colors.background.form,
  },
  slot: { minWidth: 122, flexShrink: 1, alignItems: 'center', gap: 8 },
  picture: { width: 122, height: 82 },
  fitting: { maxWidth: '100%' },
  placeholder: { maxWidth: '100%', alignItems: 'center', justifyContent: 'center' },
  overPicture: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  // Stands out from pictures of any colour.
  add: { width: 36, height: 36, borderRadius: 18, backgroundColor: colors.background.white },
});
