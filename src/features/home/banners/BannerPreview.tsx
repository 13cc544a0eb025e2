/*
 * Shows one remote picture in a dialog that can be closed, with the open state held by the parent.
 */
import { StyleSheet, View } from 'react-native';
import { AlertDialog, AlertDialogCloseButton, AlertDialogContent, Image } from '@/kit';

type BannerPreviewProps = { isOpen: boolean; url: string | undefined; onClose: () => void };

/** The larger picture behind a banner. */
export function BannerPreview({ isOpen, url, onClose }: BannerPreviewProps) {
  return (
    <AlertDialog isOpen={isOpen} onClose={onClose}>
      <AlertDialogContent>
        <AlertDialogCloseButton />
        <View style={styles.content}>
          <Image source={{ uri: url }} resizeMode="cover" style={styles.picture} />
        </View>
      </AlertDialogContent>
    </AlertDialog>
  );
}

/**
 * A remote picture has no size of its own before it loads, hence the fixed height. With `cover`,
 * whatever exceeds the box is cropped.
 */
const styles = StyleSheet.create({
  content: { padding: 16, paddingTop: 24 },
  picture: { width: '100%', height: 600 },
});
