import { View } from 'react-native';
import type { PdfViewProps } from './pdfView';
import { usePdfFile } from './usePdfFile';

/** Leaves the drawing to the browser's own viewer. */
export function PdfView({ address, name, onLoad, onError, style }: PdfViewProps) {
  const localUri = usePdfFile(address, name, onError);
  if (!localUri) return null;
  return (
    <View style={style}>
      <iframe
        title={name}
        src={localUri}
        onLoad={() => onLoad(localUri)}
        style={{ border: 0, width: '100%', height: '100%' }}
      />
    </View>
  );
}
