import type { StyleProp, ViewStyle } from 'react-native';
import Pdf from 'react-native-pdf';
import { usePdfFile } from './usePdfFile';

export type PdfViewProps = {
  address: string;
  /** The document's name, under which it is kept for an hour and shared. */
  name: string;
  /** Called with the local address of the downloaded file once the document shows. */
  onLoad: (localUri: string) => void;
  onError: (message: string) => void;
  style?: StyleProp<ViewStyle>;
};

/** Downloads a PDF document and shows its pages. */
export function PdfView({ address, name, onLoad, onError, style }: PdfViewProps) {
  const localUri = usePdfFile(address, name, onError);
  if (!localUri) return null;
  return (
    <Pdf
      source={{ uri: localUri }}
      style={style}
      trustAllCerts={false}
      onLoadComplete={() => onLoad(localUri)}
      onError={(error) => onError(error.message)}
    />
  );
}
