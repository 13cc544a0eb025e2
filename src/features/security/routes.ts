/*
 * Ties the names of the security screens to their parameters, components and titles. The global
 * declaration merges the parameters into React Navigation's own RootParamList, and the array below
 * lists the same names as route entries. A new screen therefore has to be entered in both places
 * under one spelling.
 */
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import type { CheckCredentials } from '@/services/requests/phoneCheck';
import type { IdentityProof } from './api';
import type { PadType } from './padMachine';
import type { JourneySource } from './returnToSource';
import { LoginSetting } from './screens/LoginSetting';
import { ModifyLoginPassword } from './screens/ModifyLoginPassword';
import { PaySetting } from './screens/PaySetting';
import { PwdChange } from './screens/PwdChange';
import { PwdForget } from './screens/PwdForget';
import { PwdIDRetrieval } from './screens/PwdIDRetrieval';
import { PwdVerify } from './screens/PwdVerify';

/**
 * Optional, since a journey without a source ends at the payment settings.
 */
type WithSource = { source?: JourneySource };

/**
 * The union binds the proof to its pad: 'idModify' compiles only together with extraObj, and {
 * type: 'idModify' } alone is a type error.
 */
export type PwdVerifyParams = WithSource &
  ({ type?: Exclude<PadType, 'idModify'> } | { type: 'idModify'; extraObj: IdentityProof });

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ModifyLoginPassword: { checkCredentials: CheckCredentials };
      LoginSetting: undefined;
      PaySetting: undefined;
      PwdVerify: PwdVerifyParams | undefined;
      PwdChange: undefined;
      PwdForget: WithSource | undefined;
      PwdIDRetrieval: WithSource | undefined;
    }
  }
}

/**
 * satisfies checks the entries against RouteEntry but keeps the inferred type of the array.
 */
export const securityRoutes = [
  {
    routeName: 'ModifyLoginPassword',
    // The function puts off reading the imported component until somebody calls it.
    getComponent: () => ModifyLoginPassword,
    title: 'setting_modify_pwd',
  },
  { routeName: 'LoginSetting', getComponent: () => LoginSetting, title: 'profile_login_setting' },
  { routeName: 'PaySetting', getComponent: () => PaySetting, title: 'profile_pay' },
  { routeName: 'PwdVerify', getComponent: () => PwdVerify },
  { routeName: 'PwdChange', getComponent: () => PwdChange, title: 'pwd_change_title' },
  { routeName: 'PwdForget', getComponent: () => PwdForget, title: 'pwd_forget_title' },
  { routeName: 'PwdIDRetrieval', getComponent: () => PwdIDRetrieval, title: 'pwd_id_title' },
] satisfies RouteEntry[];
