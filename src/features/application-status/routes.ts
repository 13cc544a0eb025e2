/*
 * Declares the two application status screens for navigation, once as parameter types and once as
 * route entries; names and parameters must agree in both.
 */
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { ApplicationStatus } from './screens/ApplicationStatus';
import { UploadSupportingDocuments } from './screens/UploadSupportingDocuments';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ApplicationStatus: undefined;
      /**
       * May be opened without parameters, so the screen can't count on a channelApplyNo.
       */
      UploadSupportingDocuments: { channelApplyNo: string } | undefined;
    }
  }
}

export const applicationStatusRoutes = [
  {
    routeName: 'ApplicationStatus',
    getComponent: () => ApplicationStatus,
    title: 'routeName_card_application_status',
  },
  {
    routeName: 'UploadSupportingDocuments',
    getComponent: () => UploadSupportingDocuments,
    linkParams: ['channelApplyNo'],
    title: 'routeName_card_application_supporting_document',
  },
] satisfies RouteEntry[];
