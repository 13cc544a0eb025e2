import { View } from 'react-native';
import type { PdfViewProps } from './pdfView';

/** Leaves the drawing to the browser's own viewer. */
export function PdfView({ file, name, onLoad, style }: PdfViewProps) {
  return (
    <View style={style}>
      <iframe
        title={name}
        src={file}
        onLoad={onLoad}
        style={{ border: 0, width: '100%', height: '100%' }}
      />
    </View>
  );
}
