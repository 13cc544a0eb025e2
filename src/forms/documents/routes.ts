/*
 * Registers the document viewer as a route and adds its parameters to the navigator's global
 * types, so navigation calls are checked.
 */
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { PDFViewer, type PDFViewerParams } from './PDFViewer';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      PDFViewer: PDFViewerParams;
    }
  }
}

export const pdfViewerRoute = {
  routeName: 'PDFViewer',
  getComponent: () => PDFViewer,
  linkParams: ['url'],
  title: 'routeName_loading',
} satisfies RouteEntry;
