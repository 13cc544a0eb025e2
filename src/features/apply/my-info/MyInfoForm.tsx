import { useEffect, useEffectEvent, useState } from 'react';
import { routeHome } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import {
  APPLICATION_TYPE,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import { codeFromOutside } from '@/engine/utilities/codeFromOutside';
import { useLocalization } from '@/hooks';
import { Container, useToast } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { isExchanged } from '@/services/sign-on/signOnCallbacks';
import { ForChosenCards } from '../flow/ForChosenCards';
import type { SignOnReturn } from './api';
import { MyInfoSteps } from './MyInfoSteps';

export type MyInfoParams = Readonly<Record<string, string | undefined>> | undefined;

type MyInfoFormProps = RouteScreenProps<'MyInfoForm' | 'callback'>;

/**
 * The form that the national register fills in. It opens when the applicant comes back from the
 * national sign-on, also by a link, and then has the server fetch their record.
 */
export function MyInfoForm({ navigation, route }: MyInfoFormProps) {
  const { code, skey, state, error, step } = route.params ?? {};
  // Each return begins anew.
  return (
    <Opening
      key={JSON.stringify([code, skey, state, error])}
      signOn={{ code, skey, state }}
      error={error}
      step={step}
      routeKey={route.key}
      navigation={navigation}
    />
  );
}

type OpeningProps = Pick<MyInfoFormProps, 'navigation'> & {
  signOn: SignOnReturn;
  error: string | undefined;
  step: string | undefined;
  routeKey: string;
};

function Opening({ signOn, error, step, routeKey, navigation }: OpeningProps) {
  const toast = useToast();
  const { t } = useLocalization();
  const [way] = useState(() => (error ? 'refused' : wayOf(signOn)));

  const begin = useEffectEvent(() => {
    // The values open the applicant's data.
    const { code, skey, state } = signOn;
    const sent = { code: Boolean(code), skey: Boolean(skey), state: Boolean(state) };
    console.info('MyInfoForm-initFun', { ...sent, error });
    if (error) {
      // Who declined knows it.
      if (error !== 'access_denied') {
        toast.show({ title: codeFromOutside(error) || t('common_failed_try_again') });
      }
      if (navigation.canGoBack()) navigation.goBack();
      else routeHome();
    }
    if (way === 'choice') {
      const { setApplicationType } = cardApplyProcessSlice.actions;
      appStore.dispatch(setApplicationType(APPLICATION_TYPE.MYINFO));
      navigation.replace('ApplyCard');
    }
  });
  useEffect(() => begin(), []);

  if (way === 'refused' || way === 'choice') return <Container />;
  return (
    <ForChosenCards method={APPLICATION_TYPE.MYINFO}>
      <MyInfoSteps
        signOn={way === 'exchange' ? signOn : undefined}
        wantedStep={step}
        routeKey={routeKey}
      />
    </ForChosenCards>
  );
}

/**
 * A link may start the application anew, and then the chosen cards are gone; or its return has been used
 * and the application handed in. Both lead back to the choice.
 */
function wayOf(signOn: SignOnReturn): 'exchange' | 'resume' | 'choice' {
  const { appliedRovuvFlat, myinfoApplyNo } = appStore.getState().cardApply;
  if (appliedRovuvFlat.length === 0) return 'choice';
  if ((signOn.code || signOn.skey) && !isExchanged(signOn)) return 'exchange';
  return myinfoApplyNo ? 'resume' : 'choice';
}
