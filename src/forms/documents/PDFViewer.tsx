/*
 * Loads a PDF to a local file, shows it, and offers to share it once it has been drawn.
 * `PDFViewer` deals with the route: the title, the call on leaving and the count of tries.
 * `PdfDocument` deals with one attempt at one document, and its state runs from loading to shown
 * or unreadable. A retry doesn't reset that state but replaces the component, through a key made
 * of the url and the count.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ShareIcon } from '@/design/icons/genericIcons';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { messageOf } from '@/engine/utilities/messageOf';
import { useLoad } from '@/hooks';
import { useLocalization } from '@/i18n/useLocalization';
import { LoadedPage, LoadFailedPage } from '@/kit/display/LoadedPage';
import { HeaderButton } from '@/kit/layout/HeaderButton';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { useToast } from '@/kit/overlays/useToast';
import { forgetPdf, loadPdf } from '@/platform/pdfFile';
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
  // Serves as the header title and also as the name under which the file is loaded and forgotten.
  const name = documentName({ url, title });

  useEffect(() => navigation.setOptions({ title: name }), [navigation, name]);
  useEffect(
    () => () => {
      // A link may have put something other than a function here, and calling that would throw
      // while the screen is being removed.
      if (typeof onBack === 'function') onBack();
    },
    [onBack],
  );

  // Kept outside `PdfDocument`, because a count inside it would be lost when the new key mounts a
  // fresh one.
  const [tries, setTries] = useState(0);
  return (
    <PdfDocument
      key={`${url} ${tries}`}
      url={url}
      name={name}
      navigation={navigation}
      onRetry={() => setTries(tries + 1)}
    />
  );
}

interface PdfDocumentProps extends Pick<PDFViewerProps, 'navigation'> {
  url: string;
  name: string;
  onRetry: () => void;
}

function PdfDocument({ url, name, navigation, onRetry }: PdfDocumentProps) {
  const { t } = useLocalization();
  const toast = useToast();
  const file = useLoad(() => loadPdf(url, name), { key: name });
  const [state, setState] = useState<'loading' | 'shown' | 'unreadable'>('loading');
  // Stays undefined until the view reports the document as drawn, so a file that turns out to be
  // unreadable is never offered for sharing.
  const sharedUri = state === 'shown' && !isOwnPage(url) ? file.data : undefined;

  // As an effect event it uses the current toast without being a dependency of the effect below,
  // which would otherwise set the header again whenever the toast changed.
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
    // Takes the button away when the document is replaced or the screen goes, so that it can't
    // share a file that is no longer shown.
    return () => navigation.setOptions({ headerRight: undefined });
  }, [navigation, sharedUri, t]);

  if (state === 'unreadable') return <LoadFailedPage onRetry={onRetry} />;
  return (
    <LoadedPage load={file}>
      {(localUri) => (
        <PdfView
          file={localUri}
          name={name}
          onLoad={() => setState('shown')}
          onError={() => {
            // Loading succeeded here, so `LoadedPage` has no failure to show; this state brings up
            // the retry page instead. The file is forgotten under the name it was loaded with, so
            // that a retry doesn't meet the same unreadable copy.
            setState('unreadable');
            forgetPdf(name);
          }}
          style={styles.document}
        />
      )}
    </LoadedPage>
  );
}

/** Documents of the issuer's own sites are there for everybody: nobody needs to hand them on. */
function isOwnPage(url: string): boolean {
  // An address counts wherever it occurs in the url, so any path below one of the base domains
  // matches.
  return Object.values(EXTERNAL_URLS.baseDomains).some((address) => url.includes(address));
}

const styles = StyleSheet.create({ document: { flex: 1 } });
