import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ShareIcon } from '@/design/icons/genericIcons';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { messageOf } from '@/engine/utilities/messageOf';
import { useLocalization } from '@/i18n/useLocalization';
import { HeaderButton } from '@/kit/layout/HeaderButton';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { useToast } from '@/kit/overlays/useToast';
import { ErrorText } from '@/kit/text/ErrorText';
import { PdfView } from '@/platform/pdfView';
import { shareFile } from '@/platform/share';
import { documentName } from './documentName';

export type PDFViewerParams = {
  url: string;
  /** Shown in the header; the file's own name unless told. */
  title?: string;
  /** Called when the screen goes away. */
  onBack?: () => void;
};

type PDFViewerProps = RouteScreenProps<'PDFViewer'>;

/** Shows one PDF document. */
export function PDFViewer({ navigation, route }: PDFViewerProps) {
  // A link can open the route with anything, or nothing.
  const { url = '', title, onBack }: Partial<PDFViewerParams> = route.params ?? {};
  const name = documentName({ url, title });

  useEffect(() => navigation.setOptions({ title: name }), [navigation, name]);
  useEffect(
    () => () => {
      if (typeof onBack === 'function') onBack();
    },
    [onBack],
  );

  return <PdfDocument key={url} url={url} name={name} navigation={navigation} />;
}

interface PdfDocumentProps extends Pick<PDFViewerProps, 'navigation'> {
  url: string;
  name: string;
}

function PdfDocument({ url, name, navigation }: PdfDocumentProps) {
  const { t } = useLocalization();
  const toast = useToast();
  const [errorText, setErrorText] = useState('');
  const [localUri, setLocalUri] = useState<string | null>(null);
  const sharedUri = isOwnPage(url) ? null : localUri;

  const share = useEffectEvent((fileUri: string) => {
    shareFile(fileUri, 'application/pdf').catch((error: unknown) => {
      toast.show({ title: messageOf(error) });
    });
  });

  useEffect(() => {
    if (!sharedUri) return;
    navigation.setOptions({
      headerRight: () => (
        <HeaderButton
          side="right"
          icon={<ShareIcon width={24} />}
          accessibilityLabel={t('common_share')}
          onPress={() => share(sharedUri)}
        />
      ),
    });
    return () => navigation.setOptions({ headerRight: undefined });
  }, [navigation, sharedUri, t]);

  return (
    <View style={styles.page}>
      {errorText ? (
        <View style={styles.error}>
          <ErrorText textAlign="center">{errorText}</ErrorText>
        </View>
      ) : (
        <PdfView
          address={url}
          name={name}
          onLoad={setLocalUri}
          onError={setErrorText}
          style={styles.document}
        />
      )}
    </View>
  );
}

/** Documents of the issuer's own sites are there for everybody: nobody needs to hand them on. */
function isOwnPage(url: string): boolean {
  return Object.values(EXTERNAL_URLS.baseDomains).some((address) => url.includes(address));
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  document: { flex: 1 },
  error: { flex: 1, justifyContent: 'center', paddingHorizontal: 10 },
});
