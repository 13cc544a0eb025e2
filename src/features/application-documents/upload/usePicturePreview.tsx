/*
 * Gives a function that opens a dialog holding just the picture at the given address. The confirm
 * and cancel buttons are hidden, so the close button has to stay on.
 */
import { StyleSheet } from 'react-native';
import { Image, useDialog } from '@/kit';

/** Shows an uploaded picture large, over the page. */
export function usePicturePreview(): (uri: string) => void {
  const { showDialog } = useDialog();
  return (uri) =>
    showDialog({
      content: <Image source={{ uri }} cachePolicy="memory" style={styles.picture} />,
      hideConfirm: true,
      hideCancelText: true,
      showCloseButton: true,
    });
}

const styles = StyleSheet.create({ picture: { width: '100%', height: 400, borderRadius: 6 } });
