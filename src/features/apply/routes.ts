import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { ApplyCardJumio } from './checked/ApplyCardJumio';
import { ApplyIDVerification, type IdentityCheckParams } from './checked/ApplyIDVerification';
import { ApplyCardECM } from './existing/ApplyCardECM';
import { ApplyCardManual } from './manual/ApplyCardManual';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ApplyCardECM: undefined;
      ApplyCardJumio: undefined;
      ApplyCardManual: undefined;
      ApplyIDVerification: IdentityCheckParams;
    }
  }
}

export const applicationFormRoutes = [
  {
    routeName: 'ApplyCardManual',
    getComponent: () => ApplyCardManual,
    title: 'apply_form_declaration_particulars',
  },
  {
    routeName: 'ApplyIDVerification',
    getComponent: () => ApplyIDVerification,
    title: 'routeName_ID_Verification',
  },
  {
    routeName: 'ApplyCardJumio',
    getComponent: () => ApplyCardJumio,
    title: 'apply_form_declaration_particulars',
  },
  {
    routeName: 'ApplyCardECM',
    getComponent: () => ApplyCardECM,
    title: 'apply_form_declaration_particulars',
  },
] satisfies RouteEntry[];
