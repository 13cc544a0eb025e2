import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { ApplyCardJumio } from './checked/ApplyCardJumio';
import { ApplyIDVerification, type IdentityCheckParams } from './checked/ApplyIDVerification';
import { ApplyCardManual } from './manual/ApplyCardManual';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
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
] satisfies RouteEntry[];
