import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { useLocalization } from '@/hooks';
import { Image, Pressable } from '@/kit';
import { ClearIcon, PdfIcon, PictureIcon } from './fileIcons';
import { usePicturePreview } from './usePicturePreview';

type FileTileProps = {
  name: string;
  /** Where the picture is to be seen large. */
  picture: string;
  /** Shows the picture itself, not only that there is one. */
  isPhoto?: boolean;
  isWide?: boolean;
  onDelete: () => void;
};

/** An uploaded file, which can be looked at, unless it is a PDF, and taken away. */
export function FileTile({ name, picture, isPhoto, isWide, onDelete }: FileTileProps) {
  const { t } = useLocalization();
  const showPreview = usePicturePreview();
  // The phone deletes its pictures when a login ends, though the application may go on after the next.
  const [isGone, setGone] = useState(false);

  return (
    <View style={[tileStyles.tile, isWide && styles.wide, styles.file]}>
      {name.toUpperCase().includes('.PDF') ? (
        <PdfIcon />
      ) : (
        <Pressable
          accessibilityLabel={t('apply_upload_view_picture')}
          style={styles.content}
          disabled={isGone}
          onPress={() => showPreview(picture)}
        >
          {isPhoto && !isGone ? (
            <Image
              source={{ uri: picture }}
              cachePolicy="memory"
              style={styles.photo}
              onError={() => setGone(true)}
            />
          ) : (
            <PictureIcon />
          )}
        </Pressable>
      )}
      <Pressable
        accessibilityLabel={t('common_remove_item', { name })}
        hitSlop={8}
        style={styles.clear}
        onPress={onDelete}
      >
        <ClearIcon />
      </Pressable>
    </View>
  );
}

export const tileStyles = StyleSheet.create({
  tile: {
    width: 100,
    height: 106,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
  },
});

const styles = StyleSheet.create({
  wide: { width: 122, height: 112 },
  file: { backgroundColor: colors.background.form },
  content: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  photo: { width: 102, height: 62, maxWidth: '100%' },
  clear: { position: 'absolute', top: 4, right: 4 },
});
