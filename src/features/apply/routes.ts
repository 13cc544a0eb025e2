/*
 * Tells the navigator which screens the application forms have, and tells TypeScript which params
 * they take. The route names in the lists and the keys of RootParamList have to be kept in step by
 * hand.
 */
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import { ApplyCardJumio } from './checked/ApplyCardJumio';
import { ApplyIDVerification, type IdentityCheckParams } from './checked/ApplyIDVerification';
import { ApplyCardECM } from './existing/ApplyCardECM';
import { ApplyCardManual } from './manual/ApplyCardManual';
import { MyInfoForm, type MyInfoParams } from './my-info/MyInfoForm';

declare global {
  namespace ReactNavigation {
    // Merges with React Navigation's global interface, which untyped hooks such as useNavigation
    // fall back on. undefined marks a route that takes no params.
    interface RootParamList {
      ApplyCardECM: undefined;
      ApplyCardJumio: undefined;
      ApplyCardManual: undefined;
      ApplyIDVerification: IdentityCheckParams;
      MyInfoForm: MyInfoParams;
      /** The same form, as the link of the national sign-on names it. */
      callback: MyInfoParams;
    }
  }
}

export const applicationFormRoutes = [
  {
    routeName: 'ApplyCardManual',
    // Being a function, it reads the imported component when called, not while this module loads.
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

/** The national sign-on may lead back before anybody is signed in again. */
export const MyInfoRouteList = [
  { routeName: 'MyInfoForm', getComponent: () => MyInfoForm, title: 'apply_form_basic_info' },
  {
    routeName: 'callback',
    // Both names open the same component, so a change to MyInfoForm affects both ways in.
    getComponent: () => MyInfoForm,
    linkParams: 'all',
    title: 'apply_form_basic_info',
  },
] satisfies RouteEntry[];
