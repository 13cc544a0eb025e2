/*
 * Lists the screens for signing in, signing up and setting or resetting a password as entries for
 * the navigator, and declares the parameters that each of them takes.
 */
import { colors } from '@/design/colors';
import { solvaneRoute } from '@/features/cards/routes';
import type { RouteEntry } from '@/kit/navigation/RouteEntry';
import type { PasswordResetParams, RegistrationParams } from './api';
import { ForgotPassword } from './screens/ForgotPassword';
import { Login } from './screens/Login';
import { QuickLogin } from './screens/QuickLogin';
import { ResetPassword } from './screens/ResetPassword';
import { SetPassword } from './screens/SetPassword';
import { Signup } from './screens/Signup';

/**
 * Merges into React Navigation's global list of params, so that navigate('ResetPassword', params)
 * is checked by type. The names with undefined open without params; SetPassword and ResetPassword
 * can't be opened without theirs. A route added to the list below needs its line here too.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Login: undefined;
      QuickLogin: undefined;
      SignUp: undefined;
      ForgotPassword: undefined;
      SetPassword: RegistrationParams;
      ResetPassword: PasswordResetParams;
    }
  }
}

/** All that somebody who isn't signed in may open. Customers who are may come here too. */
export const authRouteList = [
  {
    routeName: 'Login',
    // A function, so the component is looked up when the entry is used and not while the list is
    // being built.
    getComponent: () => Login,
    title: 'login_setting_signIn',
    headerShown: false,
  },
  {
    routeName: 'QuickLogin',
    getComponent: () => QuickLogin,
    title: 'login_setting_signIn',
    headerShown: false,
  },
  {
    routeName: 'SignUp',
    getComponent: () => Signup,
    headerShown: true,
    headerStyle: { backgroundColor: colors.background.default },
  },
  {
    routeName: 'ForgotPassword',
    getComponent: () => ForgotPassword,
    title: 'routeName_forgotPassword',
    headerShown: true,
  },
  { routeName: 'SetPassword', getComponent: () => SetPassword, title: 'setpwd__title' },
  {
    routeName: 'ResetPassword',
    getComponent: () => ResetPassword,
    title: 'routeName_resetPassword',
  },
  solvaneRoute,
] satisfies RouteEntry[];
