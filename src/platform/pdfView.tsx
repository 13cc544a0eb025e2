import type { StyleProp, ViewStyle } from 'react-native';
import Pdf from 'react-native-pdf';

export type PdfViewProps = {
  /** The local address of the document. */
  file: string;
  name: string;
  /** Called once the document shows. */
  onLoad: () => void;
  /** Called when the file can't be shown, as when it isn't a document at all. */
  onError: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Shows the pages of a PDF document. */
export function PdfView({ file, onLoad, onError, style }: PdfViewProps) {
  return (
    <Pdf
      source={{ uri: file }}
      style={style}
      trustAllCerts={false}
      onLoadComplete={onLoad}
      onError={onError}
    />
  );
}
