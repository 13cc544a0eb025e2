import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import {
  APPLICATION_TYPE,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import { useLocalization, useRequestToast, useScanQRCode, useStaysOpen } from '@/hooks';
import { useToast } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { pickImage } from '@/platform/imagePicker';
import { readQrImage } from '@/platform/qrImage';
import { readText } from '@/web/readText';
import { readScannedCode } from '../api';
import { clearDataFun } from '../journey/clearData';
import { type ScanStep, scanStep, stepWithoutCode } from './scanSteps';

const LINK_DELAY_MS = 100;

const { dispatch } = appStore;
const {
  setApplicationType,
  setApplyExtraParms,
  setIsECM,
  setIsScan,
  setScanCodeData,
  setScanCodeOrgData,
} = cardApplyProcessSlice.actions;

/** 'scanning' until a code is taken, which happens once. */
type Phase = 'scanning' | 'readingPicture' | 'taken';

/** The way from a product's QR code, or from none, into an application. */
export function useProductScan({ route, navigation }: RouteScreenProps<'ScanCodePage'>) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const toast = useToast();
  const isOpen = useStaysOpen();
  const { openCamer, hasQRPermissions } = useScanQRCode();
  const scanUrl = readText(route.params?.scanUrl);
  const [phase, setPhase] = useState<Phase>('scanning');
  const isTaken = useRef(false);

  const goHome = () => {
    if (appStore.getState().user.isLogin) {
      navigation.navigate('TabBar', { screen: 'Home' }, { pop: true });
    } else {
      leadToSignIn();
    }
  };
  const leadToSignIn = () => navigation.reset({ index: 0, routes: [{ name: 'Login' }] });
  const goBack = () => (navigation.canGoBack() ? navigation.goBack() : goHome());

  const takeStep = (step: ScanStep) => {
    switch (step.kind) {
      case 'signIn':
        leadToSignIn();
        return;
      case 'furtherCard':
        dispatch(setIsECM(true));
        dispatch(setApplicationType(APPLICATION_TYPE.MYINFO));
        if (step.page) navigation.replace('ApplyCardDetail', { url: step.page });
        else navigation.replace('ApplyCard');
        return;
      case 'firstCard':
        dispatch(setIsScan(true));
        navigation.replace('ApplyAllKidsRovuv', { fromPath: 'ScanCodePage' });
        return;
      case 'webPage':
        navigation.replace('WebviewPage', { url: step.url });
        return;
      case 'nothing':
        goBack();
    }
  };

  const resolve = async (code: string) => {
    // The camera may see the code again before the view of it is gone.
    if (isTaken.current) return;
    isTaken.current = true;
    setPhase('taken');
    dispatch(setScanCodeOrgData(code));
    try {
      const scanned = await readScannedCode(post, code);
      if (!isOpen()) return;
      const step = scanStep(scanned, applicant());
      if (step.kind !== 'webPage' && step.kind !== 'nothing') dispatch(setScanCodeData(scanned));
      takeStep(step);
    } catch {
      // The request has told of its failure.
      if (isOpen()) goBack();
    }
  };

  const beginVisit = useEffectEvent(() => {
    clearDataFun(false, { source: 'ScanCode-focus', keepReferralShell: true });
    dispatch(setIsECM(false));
    openCamer().catch(() => {
      // A link's code may have led on while the phone was still asking.
      if (isOpen()) goHome();
    });
  });
  useFocusEffect(useCallback(() => beginVisit(), []));

  const resolveLink = useEffectEvent(() => {
    if (scanUrl) void resolve(scanUrl);
  });
  useEffect(() => {
    const timer = setTimeout(() => resolveLink(), LINK_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);

  const readPicture = async () => {
    setPhase('readingPicture');
    const picture = await pickImage();
    const code = picture && (await readQrImage(picture.uri).catch(() => null));
    if (!isOpen()) return;
    if (code) {
      await resolve(code);
      return;
    }
    if (picture) toast.show({ title: t('common_faileds') });
    setPhase('scanning');
  };

  return {
    view: scanUrl ? 'link' : hasQRPermissions && phase !== 'taken' ? 'camera' : 'nothing',
    isBusy: phase !== 'scanning',
    takeCode: (code: string) => {
      if (phase === 'scanning') void resolve(code);
    },
    takePicture: () => {
      if (phase !== 'scanning') return;
      readPicture().catch((failure: unknown) => {
        console.warn('[scan] no picture', failure);
        toast.show({ title: t('common_faileds') });
        setPhase('scanning');
      });
    },
    applyWithoutCode: () => {
      dispatch(setScanCodeData(undefined));
      dispatch(setApplyExtraParms(undefined));
      takeStep(stepWithoutCode(applicant()));
    },
    close: goHome,
  } as const;
}

function applicant() {
  const { user, creditCard } = appStore.getState();
  return { isLoggedIn: user.isLogin, hasCards: creditCard.creditCardList.length > 0 };
}
