/*
 * Joins the page's load results, flags from the Redux store, the measured layout and the answers
 * of several decision hooks into one `HomeGuideInputs` object. Each source is read through a hook,
 * so a change in it renders the caller again with a fresh snapshot. The choice of a guide is left
 * to those who read it.
 */
import { useIsFocused } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { shallowEqual } from 'react-redux';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useHomeEnrollMockKey } from '@/features/three-ds/offers/enrollMock';
import type { HomeLayoutStore } from '../homeLayout';
import { useKestraInviteDecision } from '../kestra-invite/useKestraInviteDecision';
import { useKestraInviteMockKey } from '../offers/kestraInviteMock';
import { useIsApplyMasterCard } from '../useIsApplyMasterCard';
import type { HomeGuideInputs } from './homeGuideSteps';
import { useThreeDSEnrollDecision } from './useThreeDSEnrollDecision';

type LoadInputs = Pick<HomeGuideInputs, 'isVipFlagChecked' | 'reqCardError'>;

/** Gathers what decides which guide or invitation the home page shows. */
export function useHomeGuideInputs(loads: LoadInputs, home: HomeLayoutStore): HomeGuideInputs {
  // The selector builds a new object on each run; without `shallowEqual` every change in the store
  // would render the page again.
  const stored = useAppSelector(
    ({ global, user, cardApply, creditCard }) => ({
      creditCardList: creditCard.creditCardList,
      homeApplePayGuideFlag: global.homeApplePayGuideFlag,
      homeNewUserGuideFlag: global.homeNewUserGuideFlag,
      homeNewFeatrueGuideFlag: global.homeNewFeatrueGuideFlag,
      homeCurrencyGuideFlag: global.homeCurrencyGuideFlag,
      homeCashHubGuideFlag: global.homeCashHubGuideFlag,
      doneBioFaceGuide: user.doneBioFaceGuide,
      isApplyMasterCardFlag: cardApply.isApplyMasterCardFlag,
      biometricChecked: global.biometricChecked,
      isBiometricAvailable: global.isBiometricAvailable,
      isEnabledLocalAuth: user.hasOpenBiometricLogin,
    }),
    shallowEqual,
  );
  // The hooks inside this literal run on every render in the order written, so none may be moved
  // behind a condition. The one for `hasCashHubEntry` reads a boolean, so a cell that merely moves
  // causes no render through it.
  return {
    ...stored,
    isVipFlagChecked: loads.isVipFlagChecked,
    reqCardError: loads.reqCardError,
    isFocused: useIsFocused(),
    layout: useSyncExternalStore(home.layout.subscribe, home.layout.get),
    hasCashHubEntry: useSyncExternalStore(
      home.cellRects.subscribe,
      () => home.cellRects.get().CashCentre !== undefined,
    ),
    isApplyMasterCard: useIsApplyMasterCard(),
    kestraInvite: useKestraInviteDecision(),
    kestraInviteMockKey: useKestraInviteMockKey(),
    threeDSEnroll: useThreeDSEnrollDecision(),
    threeDSEnrollMockKey: useHomeEnrollMockKey(),
  };
}
